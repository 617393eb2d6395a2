import type { ReactElement } from 'react';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { TeacherColors } from '@/theme';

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

/** A teacher's screen. */
export function LoadedScreen<Data>(props: LoadedScreenProps<Data>) {
  const { title, load, failedText, missingText, renderPanel, children } = props;
  const { hasFailed } = load;
  const isLoading = load.status !== 'ready';
  // The last data give way to a failure, and that to the next try.
  const data = hasFailed && !isLoading ? undefined : load.data;

  const renderBody = () => {
    if (data) return children(data);
    if (isLoading) return <LoadingView color={TeacherColors.headerBackground} />;
    return <FailedLoad text={hasFailed ? failedText : missingText} onRetry={load.refresh} />;
  };
  return (
    <Screen>
      <ScreenHeader title={title} backgroundColor={TeacherColors.headerBackground}>
        {data ? renderPanel?.(data) : null}
      </ScreenHeader>
      {renderBody()}
    </Screen>
  );
}
