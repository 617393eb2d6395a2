import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, styleFactory, useTheme } from '@/theme';
import type { SubjectLesson } from '../academicReportTypes';

/** A lesson's title and what it is about. */
export function LessonTexts({ lesson: { title, number, description } }: { lesson: SubjectLesson }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.texts}>
      <AppText look="label">
        {title || t(number ? 'academicReport.lessonLabel' : 'academicReport.lesson', { number })}
      </AppText>
      {description ? <AppText look="detail">{description}</AppText> : null}
    </View>
  );
}

type TaughtLessonsProps = {
  color: string;
  lessons: SubjectLesson[];
  /** Those of them that the student was taught. */
  taught: SubjectLesson[];
  comment: string;
  date: string;
};

/** What a report says about the lessons of a subject. */
export function TaughtLessons({ color, lessons, taught, comment, date }: TaughtLessonsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <>
      <View>
        {lessons.map((lesson) => (
          <View key={lesson.lesson_id} style={styles.row}>
            <LessonTexts lesson={lesson} />
            {taught.includes(lesson) ? (
              <AppText look="heading" style={{ color: inkOf(color, colors) }}>
                ✓
              </AppText>
            ) : (
              <AppText look="body">{t('academicReport.lessonNotDone')}</AppText>
            )}
          </View>
        ))}
      </View>
      <View style={styles.comment}>
        <AppText look="detail">{t('academicReport.commentLabel')}</AppText>
        <AppText look="label">{comment || '-'}</AppText>
      </View>
      <AppText look="detail" style={styles.date}>
        {date}
      </AppText>
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  texts: { flex: 1, gap: 2 },
  comment: { gap: 2 },
  date: { textAlign: 'center' },
}));
