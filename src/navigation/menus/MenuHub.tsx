import { CommonActions, useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { ScrollView, View } from 'react-native';
import { ListItemCard } from '@/components/ListItemCard';
import { ListItemCardWithBadge } from '@/components/ListItemCardWithBadge';
import { MenuCard } from '@/components/MenuCard';
import { SectionHeader } from '@/components/SectionHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTabBarClearance } from '@/routing/tabBarSize';
import { useTheme } from '@/theme';
import { createStyles } from './MenuHub.styles';
import type { MenuSection, MenuTarget } from './menuItems';

type MenuHubProps = { header: ReactElement; sections: MenuSection[] };

/** A tab that leads to other screens: sections of tiles and rows under a header. */
export function MenuHub({ header, sections }: MenuHubProps) {
  const navigation = useNavigation();
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useTabBarClearance();
  const open = ({ navKey, params }: MenuTarget) => navigation.dispatch(CommonActions.navigate(navKey, params));

  return (
    <View style={styles.screen}>
      {header}
      <ScrollView
        style={styles.body}
        contentContainerStyle={[styles.content, { paddingBottom }]}
        showsVerticalScrollIndicator={false}
      >
        {sections.map(({ titleKey, indicator = 'secondary', tiles, rows, badgeRows }) => (
          <View key={titleKey} style={styles.section}>
            <SectionHeader title={t(titleKey)} indicatorColor={colors[indicator]} />
            {tiles ? (
              <View style={styles.grid}>
                {tiles.map((tile) => (
                  <MenuCard
                    key={tile.navKey}
                    icon={tile.icon}
                    label={t(tile.labelKey)}
                    gradientColors={tile.gradientColors}
                    onPress={() => open(tile)}
                  />
                ))}
              </View>
            ) : null}
            {rows?.map(({ titleKey, subtitleKey, ...row }) => (
              <ListItemCard
                key={row.navKey}
                {...row}
                title={t(titleKey)}
                subtitle={t(subtitleKey)}
                onPress={() => open(row)}
              />
            ))}
            {badgeRows?.map(({ titleKey, subtitleKey, ...row }) => (
              <ListItemCardWithBadge
                key={row.navKey}
                {...row}
                title={t(titleKey)}
                subtitle={t(subtitleKey)}
                onPress={() => open(row)}
              />
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
