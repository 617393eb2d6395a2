import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { SchoolInfoBackButton } from './SchoolInfoBackButton';
import { SchoolInfoPage } from './SchoolInfoPage';
import { SCHOOL_INFO_ACCENT, SCHOOL_INFO_PORTALS, type SchoolInfoPortal } from './schoolInfoPortals';
import { useSchoolInfoScreen } from './useSchoolInfoScreen';

/** Where the school is, when its office is open, and what it says of itself. */
function SchoolInfoScreen({ portal }: { portal: SchoolInfoPortal }) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const { top } = useSafeAreaInsets();
  const { data: schoolInfo, status, reason, reload, refresh } = useSchoolInfoScreen(portal);
  const statusBarColor = schoolInfo && portal.statusBarColor;

  return (
    <Screen>
      <StatusBar barStyle={statusBarColor || isDark ? 'light-content' : 'dark-content'} />
      <View style={{ height: top, backgroundColor: statusBarColor }} />
      {schoolInfo ? (
        <SchoolInfoPage
          schoolInfo={schoolInfo}
          footerName={portal.nameOf(schoolInfo)}
          refreshing={status === 'refreshing'}
          onRefresh={refresh}
        />
      ) : (
        <>
          <SchoolInfoBackButton color={colors.textPrimary} />
          {status === 'loading' ? (
            <LoadingView color={SCHOOL_INFO_ACCENT} text={t('schoolInfo.loading')} />
          ) : (
            <FailedLoad isExplained text={reason || 'Failed to load school information'} onRetry={reload} />
          )}
        </>
      )}
    </Screen>
  );
}

export const GuardianSchoolInfoScreen = () => <SchoolInfoScreen portal={SCHOOL_INFO_PORTALS.guardian} />;
export const TeacherSchoolInfoScreen = () => <SchoolInfoScreen portal={SCHOOL_INFO_PORTALS.teacher} />;
export const StaffSchoolInfoScreen = () => <SchoolInfoScreen portal={SCHOOL_INFO_PORTALS.staff} />;
export const AdminSchoolInfoScreen = () => <SchoolInfoScreen portal={SCHOOL_INFO_PORTALS.admin} />;
