import { Rooms } from '@/engine/looks'
import { startSimulated3dEngine } from '@/unity/view/browser/engine'
import { getSceneItemStyle, isItemBehindTotem } from '@/unity/view/browser/item-places'
import { getSceneItemPicture, getTotemPicture } from '@/unity/view/browser/pictures'
import { type Scene, scene$ } from '@/unity/view/browser/scene'

const pictureOf = (address = '', place: object, name = '') => {
  const picture = new Image()
  picture.src = address
  picture.dataset.testid = name
  Object.assign(picture.style, { position: 'absolute', objectFit: 'contain', objectPosition: 'bottom' }, place)
  return picture
}

const wholeView = { inset: 0, width: '100%', height: '100%', objectFit: 'cover' }
const onGround = { bottom: 0, width: '100%', height: '88%' }

/** The pictures of the scene, from the back to the front. */
const picturesOf = ({ character, things, mood, reaction, gesture }: Scene) => {
  const standing = [...things.values()]
  const drawn = (isWanted: (one: (typeof standing)[number]) => boolean) =>
    standing
      .filter(isWanted)
      .map((one) => pictureOf(getSceneItemPicture(one.thing), one.thing in Rooms ? wholeView : getSceneItemStyle(one)))
  const totem = character && pictureOf(getTotemPicture(character), onGround, `totem ${reaction ?? gesture ?? mood}`)
  return [
    ...drawn(({ thing }) => thing in Rooms),
    ...drawn(({ thing }) => !(thing in Rooms) && isItemBehindTotem(thing)),
    ...(totem ? [totem] : []),
    ...drawn(({ thing }) => !(thing in Rooms) && !isItemBehindTotem(thing)),
  ]
}

/** Shows the same pictures as the browser's simulated 3D engine, but without animations. */
export const show3dScene = (element: HTMLElement) => {
  startSimulated3dEngine()
  scene$.subscribe((scene) => element.replaceChildren(...picturesOf(scene)))
}
