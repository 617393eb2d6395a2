import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { LoadedList } from '@/components/LoadedList';
import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useStudentContext } from '@/core/account/StudentContext';
import { useChildLoad } from '@/core/account/useChildLoad';
import { isAwaited } from '@/core/http/isAwaited';
import type { SelectedStudent } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { StudentFacts } from '../shared/StudentFacts';
import { ChildCard } from './ChildCard';
import { calculateBadges } from './childBadges';
import { type ChildProfile, getChildProfile, toStudentRecord } from './childProfile';
import { RankingsTab } from './RankingsTab';

type ProfileTab = 'Profile' | 'Rankings';

/** What the school keeps about the chosen child, and where the child stands. */
export function ProfileScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { refreshSelectedStudent } = useStudentContext();
  const { child, ...load } = useChildLoad<ChildProfile>({ subject: 'profile' }, ({ id }, last) =>
    getChildProfile(id, last),
  );
  const [tab, setTab] = useState<ProfileTab>('Profile');
  useFocusEffect(useCallback(() => void refreshSelectedStudent(), [refreshSelectedStudent]));

  const { profile, rankings } = load.data ?? {};
  const renderTab = (shownChild: SelectedStudent) => {
    if (tab === 'Rankings') return rankings ? <RankingsTab rankings={rankings} /> : null;
    // In English in every language.
    return profile ? <StudentFacts record={toStudentRecord(profile, shownChild)} missingText="N/A" /> : null;
  };
  const renderTabs = (shownChild: SelectedStudent) => (
    <>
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
      {renderTab(shownChild)}
    </>
  );
  const refresh = async () => {
    await Promise.all([refreshSelectedStudent(), child && load.refresh()]);
  };
  return (
    <Screen>
      <ScreenHeader title={t('profile.title')} />
      <LoadedList
        // What is missing when a load has ended could not be loaded.
        load={{ ...load, data: tab === 'Rankings' ? rankings : profile, hasFailed: true, refresh }}
        data={[]}
        renderItem={null}
        ListHeaderComponent={
          child ? (
            <>
              <ChildCard child={child} badges={calculateBadges(load.data ?? {}, t)} />
              {/* The card grows with its badges. */}
              {isAwaited(load) ? null : renderTabs(child)}
            </>
          ) : null
        }
        ListHeaderComponentStyle={styles.column}
      />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  column: { gap: Spacing.md },
  // The bar brings the room at its sides along.
  tabs: { marginHorizontal: -Spacing.md, marginTop: -Spacing.md },
}));
