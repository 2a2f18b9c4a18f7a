import { toCssColor } from '../drawing/css'
import { queueViewEvent } from '../drawing/events'
import type { NativeView, Props, ViewRenderer } from '../drawing/native-view'
import { toLoadableUrl } from '../modules/files'

const fits: Record<string, string> = {
  stretch: '100% 100%',
  fill: '100% 100%',
  contain: 'contain',
  cover: 'cover',
  center: 'auto',
  none: 'auto',
  'scale-down': 'contain',
}

const addressOf = ({ source, src }: Props) => {
  const first = source ?? src
  return toLoadableUrl((Array.isArray(first) ? first[0] : first)?.uri)
}

const load = (family: NativeView, address: string) => {
  const image = new Image()
  image.onload = () => {
    const { naturalWidth: width, naturalHeight: height } = image
    queueViewEvent(family, 'topLoad', { source: { url: address, uri: address, width, height }, cacheType: 'none' })
    queueViewEvent(family, 'topLoadEnd', {})
    queueViewEvent(family, 'topDisplay', {})
  }
  image.onerror = () => queueViewEvent(family, 'topError', { error: 'The picture did not load' })
  image.src = address
}

export const imageView: ViewRenderer = {
  draw: (family, props, before) => {
    const address = addressOf(props)
    if (!address) return ''
    if (address !== addressOf(before)) load(family, address)
    const size = fits[props.contentFit ?? props.resizeMode] ?? 'cover'
    const blur = props.blurRadius ? `filter:blur(${props.blurRadius}px);` : ''
    return props.tintColor == null
      ? `${blur}background-image:url("${address}");background-position:center;background-size:${size};background-repeat:no-repeat`
      : `background-color:${toCssColor(props.tintColor)};-webkit-mask:url("${address}") center / ${size} no-repeat`
  },
}
