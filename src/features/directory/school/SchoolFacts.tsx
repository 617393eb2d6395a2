import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { openEmailComposer } from '@/components/contactHelpers';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { PublicSchool } from '../directoryTypes';
import { breakAfterAt } from '../schoolTexts';

/** What the directory says of a school; what it leaves out shows as a dash. */
export function SchoolFacts({ school }: { school: PublicSchool }) {
  const { t } = useAppTranslation();
  return (
    <>
      <FactsCard title={t('public.schoolDetail.schoolInformation')}>
        <FactRow label={t('public.schoolDetail.type')} value={school.type} />
        <FactRow label={t('public.schoolDetail.region')} value={school.region} />
        <FactRow label={t('public.schoolDetail.shortName')} value={school.short_name} />
        <FactRow label={t('public.schoolDetail.email')} value={school.email} onPress={openEmailComposer} />
      </FactsCard>
      <FactsCard title={t('public.schoolDetail.fee')}>
        <Fact value={school.fee} />
      </FactsCard>
      <FactsCard title={t('public.schoolDetail.address')}>
        <Fact value={school.address} />
      </FactsCard>
    </>
  );
}

function FactsCard({ title, children }: { title: string; children: ReactNode }) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <AppText role="heading" look="heading">
        {title}
      </AppText>
      {children}
    </Card>
  );
}

type FactProps = { value: string; onPress?: (value: string) => void };

function Fact({ value: text, onPress }: FactProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  if (!text) {
    return (
      <AppText look="label" style={styles.missing}>
        {t('public.common.notAvailable')}
      </AppText>
    );
  }
  if (!onPress) return <AppText look="label">{text}</AppText>;
  return (
    <Touchable role="link" aria-label={text} onPress={() => onPress(text)} style={styles.tap}>
      <AppText look="label" style={styles.link}>
        {breakAfterAt(text)}
      </AppText>
    </Touchable>
  );
}

function FactRow({ label, ...fact }: FactProps & { label: string }) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.row}>
      <AppText look="body" style={styles.label}>
        {label}
      </AppText>
      <View style={styles.value}>
        <Fact {...fact} />
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  row: { flexDirection: 'row', gap: Spacing.md },
  label: { width: '34%' },
  value: { flex: 1 },
  missing: { color: colors.textTertiary },
  // Taller to the touch than it looks, so that the rows keep their distance.
  tap: { marginVertical: -14, paddingVertical: 14 },
  link: { color: inkOf(TeacherColors.headerBackground, colors) },
}));
