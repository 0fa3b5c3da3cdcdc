import { Component, type ReactNode } from 'react';

interface Props {
  bagForItem?: unknown;
  bagForIndex?: number;
  children: ReactNode;
}

/** One row of a list. A row that can't be drawn, half a record say, is left out, and the others stay. */
export class ViewForItem extends Component<Props, { failedItem: unknown }> {
  state = { failedItem: NOTHING as unknown };

  static getDerivedStateFromError = () => ({ failedItem: JUST_FAILED });

  componentDidCatch(error: unknown) {
    console.warn('表达式执行错误', 'ViewFor', this.props.bagForIndex, error);
    this.setState({ failedItem: this.props.bagForItem });
  }

  componentDidUpdate(previous: Props) {
    const { failedItem } = this.state;
    if (failedItem !== NOTHING && previous.bagForItem !== this.props.bagForItem) this.setState({ failedItem: NOTHING });
  }

  render() {
    return this.state.failedItem === NOTHING ? this.props.children : null;
  }
}

const NOTHING = Symbol('nothing');
const JUST_FAILED = Symbol('just failed');
