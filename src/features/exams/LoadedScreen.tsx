import type { ReactElement } from 'react';
import { View } from 'react-native';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { ScreenHeader } from '@/components/ScreenHeader';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { styleFactory, TeacherColors, useTheme } from '@/theme';

type LoadedScreenProps<Data> = {
  title: string;
  /** Null data say that the school answered, but with nothing to show. */
  load: Omit<KeyedLoad<Data | null>, 'change'>;
  failedText: string;
  /** Said of null data. */
  missingText?: string;
  /** Stands inside the coloured bar. */
  renderPanel?: (data: Data) => ReactElement;
  /** Draws what has loaded. */
  children: (data: Data) => ReactElement;
};

/** A teacher's screen. A failed load takes the place of what was there; trying again brings that back at once. */
export function LoadedScreen<Data>(props: LoadedScreenProps<Data>) {
  const { title, load, failedText, missingText, renderPanel, children } = props;
  const styles = createStyles(useTheme().colors);
  const { data, status, hasFailed } = load;
  const isFailure = hasFailed && status !== 'refreshing';
  const shown = isFailure || status === 'loading' ? undefined : data;

  const renderBody = () => {
    if (shown) return children(shown);
    if (status === 'loading') return <LoadingView color={TeacherColors.headerBackground} />;
    return <FailedLoad text={isFailure ? failedText : missingText} onRetry={data ? load.refresh : load.reload} />;
  };
  return (
    <View style={styles.screen}>
      <ScreenHeader title={title} backgroundColor={TeacherColors.headerBackground}>
        {shown ? renderPanel?.(shown) : null}
      </ScreenHeader>
      {renderBody()}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
