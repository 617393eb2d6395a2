import { comingSoon } from '@/navigation/comingSoon';
import { defineRoutes } from '@/navigation/defineRoutes';
import { PublicHomeScreen } from './browse/PublicHomeScreen';
import { SchoolListScreen } from './browse/SchoolListScreen';
import { CompareScreen } from './compare/CompareScreen';
import type { SchoolSummary } from './directoryTypes';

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
export type CompareStackParams = { CompareMain: undefined };
export type FavoriteStackParams = SchoolDetailParams & { FavoriteMain: undefined };

const schoolDetail = comingSoon('public.schoolDetail.schoolInformation');

/** The first route of each stack is the one that its tab opens. */
export const publicStacks = {
  HomeTab: defineRoutes<HomeStackParams>({
    PublicHome: { getComponent: () => PublicHomeScreen },
    PublicMenu: comingSoon('public.menu.title'),
    SchoolList: { getComponent: () => SchoolListScreen },
    SchoolDetail: schoolDetail,
    Notifications: comingSoon('drawer.notifications'),
    TermsAndConditions: comingSoon('drawer.termsConditions'),
    PrivacyPolicy: comingSoon('drawer.privacyPolicy'),
    About: comingSoon('drawer.about'),
  }),
  MapTab: defineRoutes<MapStackParams>({
    MapMain: comingSoon('public.map.title'),
    SchoolDetail: schoolDetail,
  }),
  CompareTab: defineRoutes<CompareStackParams>({ CompareMain: { getComponent: () => CompareScreen } }),
  FavoriteTab: defineRoutes<FavoriteStackParams>({
    FavoriteMain: comingSoon('public.favorites.title'),
    SchoolDetail: schoolDetail,
  }),
};

export type PublicTab = keyof typeof publicStacks;
