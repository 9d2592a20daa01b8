import { median } from './median.mjs';
import { openForMember, tap, timeOpening } from './slowPhone.mjs';

/** The pages to open, in order: the button to tap, and texts in the title and the content of its page. */
const openings = [
  { button: /优惠活动/, title: '最新活动', content: '活动时间' },
  { fromHome: true, button: /岚辉三分彩/, title: '岚辉三分彩', content: '全大小单双清' },
  { fromHome: true, button: /^我的$/, title: '用户中心', content: '追号记录' },
  { button: /更多设置/, title: '更多设置', content: '登录记录' },
  { button: /版本信息/, title: '关于我们', content: '当前版本' },
];

/** Measures how long pages take from the tap to their title and to their content, the first time and again. */
export const measurePages = async ({ browser, client, runs }) => {
  const results = openings.map(() => ({ first: [], again: [] }));
  for (let run = 0; run < runs; run += 1) {
    const page = await openForMember(browser, client, 'linxia');
    for (const time of ['first', 'again']) {
      for (const [index, { fromHome, button, title, content }] of openings.entries()) {
        if (fromHome) await page.goBack();
        await page.waitForTimeout(800);
        const times = await timeOpening(page, button, ['h1', title], ['main *', content]);
        results[index][time].push(times);
      }
      for (const name of ['返回', '返回', '首页']) {
        await page.waitForTimeout(800);
        await tap(page, name);
      }
    }
    await page.context().close();
  }
  for (const [index, { title }] of openings.entries()) {
    const write = (times) =>
      [0, 1].map((part) => median(times.map((time) => time[part]))).join(' / ');
    const { first, again } = results[index];
    console.log(`${title}: title / content after ${write(first)} ms, again ${write(again)} ms`);
  }
};
