import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadingView } from '@/components/LoadingView';
import { SheetHeader } from '@/components/SheetHeader';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';

import { TypeLetter } from './TypeLetter';

type LeaveDetailProps = {
  /** Its first letter stands before the title. */
  type: string;
  /** Colour of that letter and its square. */
  color: string;
  title: string;
  status: { label: string; color: string };
  /** A spinner takes the place of the children. */
  isLoading?: boolean;
  onClose: () => void;
  /** Stays below what scrolls. */
  footer?: ReactNode;
  children: ReactNode;
};

/** What a `DetailSheet` shows: title and status, the facts, and perhaps buttons. */
export function LeaveDetail({ type, color, title, status, footer, ...props }: LeaveDetailProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  return (
    <>
      <SheetHeader mark={<TypeLetter type={type} color={color} />} title={title} onClose={props.onClose}>
        <StatusPill {...status} style={styles.status} />
      </SheetHeader>
      <ScrollView
        bounces={false}
        style={styles.body}
        contentContainerStyle={[styles.content, { paddingBottom: footer ? Spacing.md : paddingBottom }]}
      >
        {props.isLoading ? <LoadingView color={color} text={t('common.loading')} /> : props.children}
      </ScrollView>
      {footer ? <View style={[styles.footer, { paddingBottom }]}>{footer}</View> : null}
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  status: { alignSelf: 'flex-start' },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: Spacing.md, padding: Spacing.md },
  footer: {
    flexDirection: 'row',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: Spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
}));
