import { Component, type ReactNode } from 'react';

/** Keeps an error in a screen from leaving an empty window. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error) {
    // Seen by the shell, which writes it to the log.
    reportError(error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <main className="notice" role="alert">
        <h1>This page stopped working</h1>
        <p>Your devices go on as they were, and your list is safe.</p>
        <button type="button" className="button primary" onClick={() => location.reload()}>
          Reload
        </button>
      </main>
    );
  }
}
