import Check from 'lucide-react-native/icons/check';
import { PixelRatio, Pressable, ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { DailyReportRecipient } from '../dailyReportTypes';
import { REPORT_COLOR } from '../reportLooks';

type RecipientChoiceProps = {
  load: KeyedLoad<DailyReportRecipient[]>;
  chosen?: DailyReportRecipient;
  onChosen: (recipient: DailyReportRecipient) => void;
};

/** The people and offices that take reports. There may be many, so the list scrolls inside the form. */
export function RecipientChoice({ load, chosen, onChosen }: RecipientChoiceProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const ink = inkOf(REPORT_COLOR, colors);

  const renderRow = (recipient: DailyReportRecipient, index: number) => {
    const isChosen = isSameId(recipient.value, chosen?.value);
    return (
      <Pressable
        // Nothing says that ids differ.
        key={`${recipient.value} ${index}`}
        role="radio"
        aria-label={recipient.name}
        aria-checked={isChosen}
        onPress={() => onChosen(recipient)}
        style={({ pressed }) => [styles.row, index > 0 && styles.laterRow, (isChosen || pressed) && styles.marked]}
      >
        <View style={styles.texts}>
          <AppText look="label" style={isChosen && [styles.chosen, { color: ink }]}>
            {recipient.name}
          </AppText>
          {recipient.description ? (
            <AppText look="detail" numberOfLines={1}>
              {recipient.description}
            </AppText>
          ) : null}
        </View>
        {isChosen ? <Check size={moderateScale(18)} color={ink} /> : null}
      </Pressable>
    );
  };
  const renderRows = () => {
    if (load.status !== 'ready') return <LoadingView isSmall text={t('screens.loadingRecipients')} />;
    if (!load.data) {
      return <FailedLoad isSmall text={t('staff.dailyReport.recipientsLoadFailed')} onRetry={load.reload} />;
    }
    if (load.data.length > 0) return load.data.map(renderRow);
    return (
      <AppText look="body" style={styles.nobody}>
        {t('screens.noRecipientsAvailable')}
      </AppText>
    );
  };
  return (
    <ScrollView
      nestedScrollEnabled
      persistentScrollbar
      keyboardShouldPersistTaps="handled"
      role="radiogroup"
      style={styles.list}
    >
      {renderRows()}
    </ScrollView>
  );
}

const createStyles = styleFactory((colors) => ({
  list: {
    // Ends within a row, of which only the letters grow: so it can be seen that there are more.
    maxHeight: 54 + 122 * PixelRatio.getFontScale(),
    flexGrow: 0,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(48),
    paddingHorizontal: moderateScale(14),
    paddingVertical: Spacing.sm,
  },
  laterRow: { borderTopWidth: 1, borderTopColor: colors.border },
  marked: { backgroundColor: colors.isDark ? colors.infoBg : '#DBEAFE' },
  texts: { flex: 1, gap: 2 },
  chosen: { fontFamily: FontFamily.bold },
  nobody: { padding: Spacing.md, textAlign: 'center' },
}));
