import type { ReactNode } from 'react';
import { EmptyState } from '@/components/EmptyState';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useTheme } from '@/theme';

type ReportScreenProps = {
  title?: string;
  subtitle?: string;
  /** The bar's, which is the teachers' own otherwise. */
  color?: string;
  /** Stands inside the coloured bar. */
  header?: ReactNode;
  /** Whose report it is. Where one is missing, the screen says that there is nothing. */
  ids?: unknown[];
  children: ReactNode;
};

/** Push messages open screens without saying of whom or what: then there is nothing to ask the school for. */
export const areKnown = (ids: unknown[]) => ids.every((id) => id !== undefined && id !== null && id !== '');

export function ReportScreen({ title = '', subtitle, color, header, ids = [], children }: ReportScreenProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useKeyboardHeight();
  const isKnown = areKnown(ids);
  return (
    <Screen style={{ paddingBottom }}>
      <ScreenHeader title={title} subtitle={subtitle} backgroundColor={color ?? colors.listIconTeal}>
        {isKnown ? header : null}
      </ScreenHeader>
      {isKnown ? children : <EmptyState message={t('common.noData')} />}
    </Screen>
  );
}
