import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Avatar } from './Avatar';
import { BottomSheet, useSheetClearance } from './BottomSheet';
import { Button } from './Button';
import { StudentCard } from './StudentCard';
import type { StudentOption } from './studentOption';
import { Touchable } from './Touchable';

type StudentSelectorProps = {
  students: StudentOption[];
  /** Called for the chosen child too. */
  onStudentChange: (id: RecordId) => void;
};

/** Shows in a header which child is chosen, and lets the guardian choose another. */
export function StudentSelector({ students, onStudentChange }: StudentSelectorProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const shown = students.find(({ isSelected }) => isSelected) ?? students[0];
  if (!shown) return null;

  const renderStudent = (student: StudentOption) => (
    <StudentCard
      key={student.id}
      student={student}
      detail={[student.grade, student.rollNo && `${t('home.rollNo')} ${student.rollNo}`].filter(Boolean).join(' • ')}
      aria-selected={student.isSelected}
      onPress={() => {
        close();
        onStudentChange(student.id);
      }}
    />
  );
  return (
    <>
      <Touchable
        aria-label={`${t('home.selectStudent')}: ${shown.name}`}
        onPress={() => setIsOpen(true)}
        style={styles.pill}
      >
        <Avatar name={shown.name} imageUrl={shown.profileImage} size={moderateScale(32)} style={styles.avatar} />
        <View style={styles.texts}>
          <AppText numberOfLines={2} style={styles.name}>
            {shown.name}
          </AppText>
          <AppText numberOfLines={1} style={styles.grade}>
            {shown.grade}
          </AppText>
        </View>
        <View>
          <ChevronDown size={moderateScale(18)} color={colors.white} />
        </View>
      </Touchable>
      <BottomSheet visible={isOpen} onClose={close} maxHeight="70%">
        <AppText role="heading" look="heading" style={styles.title}>
          {t('home.selectStudent')}
        </AppText>
        {/* Else a child below the edge seems to be missing. */}
        <ScrollView bounces={false} persistentScrollbar contentContainerStyle={styles.list}>
          {students.map(renderStudent)}
        </ScrollView>
        <View style={[styles.footer, { paddingBottom }]}>
          <Button variant="outlined" label={t('common.close')} onPress={close} />
        </View>
      </BottomSheet>
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    maxWidth: '52%',
    minHeight: 44,
    paddingVertical: 6,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: Radius.full,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  avatar: { backgroundColor: colors.primaryDark },
  texts: { flexShrink: 1 },
  name: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  grade: { color: colors.white, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  title: { padding: Spacing.md, paddingTop: Spacing.sm },
  list: { gap: Spacing.sm, paddingHorizontal: Spacing.md },
  footer: { padding: Spacing.md },
}));
