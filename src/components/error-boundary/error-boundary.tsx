import { Component, type ReactNode } from 'react'

interface ErrorBoundaryProps {
  onError: (error: unknown) => void
  /** Rendered in place of children that threw an error. `retry` renders the children again. */
  renderFailure?: (retry: () => void) => ReactNode
  /** The id of the content. After an error, the children are rendered again when this id changes. */
  subject?: string
  children: ReactNode
}

interface ErrorBoundaryState {
  hasFailed: boolean
  subject?: string
}

/** Catches render errors of its children. Without this component, one error would unmount the whole application. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { hasFailed: false, subject: this.props.subject }

  static getDerivedStateFromProps = ({ subject }: ErrorBoundaryProps, state: ErrorBoundaryState) =>
    subject === state.subject ? null : { hasFailed: false, subject }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  override componentDidCatch(error: unknown) {
    this.props.onError(error)
  }

  retry = () => this.setState({ hasFailed: false })

  override render() {
    const { renderFailure, children } = this.props
    return this.state.hasFailed ? renderFailure?.(this.retry) : children
  }
}
