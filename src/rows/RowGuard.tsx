import { handleError } from '@radio/toolkit';
import { Component, type ReactNode } from 'react';

type Props = { row: object; id?: string; children: ReactNode };
type State = { hasFailed: boolean };

/** Leaves out a row that fails to render, so that the page stays. New content is tried again. */
export class RowGuard extends Component<Props, State> {
  static getDerivedStateFromError(): State {
    return { hasFailed: true };
  }

  override state: State = { hasFailed: false };

  override componentDidCatch(error: unknown): void {
    handleError(error, { topic: 'HorizontalList:render', extra: { id: this.props.id } });
  }

  override componentDidUpdate({ row }: Props): void {
    if (this.state.hasFailed && row !== this.props.row) this.setState({ hasFailed: false });
  }

  override render(): ReactNode {
    return this.state.hasFailed ? null : this.props.children;
  }
}
