export type SchoolContact = Record<'address' | 'phone' | 'email' | 'website' | 'office_hours', string>;
export type SchoolAbout = Record<'description' | 'vision' | 'mission', string> & { values: string[] };
export type SchoolFacility = Record<'icon' | 'name' | 'description', string>;
export type SchoolAccreditation = Record<'name' | 'year', string>;
export type SocialPlatform = 'facebook' | 'twitter' | 'instagram' | 'youtube';

/** What a school says of itself. A text that it has not written is ""; a part that is missing has no card. */
export type SchoolInfoRecord = {
  school_name: string;
  motto: string;
  logo_url: string;
  contact?: SchoolContact;
  about?: SchoolAbout;
  facilities: SchoolFacility[];
  accreditations: SchoolAccreditation[];
  social_media: Record<SocialPlatform, string>;
};
