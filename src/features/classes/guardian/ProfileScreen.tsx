import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { LoadedList } from '@/components/LoadedList';
import { PillTabs } from '@/components/PillTabs';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useStudentContext } from '@/core/account/StudentContext';
import { isAwaited } from '@/core/http/isAwaited';
import type { SelectedStudent } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { StudentFacts } from '../shared/StudentFacts';
import { ChildCard } from './ChildCard';
import { calculateBadges } from './childBadges';
import { toStudentRecord, useChildProfile } from './childProfile';
import { RankingsTab } from './RankingsTab';

type ProfileTab = 'Profile' | 'Rankings';

/** What the school keeps about the chosen child, and where the child stands. */
export function ProfileScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { refreshSelectedStudent } = useStudentContext();
  const parts = useChildProfile();
  const [tab, setTab] = useState<ProfileTab>('Profile');
  useFocusEffect(useCallback(() => void refreshSelectedStudent(), [refreshSelectedStudent]));

  const { child } = parts.profile;
  const [profile, rankings, subjects] = [parts.profile.data, parts.rankings.data, parts.subjects.data];
  // The card grows with its badges.
  const canCardGrow = Object.values(parts).some(isAwaited);
  const renderFacts = (shownChild: SelectedStudent) => {
    if (tab === 'Rankings') return rankings ? <RankingsTab rankings={rankings} /> : null;
    // In English in every language.
    return profile ? <StudentFacts record={toStudentRecord(profile, shownChild)} missingText="N/A" /> : null;
  };
  const refresh = async () => {
    await Promise.all([refreshSelectedStudent(), ...(child ? Object.values(parts).map((part) => part.refresh()) : [])]);
  };
  return (
    <Screen>
      <ScreenHeader title={t('profile.title')} />
      <LoadedList
        load={{ ...(tab === 'Rankings' ? parts.rankings : parts.profile), refresh }}
        data={[]}
        renderItem={null}
        ListHeaderComponent={
          child ? (
            <>
              <ChildCard child={child} badges={calculateBadges({ profile, rankings, subjects }, t)} />
              {canCardGrow ? null : (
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
              )}
              {renderFacts(child)}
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
