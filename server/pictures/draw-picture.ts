import type { EmojiPicture, EmojiPictureStyle } from '../catalogues/emoji-pictures'
import { loadEmojiPicture } from './assets'

/** Draws a square picture. `size` is its width in pixels. */
export const drawPicture = async (
  picture: EmojiPicture,
  size: number,
  format: 'png' | 'webp' = 'png',
): Promise<Buffer> => {
  const { default: sharp } = await import('sharp')
  const emoji = await sharp(await loadEmojiPicture(picture.emoji))
    .png()
    .toBuffer()
  const { ground, emojiSize, middle = 50, isCutOut } = looks[picture.look]
  const [light, deep] = picture.colors
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 100 100">
    <defs>
      <linearGradient id="ground" x1="0.2" y1="0" x2="0.8" y2="1">
        <stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/>
      </linearGradient>
      <linearGradient id="rim" gradientUnits="userSpaceOnUse" x1="80" y1="100" x2="20" y2="0">
        <stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/>
      </linearGradient>
      <filter id="shadow" x="-20%" y="-20%" width="140%" height="150%">
        <feDropShadow dx="0" dy="2" stdDeviation="2" flood-color="#4a2a4f" flood-opacity="0.28"/>
      </filter>
      <filter id="paper" x="-20%" y="-20%" width="140%" height="140%">
        <feGaussianBlur in="SourceAlpha" stdDeviation="1.9" result="soft"/>
        <feComponentTransfer in="soft" result="edge"><feFuncA type="linear" slope="14" intercept="-0.4"/></feComponentTransfer>
        <feFlood flood-color="#fff" result="white"/>
        <feComposite in="white" in2="edge" operator="in" result="paper"/>
        <feMerge><feMergeNode in="paper"/><feMergeNode in="SourceGraphic"/></feMerge>
      </filter>
    </defs>
    ${ground}
    <g filter="url(#shadow)">
      <image x="${50 - emojiSize / 2}" y="${middle - emojiSize / 2}" width="${emojiSize}" height="${emojiSize}"
        href="data:image/png;base64,${emoji.toString('base64')}" ${isCutOut ? 'filter="url(#paper)"' : ''}/>
    </g>
  </svg>`
  return sharp(Buffer.from(svg)).toFormat(format).toBuffer()
}

const scallops = (count: number) =>
  Array.from({ length: count }, (_, index) => {
    const angle = (2 * Math.PI * index) / count
    return `<circle cx="${50 + 41 * Math.cos(angle)}" cy="${50 + 41 * Math.sin(angle)}" r="6.5"/>`
  }).join('')

const looks: Record<EmojiPictureStyle, { ground: string; emojiSize: number; middle?: number; isCutOut?: true }> = {
  /** The card of a quiz answer. The application shows text over its lower edge, so the emoji is above the middle. */
  card: {
    emojiSize: 58,
    middle: 42,
    ground: `<rect width="100" height="100" fill="url(#ground)"/>
      <circle cx="50" cy="42" r="38" fill="#fff" opacity="0.28"/>
      <circle cx="50" cy="42" r="52" fill="#fff" opacity="0.14"/>`,
  },
  plain: { emojiSize: 86, ground: '' },
  sticker: { emojiSize: 82, isCutOut: true, ground: '' },
  /** A frame that looks like a video call. Its middle is transparent. */
  frame: {
    emojiSize: 0,
    ground: `<g filter="url(#shadow)">
      <path fill="url(#ground)" fill-rule="evenodd"
        d="M13 2H87Q98 2 98 13V87Q98 98 87 98H13Q2 98 2 87V13Q2 2 13 2ZM15 8Q8 8 8 15V85Q8 92 15 92H85Q92 92 92 85V15Q92 8 85 8Z"/>
      <rect x="73" y="12" width="15" height="20" rx="4" fill="#fff"/>
      <circle cx="80.5" cy="20" r="3.5" fill="#a48bf3"/><path d="M74.5 29Q80.5 21.5 86.5 29Z" fill="#a48bf3"/>
      <circle cx="50" cy="90" r="7" fill="#ff4d5e"/>
      <path d="M46 91.5Q50 87.5 54 91.5" stroke="#fff" stroke-width="2.4" stroke-linecap="round" fill="none"/>
      <circle cx="33" cy="91" r="4.5" fill="#fff"/><circle cx="67" cy="91" r="4.5" fill="#fff"/></g>`,
  },
  medal: {
    emojiSize: 50,
    ground: `<g fill="url(#ground)" filter="url(#shadow)"><circle cx="50" cy="50" r="42"/></g>
      <g fill="url(#rim)">${scallops(20)}</g>
      <circle cx="50" cy="50" r="41" fill="url(#ground)"/>
      <circle cx="50" cy="50" r="34" fill="#fff" opacity="0.55"/>`,
  },
}
