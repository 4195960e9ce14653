import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  /** Drawn in place of children that have thrown. Without it, nothing is. */
  fallback?: (retry: () => void) => ReactNode;
  /** The children get another try when this changes. */
  resetKey?: unknown;
  onError?: () => void;
  children: ReactNode;
}

interface ErrorBoundaryState {
  hasFailed: boolean;
  resetKey?: unknown;
}

/** The last resort: keeps an error in one part from blanking the whole app. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state = { hasFailed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ resetKey }: ErrorBoundaryProps, state: ErrorBoundaryState) {
    return Object.is(resetKey, state.resetKey) ? null : { hasFailed: false, resetKey };
  }

  override componentDidCatch(error: unknown) {
    // eslint-disable-next-line no-console -- a hidden error must leave a trace; journeys fail on it
    console.error('Rendering failed:', error);
    this.props.onError?.();
  }

  private retry = () => this.setState({ hasFailed: false });

  override render() {
    return this.state.hasFailed ? this.props.fallback?.(this.retry) : this.props.children;
  }
}
