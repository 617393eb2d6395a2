import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { isAwaited } from '@/core/http/isAwaited';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Card } from './Card';
import { FailedLoad } from './FailedLoad';
import { LoadingView } from './LoadingView';
import { StatusPill } from './StatusPill';

type LoadedCardProps<Row> = {
  title: string;
  /** Beside the title: how many rows there are in all. */
  count: { label: string; color: string };
  load: Pick<KeyedLoad<unknown>, 'data' | 'status' | 'hasFailed' | 'reload'>;
  /** Undefined as long as nothing has loaded. */
  rows: readonly Row[] | undefined;
  renderRow: (row: Row, position: number) => ReactElement;
  emptyText: string;
  /** In place of "Could not load the data." */
  failedText?: string;
  /** Below the rows. */
  children?: ReactNode;
};

/** A card that lists a few things, with the spinner, the empty text and the failed load of a `LoadedList`. */
export function LoadedCard<Row>(props: LoadedCardProps<Row>) {
  const { title, count, load, rows, renderRow, emptyText, failedText, children } = props;
  const styles = createStyles(useTheme().colors);
  const renderBody = () => {
    if (!rows && load.status === 'loading') return <LoadingView isSmall />;
    if (!rows) return <FailedLoad isSmall text={failedText} onRetry={load.reload} />;
    if (rows.length > 0) return rows.map(renderRow);
    return (
      <AppText look="body" style={styles.nothing}>
        {emptyText}
      </AppText>
    );
  };
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <AppText role="heading" look="heading" style={styles.title}>
          {title}
        </AppText>
        <StatusPill {...count} />
      </View>
      {renderBody()}
      {isAwaited(load) ? null : children}
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
  nothing: { paddingVertical: Spacing.sm, textAlign: 'center' },
}));
