const scene = (objects: string) => `
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 300" fill="none" stroke-linecap="round" stroke-linejoin="round">
  <path d="M36 214C4 150 44 62 128 50c92-13 172 40 164 116-5 48-40 70-82 78-62 12-146 14-174-30Z" fill="#fff" opacity=".18"/>
  <ellipse cx="160" cy="262" rx="112" ry="9" fill="#00666B" opacity=".16"/>
  <circle cx="44" cy="74" r="5" fill="#fff" opacity=".6"/>
  <circle cx="284" cy="92" r="7" fill="#FFD9A8"/>
  <path d="M268 52v14M261 59h14" stroke="#fff" stroke-width="4" opacity=".8"/>
  ${objects}
</svg>`

const learning = scene(`
  <rect x="76" y="70" width="168" height="112" rx="12" fill="#fff"/>
  <rect x="88" y="82" width="144" height="76" rx="6" fill="#D9F6F6"/>
  <circle cx="160" cy="120" r="20" fill="#00CBCB"/>
  <path d="m154 110 16 10-16 10Z" fill="#fff" stroke="#fff" stroke-width="3"/>
  <path d="M90 170h88" stroke="#00CBCB" stroke-width="5"/><path d="M186 170h44" stroke="#D5DEE6" stroke-width="5"/>
  <path d="M160 224c-22-16-52-18-78-12v42c26-6 56-4 78 12 22-16 52-18 78-12v-42c-26-6-56-4-78 12Z" fill="#fff" stroke="#B9E9EA" stroke-width="3"/>
  <path d="M160 224v40M98 224c14-2 28 0 44 8M98 236c14-2 28 0 44 8M222 224c-14-2-28 0-44 8M222 236c-14-2-28 0-44 8" stroke="#9FDCDD" stroke-width="3"/>`)

const planning = scene(`
  <rect x="70" y="74" width="180" height="178" rx="14" fill="#fff"/>
  <path d="M70 112h180V88a14 14 0 0 0-14-14H84a14 14 0 0 0-14 14Z" fill="#FF8E4F"/>
  <path d="M108 62v24M212 62v24" stroke="#fff" stroke-width="8"/>
  <g fill="#E9F1F5"><rect x="86" y="126" width="32" height="30" rx="6"/><rect x="202" y="126" width="32" height="30" rx="6"/><rect x="125" y="164" width="32" height="30" rx="6"/><rect x="86" y="202" width="32" height="30" rx="6"/><rect x="163" y="202" width="32" height="30" rx="6"/></g>
  <g fill="#9BE6E6"><rect x="125" y="126" width="32" height="30" rx="6"/><rect x="163" y="126" width="32" height="30" rx="6"/><rect x="202" y="202" width="32" height="30" rx="6"/></g>
  <g fill="#FFD3BA"><rect x="86" y="164" width="32" height="30" rx="6"/><rect x="202" y="164" width="32" height="30" rx="6"/></g>
  <rect x="163" y="164" width="32" height="30" rx="6" fill="#00CBCB"/><path d="m171 179 6 6 11-13" stroke="#fff" stroke-width="4"/>
  <rect x="125" y="202" width="32" height="30" rx="6" fill="#C9D8F7"/>`)

const meeting = scene(`
  <rect x="62" y="66" width="196" height="116" rx="10" fill="#fff"/>
  <path d="M84 154V132M108 154v-36M132 154v-26M156 154v-50" stroke="#9BE6E6" stroke-width="12"/>
  <path d="M182 96h56M182 114h56M182 132h34" stroke="#D5DEE6" stroke-width="6"/>
  <circle cx="216" cy="152" r="9" fill="#F87C92"/>
  <path d="M160 182v18" stroke="#fff" stroke-width="6"/>
  <g stroke="#fff" stroke-width="3"><circle cx="104" cy="216" r="15" fill="#FFD9C2"/><path d="M78 262c0-18 11-28 26-28s26 10 26 28Z" fill="#41A0FF"/>
  <circle cx="216" cy="216" r="15" fill="#FFD9C2"/><path d="M190 262c0-18 11-28 26-28s26 10 26 28Z" fill="#FF8E4F"/>
  <circle cx="160" cy="208" r="17" fill="#FFD9C2"/><path d="M130 262c0-21 13-33 30-33s30 12 30 33Z" fill="#00A6AB"/></g>`)

const caring = scene(`
  <path d="M82 158 160 88l78 70v90a10 10 0 0 1-10 10H92a10 10 0 0 1-10-10Z" fill="#fff"/>
  <path d="m64 166 96-86 96 86" stroke="#FF8E4F" stroke-width="14"/>
  <path d="M160 232c-34-22-46-38-46-54 0-14 10-23 22-23 10 0 19 6 24 16 5-10 14-16 24-16 12 0 22 9 22 23 0 16-12 32-46 54Z" fill="#F87C92"/>
  <path d="M130 190h16l7-14 12 26 7-12h18" stroke="#fff" stroke-width="5"/>`)

export const welcomePages = [
  { svg: learning, title: '随时学习', text: '课程、题库与考试，碎片时间也能进步' },
  { svg: planning, title: '排班清楚', text: '班次、换班、休假，一眼看明白' },
  { svg: meeting, title: '同行相聚', text: '学术会议与直播，与专家面对面' },
  { svg: caring, title: '上门护理', text: '把专业照护带到患者家中' },
]
