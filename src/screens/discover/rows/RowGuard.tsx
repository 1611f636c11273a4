import { handleError } from '@radio/toolkit';
import { Component, type ReactNode } from 'react';
import { type OverviewSection } from '@/api/model';

type Props = { row: OverviewSection; children: ReactNode };
type State = { failedRow?: OverviewSection };

/** A row that can't be drawn is left out; the page stays. New content gets a new chance. */
export class RowGuard extends Component<Props, State> {
  override state: State = {};

  override componentDidCatch(error: unknown): void {
    this.setState({ failedRow: this.props.row });
    handleError(error, { topic: 'HorizontalList:render', extra: { id: this.props.row.id } });
  }

  override render(): ReactNode {
    const { row, children } = this.props;
    return this.state.failedRow === row ? null : children;
  }
}
