import { type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { skipInFocus } from '@/platform/skipInFocus';

type PagerProps<Page> = {
  pages: readonly Page[];
  activePage: Page;
  onPageShown: (page: Page) => void;
  renderPage: (page: Page) => ReactElement;
  /** The width of the pager and each page; that of the window by default. */
  width?: number;
};

/** So long nothing must have moved before a swipe has come to rest. Browsers do not say when it has. */
const REST_MS = 100;

/** Pages side by side. Opens at the active one, and scrolls there whenever it changes. */
export function Pager<Page extends string>({ pages, activePage, onPageShown, renderPage, ...look }: PagerProps<Page>) {
  const window = useWindowDimensions();
  const width = look.width ?? window.width;
  const pager = useRef<ScrollView>(null);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const activeIndex = pages.indexOf(activePage);
  const [firstOffset] = useState({ x: activeIndex * width, y: 0 });
  const placedWidth = useRef<number>(undefined);
  /** Where the pager rests, or where a tap has sent it. */
  const placedIndex = useRef(activeIndex);
  const isSent = useRef(false);
  const drawnPages = useRef(new Set<Page>());
  // With its neighbours: a swipe must not lead to an empty page.
  for (const page of pages.slice(Math.max(0, activeIndex - 1), activeIndex + 2)) drawnPages.current.add(page);

  useLayoutEffect(() => {
    // On opening and when the window changes, nobody should see it move.
    const animated = placedWidth.current === width;
    const isThere = placedIndex.current === activeIndex;
    if (animated && isThere) return;
    pager.current?.scrollTo({ x: activeIndex * width, animated });
    isSent.current = animated;
    placedWidth.current = width;
    placedIndex.current = activeIndex;
  }, [activeIndex, width]);

  useEffect(() => () => clearTimeout(restTimer.current), []);

  /** A screen that lay below another one could not scroll until now. */
  const placeAgain = () => pager.current?.scrollTo({ x: activeIndex * width, animated: false });

  const followScroll = (x: number) => {
    clearTimeout(restTimer.current);
    // Browsers still tell of a scroll when the pager is gone, and then of its first page.
    if (!pager.current) return;
    restTimer.current = setTimeout(() => {
      const index = Math.round(x / width);
      const page = pages[index];
      // On the way to a tapped page others pass by, and a slow phone may pause at one.
      if (!page || (isSent.current && index !== placedIndex.current)) return;
      isSent.current = false;
      placedIndex.current = index;
      onPageShown(page);
    }, REST_MS);
  };
  const followFinger = () => {
    isSent.current = false;
  };

  return (
    <ScrollView
      ref={pager}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      contentOffset={firstOffset}
      scrollEventThrottle={16}
      onLayout={placeAgain}
      onTouchStart={followFinger}
      onScroll={({ nativeEvent }) => followScroll(nativeEvent.contentOffset.x)}
      style={styles.pager}
    >
      {pages.map((page) => (
        <View
          key={page}
          ref={skipInFocus(page !== activePage)}
          aria-hidden={page !== activePage}
          style={[styles.page, { width }]}
        >
          {drawnPages.current.has(page) ? renderPage(page) : null}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 }, page: { flex: 1 } });
