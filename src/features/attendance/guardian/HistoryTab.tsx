import type { ReactElement } from 'react';
import { type RefreshControlProps, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { LoadingView } from '@/components/LoadingView';
import { MonthStepper } from '@/components/MonthStepper';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FlatList } from '@/platform/FlatList';
import { FontFamily, FontSize, GuardianColors, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AttendanceRecord } from './AttendanceRecord';
import type { useAttendanceScreen } from './useAttendanceScreen';

type HistoryTabProps = {
  attendance: ReturnType<typeof useAttendanceScreen>;
  refreshControl: ReactElement<RefreshControlProps>;
};

/** The days of a month. */
export function HistoryTab({ attendance, refreshControl }: HistoryTabProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <FlatList
      data={attendance.filteredRecords}
      keyExtractor={({ id, date }, index) => String(id || date || index)}
      renderItem={({ item }) => <AttendanceRecord record={item} onPress={attendance.handleRecordPress} />}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      refreshControl={refreshControl}
      ListHeaderComponent={
        <View style={styles.month}>
          <MonthStepper
            month={attendance.month}
            onMonthChange={attendance.handleMonthChange}
            iconColor={colors.primary}
          />
        </View>
      }
      ListEmptyComponent={
        attendance.isMonthLoading ? (
          <LoadingView color={GuardianColors.primary} />
        ) : (
          <View style={styles.empty}>
            <AppText style={styles.emptySign}>📅</AppText>
            <AppText style={styles.emptyText}>{t('attendance.noRecords')}</AppText>
          </View>
        )
      }
    />
  );
}

const createStyles = styleFactory((colors) => ({
  content: { flexGrow: 1, gap: 10, padding: Spacing.md, paddingTop: 0 },
  month: { padding: 6, borderRadius: Radius.full, backgroundColor: colors.backgroundSecondary },
  empty: { alignItems: 'center', gap: 12, paddingVertical: Spacing.xxl },
  emptySign: { fontSize: moderateScale(FontSize['6xl']) },
  emptyText: { color: colors.textTertiary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.md) },
}));
