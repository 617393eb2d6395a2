import { ScrollView, Text, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { FontFamily, FontSize, inkOf, Spacing, styleFactory, useTheme } from '@/theme';
import { LegalDocumentContent } from './LegalDocumentContent';
import { PRIVACY_LAST_UPDATED, PRIVACY_POLICY_SECTIONS } from './privacyPolicy';
import { TERMS_AND_CONDITIONS_SECTIONS, TERMS_LAST_UPDATED } from './termsAndConditions';

// Both are in English, whatever language the app is in.
const DOCUMENTS = {
  PrivacyPolicy: {
    title: 'Privacy Policy',
    lastUpdated: PRIVACY_LAST_UPDATED,
    sections: PRIVACY_POLICY_SECTIONS,
    TextComponent: Text,
  },
  TermsAndConditions: {
    title: 'Terms and Conditions',
    lastUpdated: TERMS_LAST_UPDATED,
    sections: TERMS_AND_CONDITIONS_SECTIONS,
    TextComponent: AppText,
  },
};

type LegalDocumentScreenProps = { route: { name: keyof typeof DOCUMENTS } };

export function LegalDocumentScreen({ route }: LegalDocumentScreenProps) {
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  const { title, lastUpdated, sections, TextComponent } = DOCUMENTS[route.name];
  return (
    <Screen>
      <ScreenHeader title={title} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
        <Text style={styles.small}>{`Last Updated: ${lastUpdated}`}</Text>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.subtitle}>Tavenor Mobile Application</Text>
        <LegalDocumentContent sections={sections} TextComponent={TextComponent} />
        <View style={styles.footer}>
          <Text style={[styles.small, styles.copyright]}>© 2027 Tavenor</Text>
        </View>
      </ScrollView>
    </Screen>
  );
}

const createStyles = styleFactory((colors) => ({
  content: { padding: 20 },
  small: { color: colors.textSecondary, fontFamily: FontFamily.sfProText.regular, fontSize: FontSize.base },
  title: {
    marginTop: Spacing.sm,
    color: colors.text,
    fontFamily: FontFamily.sfProDisplay.bold,
    fontSize: FontSize['3xl'],
  },
  subtitle: {
    marginTop: Spacing.xs,
    color: inkOf(colors.primary, colors),
    fontFamily: FontFamily.sfProText.semibold,
    fontSize: FontSize.lg,
  },
  footer: {
    marginTop: Spacing.xl,
    paddingTop: Spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.neutral200,
  },
  copyright: { textAlign: 'center' },
}));
