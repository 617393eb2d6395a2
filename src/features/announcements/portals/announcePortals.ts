import { AdminTabScreenHeader } from '@/components/AdminTabScreenHeader';
import { StaffPortalTabHeader } from '@/components/StaffPortalTabHeader';
import { ExplainedError } from '@/core/http/apiErrors';
import { parseMoment } from '@/dates/moments';
import type { EventRecord } from '../announcementTypes';
import { createPinList, createPollStore } from '../deviceMemory';
import { OFFICE_PHOTO_WORDS, TEACHER_PHOTO_WORDS } from '../sheets/photoWords';
import type { SheetSource } from '../sheets/sheetSource';
import type { ListSource } from '../useAnnouncementList';
import type { CalendarSource } from '../useEventCalendar';
import { adminAnnouncementService, announcementService, staffAnnouncementService } from './announcementServices';
import {
  mapApiAnnouncement,
  mapApiCalendarEvent,
  mapCalendarEventFromApi,
  mapTeacherAnnouncement,
} from './portalRecords';

type Service = typeof staffAnnouncementService;
type MarkingService = Pick<Service, 'markAsRead' | 'markAllAsRead' | 'pinAnnouncement' | 'unpinAnnouncement'>;

export type AnnouncePortal = SheetSource &
  ListSource &
  CalendarSource &
  MarkingService & {
    /** The bar of the role's own tabs. Without it the screen has that of a page, with a button that leads back. */
    TabHeader?: typeof StaffPortalTabHeader;
    /** Marks and pins stay as the user set them, whatever the server says, and only polls that fail are told. */
    isQuiet?: boolean;
  };

const startOf = (event: EventRecord) => parseMoment(event.start_date)?.getTime() ?? 0;

/** No page shows it yet: the tab of the office staff is "corporate". */
const staff: AnnouncePortal = {
  ...staffAnnouncementService,
  updateAttendance: undefined,
  mapAnnouncement: mapApiAnnouncement,
  mapEvent: mapApiCalendarEvent,
  getMonthEvents: async (month) => (await staffAnnouncementService.getCalendarEvents(month)).map(mapApiCalendarEvent),
  pins: createPinList('staff_pinned_announcements'),
  polls: createPollStore('staff_announcement_poll_responses'),
  countsOnServer: true,
  tellsMissingDetails: () => true,
  photoWords: OFFICE_PHOTO_WORDS,
};

/** In what the Announce tabs of teachers, office staff and administrators differ. */
export const ANNOUNCE_PORTALS = {
  teacher: {
    ...announcementService,
    updateAttendance: undefined,
    mapAnnouncement: mapTeacherAnnouncement,
    mapEvent: mapCalendarEventFromApi,
    getMonthEvents: async (month) => (await announcementService.getCalendarEvents(month)).map(mapCalendarEventFromApi),
    async getDayEvents(date) {
      const events = await announcementService.getCalendarEvents({ date });
      return events.sort((one, other) => startOf(one) - startOf(other)).map(mapCalendarEventFromApi);
    },
    pins: createPinList('pinned_announcements'),
    polls: createPollStore('teacher_announcement_poll_responses'),
    trustsStoredPolls: true,
    isQuiet: true,
    photoWords: TEACHER_PHOTO_WORDS,
  },
  staff,
  corporate: {
    ...staff,
    TabHeader: StaffPortalTabHeader,
    pins: createPinList('corporate_pinned_announcements'),
    polls: createPollStore('corporate_announcement_poll_responses'),
  },
  admin: {
    ...adminAnnouncementService,
    TabHeader: AdminTabScreenHeader,
    mapAnnouncement: mapApiAnnouncement,
    mapEvent: mapApiCalendarEvent,
    getMonthEvents: async (month) => (await adminAnnouncementService.getCalendarEvents(month)).map(mapApiCalendarEvent),
    countsOnServer: true,
    tellsMissingDetails: (error) => !(error instanceof ExplainedError),
    photoWords: OFFICE_PHOTO_WORDS,
  },
} satisfies Record<string, AnnouncePortal>;
