import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { currentMonth } from '@/dates/calendar';
import { RefreshControl } from '@/platform/RefreshControl';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { AboutUsCard } from './AboutUsCard';
import { AccreditationCard } from './AccreditationCard';
import { ContactInfoCard } from './ContactInfoCard';
import { FacilitiesCard } from './FacilitiesCard';
import { SchoolInfoHeader } from './SchoolInfoHeader';
import { SocialMediaCard } from './SocialMediaCard';
import { SCHOOL_INFO_ACCENT } from './schoolInfoPortals';
import type { SchoolInfoRecord } from './schoolInfoRecord';

type SchoolInfoPageProps = {
  schoolInfo: SchoolInfoRecord;
  footerName: string;
  refreshing: boolean;
  onRefresh: () => void;
};

export function SchoolInfoPage({ schoolInfo, footerName, refreshing, onRefresh }: SchoolInfoPageProps) {
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  const { contact, about, facilities, accreditations, social_media: socialMedia } = schoolInfo;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom }}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={onRefresh}
          colors={[SCHOOL_INFO_ACCENT]}
          tintColor={SCHOOL_INFO_ACCENT}
        />
      }
    >
      <SchoolInfoHeader schoolInfo={schoolInfo} />
      <View style={styles.cards}>
        {contact ? <ContactInfoCard contact={contact} /> : null}
        {about ? <AboutUsCard about={about} /> : null}
        <FacilitiesCard facilities={facilities} />
        <AccreditationCard accreditations={accreditations} />
        <SocialMediaCard socialMedia={socialMedia} />
      </View>
      <AppText look="detail" style={styles.footer}>
        {`© ${currentMonth().year} ${footerName}`.trim()}
      </AppText>
    </ScrollView>
  );
}

const createStyles = styleFactory((colors) => ({
  // The first card lies over the end of the header.
  cards: { gap: Spacing.md, marginTop: -Spacing.lg, paddingHorizontal: Spacing.md },
  footer: {
    marginTop: Spacing.lg,
    marginHorizontal: Spacing.md,
    paddingVertical: Spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    textAlign: 'center',
  },
}));
