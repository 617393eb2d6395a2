import { ok, type SchoolFrame } from './frame';
import { SCHOOL } from './people';

/** What the school says of itself; some texts are still to be translated. */
const SCHOOL_INFO = {
  school_id: SCHOOL.id,
  school_name: SCHOOL.name,
  school_name_mm: 'ပိတောက်ဥယျာဉ်ကျောင်း',
  logo_url: SCHOOL.logo,
  motto: 'Grow slowly, bloom every year',
  motto_mm: 'ဖြည်းဖြည်းကြီးထွား၊ နှစ်စဉ်ဖူးပွင့်',
  contact: {
    phone: '09 200 000 001',
    email: 'office@sample.school',
    website: 'https://sample.school',
    address: '14 Padauk Lane, Garden Quarter',
    address_mm: 'အမှတ် ၁၄၊ ပိတောက်လမ်းသွယ်၊ ဥယျာဉ်ရပ်ကွက်',
    office_hours: 'Monday to Friday, 8:00 to 16:00',
    office_hours_mm: 'တနင်္လာမှ သောကြာ၊ နံနက် ၈ နာရီမှ ညနေ ၄ နာရီ',
  },
  about: {
    description: 'A day school for children from five to sixteen, in an old garden with three padauk trees.',
    description_mm: 'ပိတောက်ပင်သုံးပင်ရှိသော ဥယျာဉ်ဟောင်းတစ်ခုအတွင်းမှ အသက် ၅ နှစ်မှ ၁၆ နှစ်အထိ ကလေးများအတွက် ကျောင်းဖြစ်ပါသည်။',
    vision: 'Children who ask why, and go on to find out.',
    vision_mm: '',
    mission: 'Small classes, long breaks and a book for every day of the year.',
    mission_mm: '',
    values: ['Curiosity', 'Patience', 'Care for each other and for the garden'],
    values_mm: [],
  },
  social_media: {
    facebook: 'https://social.sample.school/padauk-garden',
    twitter: '',
    instagram: '',
    youtube: 'https://videos.sample.school/padauk-garden',
  },
};

const FOR_THE_OFFICE = {
  facilities: [
    { id: 1, icon: '📚', name: 'Library', name_mm: 'စာကြည့်တိုက်', description: 'Open until 17:00', description_mm: '' },
    { id: 2, icon: '🔬', name: 'Laboratory', name_mm: '', description: 'For grades 7 and up', description_mm: '' },
    { id: 3, icon: '⚽', name: 'Playing field', name_mm: 'ကစားကွင်း', description: '', description_mm: '' },
    { id: 4, icon: '', name: 'Assembly hall', name_mm: 'ခန်းမ', description: 'Seats for 300', description_mm: '' },
  ],
  accreditations: [
    { name: 'Basic education licence', name_mm: 'အခြေခံပညာ လိုင်စင်', year: 2009 },
    { name: 'Safe school award', name_mm: '', year: '2025' },
  ],
};

/** One record of the school, of which the office sees more. */
export function addSchoolInfo({ api }: SchoolFrame) {
  api.get('/guardian/school-info', (c) => ok(c, SCHOOL_INFO));
  api.get('/staff/school/info', (c) => ok(c, { ...SCHOOL_INFO, ...FOR_THE_OFFICE }));
  api.get('/admin/school/info', (c) => ok(c, { ...SCHOOL_INFO, ...FOR_THE_OFFICE }));
}
