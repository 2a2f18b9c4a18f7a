import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { interestsConfig } from '../../server/catalogues/people-lists'

interface Text {
  text: string
  box: [left: number, top: number, right: number, bottom: number]
  /** The lowest allowed contrast between the text and its background, such as 4.5. */
  least: number
}

/** Returns the texts that the user can see: neither covered nor cut off. */
const readTexts = () => {
  const isCutOff = (element: Element | null, x: number, y: number): boolean => {
    if (!element) return false
    const { left, top, right, bottom } = element.getBoundingClientRect()
    const isOutside = x < left || x > right || y < top || y > bottom
    return (isOutside && getComputedStyle(element).overflow !== 'visible') || isCutOff(element.parentElement, x, y)
  }
  const tabBar = document.elementFromPoint(innerWidth / 5, innerHeight - 80)?.closest('[aria-selected]')
  // Ignores texts directly above the tab bar, where lists fade out.
  const end = tabBar ? tabBar.getBoundingClientRect().top - 60 : innerHeight
  const texts: Text[] = []
  const nodes = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  while (nodes.nextNode()) {
    const element = nodes.currentNode.parentElement
    const range = document.createRange()
    range.selectNodeContents(nodes.currentNode)
    const { left, top, right, bottom } = range.getBoundingClientRect()
    const [x, y] = [(left + right) / 2, (top + bottom) / 2]
    const isClock = element?.id === 'clock'
    const isCovered = !isClock && !document.elementFromPoint(x, y)?.contains(element)
    if (!element || isCovered || isCutOff(element, x, y) || bottom > end) continue
    if (element.closest('[aria-hidden=true]') || !element.checkVisibility({ opacityProperty: true })) continue
    const size = Number.parseFloat(getComputedStyle(element).fontSize)
    const isOff = !!element.closest('[aria-disabled=true]')
    // The phone's clock needs less contrast than other texts, because it may be on a photo.
    const least = isClock ? 1.8 : isOff || size > 36 ? 2 : size >= 18 ? 3 : 4.5
    texts.push({ text: element.textContent ?? '', box: [left, top, right, bottom], least })
  }
  return texts
}

const thick = '* { -webkit-text-stroke: 1px }' // makes letters thick, so that their middle has the full colour
const gone = '* { color: transparent !important } [style*="clip: text"] { background-image: none !important }'

const drawnWith = async (page: Page, content: string) => {
  const sheet = await page.addStyleTag({ content })
  const picture = await page.screenshot()
  await sheet.evaluate((element) => (element as Element).remove())
  return sharp(picture).removeAlpha().raw().toBuffer({ resolveWithObject: true })
}

const lightOf = (colour: Uint8Array) => {
  const [red = 0, green = 0, blue = 0] = [...colour].map((value) => {
    const part = value / 255
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05
}

/**
 * Returns the texts whose contrast is too low. Compares screenshots with and without texts, so any background works.
 */
export const findLowContrastTexts = async (page: Page) => {
  const { interests } = interestsConfig // interests are excluded, because each has its own colour
  const texts = (await page.evaluate(readTexts)).filter(({ text }) => !interests.includes(text as never))
  const { data: drawn, info } = await drawnWith(page, thick)
  const { data: ground } = await drawnWith(page, gone)

  return texts.flatMap(({ text, box, least }) => {
    const [left, top, right, bottom] = box.map(Math.round) as Text['box']
    const contrasts: number[] = []
    for (let y = Math.max(top, 0); y < Math.min(bottom, info.height); y++) {
      for (let x = Math.max(left, 0); x < Math.min(right, info.width); x++) {
        const at = (y * info.width + x) * 3
        const [letter, behind] = [drawn, ground].map((picture) => lightOf(picture.subarray(at, at + 3)))
        if (letter && behind && letter !== behind) contrasts.push(Math.max(letter / behind, behind / letter))
      }
    }
    // Ignores small differences. They come from blurred texts in the background, which one of the screenshots doesn't
    // have.
    const noise = 1 + (Math.max(...contrasts) - 1) / 4
    const letters = contrasts.filter((one) => one >= noise).sort((a, b) => b - a)
    // Takes the contrast in the middle of the letters, because their edges always have less.
    const contrast = letters[Math.floor(letters.length / 4)] ?? 1
    const rounded = contrast.toFixed(1)
    return Number(rounded) < least ? [`"${text}" has ${rounded} to 1, not ${least}`] : []
  })
}
