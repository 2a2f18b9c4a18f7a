import { Component, type ReactNode } from 'react'

interface ErrorBoundaryProps {
  onError: (error: unknown) => void
  /** Stands in the place of what couldn't be drawn, and may try that again. */
  renderFailure?: (retry: () => void) => ReactNode
  children: ReactNode
}

/** What can't be drawn takes away everything up to the next of these. Without any, phones close the application. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false }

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
