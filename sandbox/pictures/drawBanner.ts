interface Banner {
  readonly ground: string;
  readonly circle: string;
  readonly ink: string;
  readonly lines: readonly [string, string];
  readonly note: string;
  /** Shown in the circle. */
  readonly sign: string;
}

const red = '#b93028';

const banners: readonly Banner[] = [
  {
    ground: '#f1e6d2',
    circle: '#e6d0a4',
    ink: '#4a1c18',
    lines: ['理性投注', '量力而行'],
    note: '未满18周岁请勿参与',
    sign: `<path d="M-80 20a92 92 0 1 1 160 0z" fill="${red}"/>
<path d="M-104 42q26-16 52 0t52 0 52 0 52 0M-156 84q26-16 52 0t52 0 52 0 52 0 52 0 52 0M-104 126q26-16 52 0t52 0 52 0 52 0" stroke="#fff"/>`,
  },
  {
    ground: '#dde7ee',
    circle: '#bfd2e0',
    ink: '#1f3a52',
    lines: ['新手指引', '三步上手'],
    note: '选号、投注、看开奖',
    sign: `<circle cx="-88" cy="52" r="58" fill="#2b5f9e"/><circle cy="-52" r="58" fill="${red}"/><circle cx="88" cy="52" r="58" fill="#fff"/>`,
  },
  {
    ground: '#e1ebdf',
    circle: '#c3d8c1',
    ink: '#1f4429',
    lines: ['每日签到', '天天见面'],
    note: '每天一次，领取体验礼金',
    sign: `<rect x="-96" y="-78" width="192" height="176" rx="24" fill="#fff"/>
<path d="M-48-104v48M48-104v48" stroke="#2f7a45"/><path d="m-44 16 32 32 58-66" stroke="${red}"/>`,
  },
  {
    ground: '#f3e2dd',
    circle: '#e6c5bd',
    ink: '#54231d',
    lines: ['好友同乐', '一起看开奖'],
    note: '邀请好友，边聊边玩',
    sign: `<path d="M-122-92H34q24 0 24 24V8q0 24-24 24h-104l-40 34V32h-12q-24 0-24-24v-76q0-24 24-24z" fill="${red}"/>
<path d="M12 0h110q24 0 24 24v58q0 24-24 24h-6v30l-36-30H12q-24 0-24-24V24Q-12 0 12 0z" fill="#fff"/>`,
  },
];

export const bannerCount = banners.length;

/** Draws a banner, three times as wide as high: a sign with two lines of text and a note. */
export const drawBanner = (index: number) => {
  const banner = banners[index];
  if (!banner) return undefined;
  const { ground, circle, ink, lines, note, sign } = banner;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1080 360" font-family="system-ui,sans-serif" fill="${ink}">
<path d="M0 0h1080v360H0z" fill="${ground}"/>
<circle cx="838" cy="172" r="222" fill="${circle}"/>
<g transform="translate(838 172)" fill="none" stroke-width="10" stroke-linecap="round" stroke-linejoin="round">${sign}</g>
<g font-size="67" font-weight="600"><text x="54" y="124">${lines[0]}</text><text x="54" y="207">${lines[1]}</text></g>
<text x="54" y="273" font-size="36">${note}</text>
</svg>`;
};
