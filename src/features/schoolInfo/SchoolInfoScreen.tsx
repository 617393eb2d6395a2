import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { styleFactory, useTheme } from '@/theme';
import { SchoolInfoBackButton } from './SchoolInfoBackButton';
import { SchoolInfoPage } from './SchoolInfoPage';
import { SCHOOL_INFO_ACCENT, type SchoolInfoPortalName } from './schoolInfoPortals';
import { useSchoolInfoScreen } from './useSchoolInfoScreen';

/** Where the school is, when its office is open, and what it says of itself. */
function SchoolInfoScreen({ role }: { role: SchoolInfoPortalName }) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const styles = createStyles(colors);
  const { top } = useSafeAreaInsets();
  const { portal, data, status, reload, refresh } = useSchoolInfoScreen(role);
  const { statusBarColor } = portal;
  const isLoading = status === 'loading' || !data;

  return (
    <View style={styles.screen}>
      <StatusBar barStyle={statusBarColor || isDark ? 'light-content' : 'dark-content'} />
      <View style={{ height: top, backgroundColor: statusBarColor }} />
      {!isLoading && data.info ? (
        <SchoolInfoPage
          schoolInfo={data.info}
          footerName={portal.nameOf(data.info)}
          refreshing={status === 'refreshing'}
          onRefresh={refresh}
        />
      ) : (
        <>
          <SchoolInfoBackButton color={colors.textPrimary} />
          {isLoading ? (
            <LoadingView color={SCHOOL_INFO_ACCENT} text={t('schoolInfo.loading')} />
          ) : (
            <FailedLoad text={data.reason || t('schoolInfo.errorLoading')} onRetry={reload} />
          )}
        </>
      )}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));

export const GuardianSchoolInfoScreen = () => <SchoolInfoScreen role="guardian" />;
export const TeacherSchoolInfoScreen = () => <SchoolInfoScreen role="teacher" />;
export const StaffSchoolInfoScreen = () => <SchoolInfoScreen role="staff" />;
export const AdminSchoolInfoScreen = () => <SchoolInfoScreen role="admin" />;
