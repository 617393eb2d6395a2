import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { PublicSchool } from '../directoryTypes';
import { breakAfterAt } from '../schoolTexts';
import { COMPARED_FACTS } from './comparedFacts';

/** What the directory says of two schools, side by side. Rows in which they differ are tinted. */
export function SchoolComparison({ schools }: { schools: PublicSchool[] }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.column}>
      <AppText role="heading" look="heading">
        {t('public.schoolDetail.schoolInformation')}
      </AppText>
      {COMPARED_FACTS.map((fact) => {
        const sides = schools.map((school) => fact.valuesOf(school).filter(Boolean));
        const isDifferent = new Set(sides.map((lines) => lines.join('\n'))).size > 1;
        return (
          <View key={fact.labelKey} style={styles.fact}>
            <AppText look="detail">{t(fact.labelKey)}</AppText>
            <View style={[styles.box, isDifferent && styles.different]}>
              {sides.map((lines, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the sides have no other name.
                <View key={index} style={[styles.side, index > 0 && styles.secondSide]}>
                  <FactLines lines={lines} onPress={fact.open} />
                </View>
              ))}
            </View>
          </View>
        );
      })}
    </View>
  );
}

type FactLinesProps = { lines: string[]; onPress?: (line: string) => Promise<void> };

function FactLines({ lines, onPress }: FactLinesProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  if (!onPress || lines.length === 0) {
    return (
      <View style={styles.line}>
        <AppText look="label" style={[styles.text, lines.length === 0 && styles.missing]}>
          {lines[0] ?? t('public.common.notAvailable')}
        </AppText>
      </View>
    );
  }
  return lines.map((line) => (
    <Touchable key={line} role="link" aria-label={line} onPress={() => void onPress(line)} style={styles.line}>
      <AppText look="label" style={[styles.text, styles.link]}>
        {breakAfterAt(line)}
      </AppText>
    </Touchable>
  ));
}

const ACCENT = TeacherColors.headerBackground;

const createStyles = styleFactory((colors) => ({
  column: { gap: 12 },
  fact: { gap: Spacing.xs },
  box: {
    flexDirection: 'row',
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
  different: { borderColor: `${ACCENT}30`, backgroundColor: `${ACCENT}10` },
  side: { flex: 1, paddingHorizontal: 12 },
  secondSide: { borderLeftWidth: 1, borderLeftColor: colors.border },
  line: { justifyContent: 'center', minHeight: 44, paddingVertical: 12 },
  text: { lineHeight: moderateScale(20) },
  missing: { color: colors.textTertiary },
  link: { color: inkOf(ACCENT, colors) },
}));
