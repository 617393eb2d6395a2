import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ScreenHeader } from '@/components/ScreenHeader';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, TeacherColors } from '@/theme';

type LessonHeaderProps = { title: string; subject?: string; grade?: string; badge?: string };

/** Says which lesson of a teacher's a screen is about. */
export const LessonHeader = ({ title, subject, grade, badge }: LessonHeaderProps) => (
  <ScreenHeader title={title} backgroundColor={TeacherColors.headerBackground}>
    <View style={styles.row}>
      <View style={styles.disc}>
        <GraduationCap size={moderateScale(24)} color="#FFFFFF" />
      </View>
      <View style={styles.texts}>
        {subject ? <AppText style={styles.subject}>{subject}</AppText> : null}
        <View style={styles.details}>
          {grade ? <AppText style={styles.text}>{grade}</AppText> : null}
          {badge ? (
            <View style={styles.badge}>
              <AppText style={styles.text}>{badge}</AppText>
            </View>
          ) : null}
        </View>
      </View>
    </View>
  </ScreenHeader>
);

const PALE = 'rgba(255, 255, 255, 0.2)';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: Spacing.sm },
  disc: {
    width: moderateScale(48),
    height: moderateScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: PALE,
  },
  texts: { flex: 1, gap: 2 },
  details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.sm },
  subject: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontWeight: '700', fontSize: moderateScale(FontSize.xl) },
  text: { color: '#FFFFFF', fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  badge: { flexShrink: 1, paddingVertical: 3, paddingHorizontal: 10, borderRadius: Radius.full, backgroundColor: PALE },
});
