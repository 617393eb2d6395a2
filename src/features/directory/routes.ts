import { defineRoutes } from '@/routing/defineRoutes';
import { PublicHomeScreen } from './browse/PublicHomeScreen';
import { SchoolListScreen } from './browse/SchoolListScreen';
import { CompareScreen } from './compare/CompareScreen';
import type { SchoolSummary } from './directoryTypes';
import { MapScreen } from './map/MapScreen';
import { PublicDocumentScreen } from './menu/PublicDocumentScreen';
import { PublicMenuScreen } from './menu/PublicMenuScreen';
import { PublicNotificationsScreen } from './menu/PublicNotificationsScreen';
import { FavoriteScreen } from './school/FavoriteScreen';
import { SchoolDetailScreen } from './school/SchoolDetailScreen';

/** A school opens inside the tab that the visitor is in. */
export type SchoolDetailParams = { SchoolDetail: { school?: SchoolSummary } | undefined };

export type HomeStackParams = SchoolDetailParams & {
  PublicHome: undefined;
  PublicMenu: undefined;
  /** The name of a region. */
  SchoolList: { city?: string } | undefined;
  Notifications: undefined;
  TermsAndConditions: undefined;
  PrivacyPolicy: undefined;
  About: undefined;
};
export type MapStackParams = SchoolDetailParams & { MapMain: undefined };
type CompareStackParams = { CompareMain: undefined };
export type FavoriteStackParams = SchoolDetailParams & { FavoriteMain: undefined };

const schoolDetail = { getComponent: () => SchoolDetailScreen };

/** The first route of each stack is the one that its tab opens. */
export const publicStacks = {
  HomeTab: defineRoutes<HomeStackParams>({
    PublicHome: { getComponent: () => PublicHomeScreen },
    PublicMenu: { getComponent: () => PublicMenuScreen },
    SchoolList: { getComponent: () => SchoolListScreen },
    SchoolDetail: schoolDetail,
    Notifications: { getComponent: () => PublicNotificationsScreen },
    TermsAndConditions: { getComponent: () => PublicDocumentScreen },
    PrivacyPolicy: { getComponent: () => PublicDocumentScreen },
    About: { getComponent: () => PublicDocumentScreen },
  }),
  MapTab: defineRoutes<MapStackParams>({
    MapMain: { getComponent: () => MapScreen },
    SchoolDetail: schoolDetail,
  }),
  CompareTab: defineRoutes<CompareStackParams>({ CompareMain: { getComponent: () => CompareScreen } }),
  FavoriteTab: defineRoutes<FavoriteStackParams>({
    FavoriteMain: { getComponent: () => FavoriteScreen },
    SchoolDetail: schoolDetail,
  }),
};

export type PublicTab = keyof typeof publicStacks;
