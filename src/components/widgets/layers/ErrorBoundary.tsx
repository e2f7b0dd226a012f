import { Component, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { LoadFailure } from '../lists/LoadFailure';

interface ErrorBoundaryProps {
  /** Puts the failure view into a frame, where the part that failed has brought its own. */
  frame?: (failure: ReactNode) => ReactNode;
  children: ReactNode;
}

/** A part that throws takes only itself down. "Tekrar Dene" builds it anew. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  /** The browser still hears of it as of any uncaught error, and so do the journeys. */
  override componentDidCatch(error: unknown) {
    if (Platform.OS === 'web') globalThis.reportError?.(error);
  }

  override render() {
    const { children, frame = (failure) => failure } = this.props;
    if (!this.state.failed) return children;
    return frame(<LoadFailure onRetry={() => this.setState({ failed: false })} />);
  }
}
