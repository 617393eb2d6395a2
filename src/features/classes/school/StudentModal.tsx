import Star from 'lucide-react-native/icons/star';
import UserRound from 'lucide-react-native/icons/user-round';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { Button } from '@/components/Button';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { attendanceColor, SHEET_SCALE } from '../shared/attendanceColors';
import { inkOnPale } from '../shared/classColors';
import { PaleDisc } from '../shared/PaleDisc';
import { toAvatar } from '../shared/toAvatar';
import type { StudentRow } from './classRows';

type StudentModalProps = {
  /** The sheet is open while there is one. */
  student?: StudentRow;
  /** Colour of the class. */
  color: string;
  paleColor: string;
  isAssigning: boolean;
  onClose: () => void;
  onViewProfile: (student: StudentRow) => void;
  onAssignLeader: (student: StudentRow) => void;
};

/** A student in short, and what a teacher can do from there. */
export function StudentModal({ student, color, paleColor, isAssigning, onClose, ...actions }: StudentModalProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();

  const renderFigure = (value: string | undefined, label: string, figureColor: string) => (
    <View style={styles.figure} accessible>
      <AppText style={[styles.value, { color: inkOf(figureColor, colors) }]}>{value}</AppText>
      <AppText look="detail">{label}</AppText>
    </View>
  );
  const renderStudent = (shown: StudentRow) => {
    const { name, roll_no: rollNo, gender, attendance_percentage: attendance } = shown;
    const { avatar, avatarUrl } = toAvatar(shown.avatar, name);
    return (
      <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
        <PaleDisc
          size={moderateScale(80)}
          color={color}
          backgroundColor={paleColor}
          text={avatar}
          imageUrl={avatarUrl}
        />
        <View>
          <AppText role="heading" look="heading" style={styles.centred}>
            {name}
          </AppText>
          <AppText look="body" style={styles.centred}>
            {t('classDetail.rollNo')}: {rollNo}
          </AppText>
        </View>
        <View style={styles.figures}>
          {renderFigure(`${attendance ?? '--'}%`, t('home.attendance'), attendanceColor(attendance, SHEET_SCALE))}
          {/* In English in every language. */}
          {renderFigure(gender || '--', 'Gender', colors.primary)}
        </View>
        <Button
          label={t('classDetail.viewFullProfile')}
          Icon={UserRound}
          color={inkOnPale(color)}
          onPress={() => actions.onViewProfile(shown)}
          style={styles.button}
        />
        <Button
          label={t('classDetail.assignClassLeader')}
          Icon={Star}
          variant="outlined"
          color="#F59E0B"
          isBusy={isAssigning}
          onPress={() => actions.onAssignLeader(shown)}
          style={styles.button}
        />
      </ScrollView>
    );
  };
  return (
    <BottomSheet visible={!!student} onClose={onClose}>
      {student ? renderStudent(student) : null}
    </BottomSheet>
  );
}

const createStyles = styleFactory((colors) => ({
  content: { alignItems: 'center', gap: Spacing.md, paddingHorizontal: Spacing.lg, paddingTop: Spacing.md },
  centred: { textAlign: 'center' },
  figures: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  figure: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    padding: 12,
    borderRadius: Radius.md,
    backgroundColor: colors.backgroundSecondary,
  },
  value: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
  button: { alignSelf: 'stretch' },
}));
