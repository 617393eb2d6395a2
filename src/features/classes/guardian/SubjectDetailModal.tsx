import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { FactsSection } from '@/components/FactsSection';
import { SheetHeader } from '@/components/SheetHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { ClassSubject } from './classInfo';
import { SubjectIcon } from './SubjectIcon';
import { TeacherCard } from './TeacherCard';

type ShownSubject = ClassSubject & { teacherPhoto?: string };

type SubjectDetailModalProps = {
  /** The sheet is open while there is one. */
  subject?: ShownSubject;
  /** When and where it is taught. */
  schedule?: { day: string; time: string; room: string }[];
  onClose: () => void;
};

/** One letter for each of the first two words. */
const firstLettersOf = (name: string) =>
  name
    .split(/\s+/)
    .flatMap(([letter]) => letter ?? [])
    .slice(0, 2)
    .join('');

/** A subject with its teacher and its lessons. */
export function SubjectDetailModal({ subject, schedule = [], onClose }: SubjectDetailModalProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();

  const renderSubject = ({ name, teacher, isCore, teacherPhoto }: ShownSubject) => (
    <>
      <SheetHeader mark={<SubjectIcon isCore={isCore} />} title={name} onClose={onClose}>
        <AppText look="body">{teacher}</AppText>
      </SheetHeader>
      <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
        <View style={styles.section}>
          <AppText role="heading" look="heading">
            {t('classInfo.teacher')}
          </AppText>
          <TeacherCard
            name={teacher}
            role={`${t(isCore ? 'classInfo.core' : 'classInfo.elective')} ${t('classInfo.teacher')}`}
            initials={firstLettersOf(teacher)}
            photo={teacherPhoto}
          />
        </View>
        {schedule.length > 0 ? (
          <FactsSection
            title={t('classInfo.timetable')}
            facts={schedule.map(({ day, time, room }) => ({ label: day, value: `${time}\n${room}` }))}
          />
        ) : null}
      </ScrollView>
    </>
  );
  return (
    <BottomSheet visible={!!subject} hasCloseButton maxHeight="85%" onClose={onClose}>
      {subject ? renderSubject(subject) : null}
    </BottomSheet>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.md, padding: Spacing.md },
  section: { gap: Spacing.sm },
}));
