import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { LoadedList } from '@/components/LoadedList';
import { PillTabs } from '@/components/PillTabs';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useStudentContext } from '@/core/account/StudentContext';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { StudentFacts } from '../shared/StudentFacts';
import { ChildCard } from './ChildCard';
import { calculateBadges } from './childBadges';
import { getChildProfile, toStudentRecord } from './childProfile';
import type { ChildRecord } from './profileAPI';
import { RankingsTab } from './RankingsTab';
import { useChildLoad } from './useChildLoad';

type ProfileTab = 'Profile' | 'Rankings';

/** What the school keeps about the chosen child, and where the child stands. */
export function ProfileScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { selectedStudent, refreshSelectedStudent } = useStudentContext();
  const child: ChildRecord | null = selectedStudent;
  const load = useChildLoad(getChildProfile);
  const [tab, setTab] = useState<ProfileTab>('Profile');
  useFocusEffect(useCallback(() => void refreshSelectedStudent(), [refreshSelectedStudent]));

  const { profile, rankings } = load.data ?? {};
  const shown = tab === 'Profile' ? profile : rankings;
  const renderTab = () => {
    if (child && tab === 'Profile' && profile) {
      const isClassLeader = [profile.basic_information, child].some((record) => record?.is_class_leader === 1);
      return (
        // In English in every language.
        <StudentFacts record={toStudentRecord(profile, child)} isClassLeader={isClassLeader} missingText="N/A" />
      );
    }
    return tab === 'Rankings' && rankings ? <RankingsTab rankings={rankings} /> : null;
  };
  const refresh = async () => {
    await Promise.all([refreshSelectedStudent(), child && load.refresh()]);
  };
  return (
    <View style={styles.screen}>
      <ScreenHeader title={t('profile.title')} />
      <LoadedList
        // What is missing when a load has ended could not be loaded.
        load={{ ...load, data: shown, hasFailed: true, refresh }}
        data={[]}
        renderItem={null}
        ListHeaderComponent={
          child ? (
            <>
              <ChildCard child={child} badges={calculateBadges(load.data ?? {}, t)} />
              <View style={styles.tabs}>
                <PillTabs
                  tabs={[
                    { id: 'Profile', label: t('profile.fullProfile') },
                    { id: 'Rankings', label: t('profile.rankings') },
                  ]}
                  activeTab={tab}
                  onTabPress={setTab}
                />
              </View>
              {renderTab()}
            </>
          ) : null
        }
        ListHeaderComponentStyle={styles.column}
      />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  column: { gap: Spacing.md },
  // The bar brings the room at its sides along.
  tabs: { marginHorizontal: -Spacing.md, marginTop: -Spacing.md },
}));
