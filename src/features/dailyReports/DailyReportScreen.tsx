import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Plus from 'lucide-react-native/icons/plus';
import { useCallback } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DetailSheet } from '@/components/attachments/DetailSheet';
import { Button } from '@/components/Button';
import { LoadedList } from '@/components/LoadedList';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Shadows, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { DailyReport } from './dailyReportTypes';
import { SubmitDailyReportModal } from './newReport/SubmitDailyReportModal';
import { ReportCard } from './ReportCard';
import { ReportDetail } from './ReportDetail';
import { REPORT_COLOR } from './reportLooks';
import { REPORT_PORTALS, type ReportPortal } from './reportPortals';
import { useDailyReportScreen } from './useDailyReportScreen';

/** Teachers, staff and administrators tell the school what they notice, and read the answer. */
function ReportsScreen({ portal }: { portal: ReportPortal }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { bottom } = useSafeAreaInsets();
  const screen = useDailyReportScreen(portal);
  const { setOpenReport } = screen;
  const renderReport = useCallback(
    ({ item }: { item: DailyReport }) => <ReportCard report={item} onPress={setOpenReport} />,
    [setOpenReport],
  );

  return (
    <Screen>
      <ScreenHeader title={t('screens.dailyReportTitle')} backgroundColor={TeacherColors.headerBackground} />
      <LoadedList
        load={screen.list}
        renderItem={renderReport}
        color={portal.color}
        loadingText={t(portal.loadingText)}
        emptyText={t('screens.noReportsFound')}
        emptyIcon={<MessageSquareText size={moderateScale(40)} color={colors.textMuted} />}
        failedText={t('staff.dailyReport.loadFailed')}
        // The button must not cover the last card.
        contentContainerStyle={{ paddingBottom: bottom + 100 }}
      />
      <Button
        Icon={Plus}
        color={REPORT_COLOR}
        label={t('screens.newReport')}
        onPress={screen.openForm}
        style={[styles.newReport, { bottom: Math.max(bottom, Spacing.md) + Spacing.md }]}
      />
      <DetailSheet item={screen.openReport} height="85%" onClose={screen.closeReport}>
        {(report, openAttachment) => (
          <ReportDetail
            portal={portal}
            report={report}
            onLoaded={screen.noteDetail}
            onOpenAttachment={openAttachment}
            onClose={screen.closeReport}
          />
        )}
      </DetailSheet>
      <SubmitDailyReportModal
        key={screen.form.number}
        {...screen.form.sheet}
        portal={portal}
        recipients={screen.recipients}
        onSubmit={screen.submit}
      />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  newReport: { position: 'absolute', right: Spacing.md, borderRadius: Radius.full, ...Shadows.level2 },
}));

export const DailyReportScreen = () => <ReportsScreen portal={REPORT_PORTALS.teacher} />;
export const StaffDailyReportScreen = () => <ReportsScreen portal={REPORT_PORTALS.staff} />;
export const AdminDailyReportScreen = () => <ReportsScreen portal={REPORT_PORTALS.admin} />;
