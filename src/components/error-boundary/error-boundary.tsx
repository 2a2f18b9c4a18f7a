import { Component, type ReactNode } from 'react'

interface ErrorBoundaryProps {
  onError: (error: unknown) => void
  /** Stands in the place of what couldn't be drawn, and may try that again. */
  renderFailure?: (retry: () => void) => ReactNode
  /** What is drawn, where a view passes from one thing to the next: a new one gets a try of its own. */
  subject?: string
  children: ReactNode
}

interface ErrorBoundaryState {
  hasFailed: boolean
  subject?: string
}

/** What can't be drawn takes away everything up to the next of these. Without any, phones close the application. */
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
