import type { ReactElement } from 'react';
import { ScrollView, View } from 'react-native';
import { ListItemCard } from '@/components/ListItemCard';
import { ListItemCardWithBadge } from '@/components/ListItemCardWithBadge';
import { MenuCard } from '@/components/MenuCard';
import { SectionHeader } from '@/components/SectionHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { createStyles } from './MenuHub.styles';
import type { MenuBadgeItem, MenuGridItem, MenuListItem, MenuRoute } from './menuItems';

export type MenuSection = {
  titleKey: string;
  indicatorColor?: string;
  tiles?: MenuGridItem[];
  rows?: MenuListItem[];
  badgeRows?: MenuBadgeItem[];
};

type MenuHubProps = {
  header: ReactElement;
  sections: MenuSection[];
  onItemPress: (navKey: MenuRoute) => void;
};

/** A tab that leads to other screens: sections of tiles and rows under a header. */
export function MenuHub({ header, sections, onItemPress }: MenuHubProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.screen}>
      {header}
      <ScrollView style={styles.body} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {sections.map(({ titleKey, indicatorColor = colors.secondary, tiles, rows, badgeRows }) => (
          <View key={titleKey} style={styles.section}>
            <SectionHeader title={t(titleKey)} indicatorColor={indicatorColor} />
            {tiles ? (
              <View style={styles.grid}>
                {tiles.map(({ navKey, labelKey, ...tile }) => (
                  <MenuCard key={navKey} {...tile} label={t(labelKey)} onPress={() => onItemPress(navKey)} />
                ))}
              </View>
            ) : null}
            {rows?.map(({ navKey, titleKey: rowTitleKey, subtitleKey, ...row }) => (
              <ListItemCard
                key={navKey}
                {...row}
                title={t(rowTitleKey)}
                subtitle={t(subtitleKey)}
                onPress={() => onItemPress(navKey)}
              />
            ))}
            {badgeRows?.map(({ navKey, titleKey: rowTitleKey, subtitleKey, ...row }) => (
              <ListItemCardWithBadge
                key={navKey}
                {...row}
                title={t(rowTitleKey)}
                subtitle={t(subtitleKey)}
                onPress={() => onItemPress(navKey)}
              />
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
