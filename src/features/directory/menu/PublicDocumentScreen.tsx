import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { Card } from '@/components/Card';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { getInstalledAppVersion } from '@/platform/appVersion';
import { FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { PublicHeader } from '../PublicHeader';

/** Where the texts of each document stand under "public", and what follows its sections. */
const DOCUMENTS = {
  TermsAndConditions: { title: 'drawer.termsConditions', texts: 'terms', sections: 8, end: ['lastUpdated'] },
  PrivacyPolicy: { title: 'drawer.privacyPolicy', texts: 'privacy', sections: 8, end: ['contact', 'lastUpdated'] },
  About: { title: 'drawer.about', texts: 'about', sections: 7, end: ['version', 'lastUpdated'] },
};

type PublicDocumentScreenProps = { route: { name: keyof typeof DOCUMENTS } };

/** What the directory is, its terms, and what becomes of people's data. */
export function PublicDocumentScreen({ route }: PublicDocumentScreenProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { title, texts, sections, end } = DOCUMENTS[route.name];
  const read = (name: string) => t(`public.${texts}.${name}`, { version: getInstalledAppVersion() });
  return (
    <Screen>
      <PublicHeader title={t(title)} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: useSheetClearance() }]}
      >
        <Card style={styles.card}>
          <AppText role="heading" look="heading" style={styles.title}>
            {read('sectionTitle')}
          </AppText>
          <AppText look="body" style={styles.text}>
            {read('intro')}
          </AppText>
          {Array.from({ length: sections }, (_, index) => `section${index + 1}`).map((section) => (
            <View key={section} style={styles.section}>
              <AppText role="heading" look="heading">
                {read(`${section}Title`)}
              </AppText>
              <AppText look="body" style={styles.text}>
                {read(`${section}Body`)}
              </AppText>
            </View>
          ))}
          {end.map((name) => (
            <AppText key={name} look="detail">
              {read(name)}
            </AppText>
          ))}
        </Card>
      </ScrollView>
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  content: { padding: Spacing.md },
  card: { gap: Spacing.lg },
  title: { fontSize: moderateScale(FontSize.xl) },
  section: { gap: Spacing.xs },
  text: { lineHeight: moderateScale(24) },
}));
