import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Clock from 'lucide-react-native/icons/clock';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { Card } from '@/components/Card';
import { IconLine } from '@/components/IconLine';
import { SheetHeader } from '@/components/SheetHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { FactGrid } from '../detail/FactGrid';
import { dateRangeOf } from '../homeworkTimes';
import type { HomeworkRecord } from '../homeworkTypes';

type AdminHomeworkDetailModalProps = { homework?: HomeworkRecord; onClose: () => void };

/** One homework as the list has it. Administrators change nothing here. */
export const AdminHomeworkDetailModal = ({ homework, onClose }: AdminHomeworkDetailModalProps) => (
  <BottomSheet visible={!!homework} onClose={onClose} hasCloseButton>
    {homework ? <Detail homework={homework} onClose={onClose} /> : null}
  </BottomSheet>
);

function Detail({ homework, onClose }: { homework: HomeworkRecord; onClose: () => void }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { height } = useWindowDimensions();
  const paddingBottom = useSheetClearance();
  const { start_time: start, end_time: end } = homework;

  return (
    <View style={{ minHeight: height * 0.55, maxHeight: height * 0.85 }}>
      <SheetHeader title={homework.title || t('homework.detail.title')} onClose={onClose} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        <AppText look="body">{homework.description || '-'}</AppText>
        <Card>
          <FactGrid
            inCapitals
            facts={[
              [t('homework.detail.subject'), homework.subject],
              [t('academic.myClasses'), homework.class],
            ]}
          />
        </Card>
        <IconLine look="label" Icon={CalendarDays} text={dateRangeOf(homework) || '-'} />
        <IconLine look="label" Icon={Clock} text={start && end ? `${start} - ${end}` : '-'} />
        <AppText look="detail">Admin portal is view-only. Grading and result actions are disabled.</AppText>
      </ScrollView>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.md, padding: Spacing.md },
}));
