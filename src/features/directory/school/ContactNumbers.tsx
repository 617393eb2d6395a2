import Phone from 'lucide-react-native/icons/phone';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { openPhoneDialer } from '@/components/contactHelpers';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import {
  FontFamily,
  FontSize,
  inkOf,
  moderateScale,
  Radius,
  Spacing,
  styleFactory,
  TeacherColors,
  underWhite,
  useTheme,
} from '@/theme';

/** A tap on a number calls the school. */
export function ContactNumbers({ numbers }: { numbers: string[] }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  if (numbers.length === 0) return null;
  return (
    <Card style={styles.card}>
      <AppText role="heading" look="heading">
        {t('public.schoolDetail.contactNumbers')}
      </AppText>
      {numbers.map((number) => (
        <Touchable key={number} aria-label={number} onPress={() => void openPhoneDialer(number)} style={styles.row}>
          <View style={styles.disc}>
            <Phone size={moderateScale(20)} color="#FFFFFF" />
          </View>
          <AppText style={styles.number}>{number}</AppText>
        </Touchable>
      ))}
    </Card>
  );
}

const ACCENT = TeacherColors.headerBackground;

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    minHeight: moderateScale(56),
    padding: Spacing.sm,
    borderRadius: Radius.full,
    backgroundColor: `${ACCENT}1F`,
  },
  disc: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: underWhite(ACCENT),
  },
  number: {
    flex: 1,
    color: inkOf(ACCENT, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.lg),
  },
}));
