import { PureComponent } from 'react';
import type { PlaceKeeperProps } from './placeKeeperTypes';

/** Some browsers do so too, but not where nothing was drawn yet when somebody stopped there: they must not do it twice. */
export class PlaceKeeper<Row> extends PureComponent<PlaceKeeperProps<Row>> {
  override getSnapshotBeforeUpdate() {
    const scroller: HTMLElement | undefined = this.props.list.current?.getScrollableNode();
    if (!scroller?.scrollTop) return null;
    const rows = [...(scroller.firstElementChild?.children ?? [])] as HTMLElement[];
    const row = rows.find(({ offsetTop, offsetHeight }) => offsetTop + offsetHeight > scroller.scrollTop);
    const offset = row?.offsetTop ?? 0;
    scroller.style.setProperty('overflow-anchor', 'none');
    return () => {
      if (row?.isConnected) scroller.scrollTop += row.offsetTop - offset;
      scroller.style.removeProperty('overflow-anchor');
    };
  }

  override componentDidUpdate(_props: unknown, _state: unknown, restorePlace: (() => void) | null) {
    restorePlace?.();
  }

  override render() {
    return null;
  }
}
