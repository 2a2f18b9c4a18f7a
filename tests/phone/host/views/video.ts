import { EventEmitter } from 'expo-core'
import { queueViewEvent } from '../drawing/events'
import type { Anything, ViewRenderer } from '../drawing/native-view'
import { toLoadableUrl } from '../modules/files'

const players = new Map<number, VideoPlayer>()
let count = 0

interface Source {
  uri?: string
}

/** Replaces the native video player with a `<video>` element. */
export class VideoPlayer extends EventEmitter<Anything> {
  __expo_shared_object_id__ = ++count
  element = document.createElement('video')
  status = 'loading'
  timeUpdateEventInterval = 0

  constructor(source?: Source) {
    super()
    players.set(this.__expo_shared_object_id__, this)
    const { element } = this
    element.playsInline = true
    const on = (name: string, work: () => void) => element.addEventListener(name, work)
    const say = (name: string, event: object) => this.emit(name, event as never)
    const become = (status: string) => () => {
      const oldStatus = this.status
      this.status = status
      if (status !== oldStatus) say('statusChange', { status, oldStatus })
    }
    for (const name of ['play', 'pause']) on(name, () => say('playingChange', { isPlaying: !element.paused }))
    on('ended', () => say('playToEnd', {}))
    on('loadedmetadata', () => say('sourceLoad', { duration: element.duration }))
    on('timeupdate', () => say('timeUpdate', { currentTime: element.currentTime }))
    on('canplay', become('readyToPlay'))
    on('waiting', become('loading'))
    on('error', become('error'))
    this.replace(source)
  }
  replace(source?: Source) {
    if (source?.uri) this.element.src = toLoadableUrl(source.uri) ?? ''
  }
  async replaceAsync(source?: Source) {
    this.replace(source)
  }
  play() {
    this.element.play().catch(() => {}) // ignores the error if the video is paused or replaced while loading
  }
  pause() {
    this.element.pause()
  }
  release() {
    this.pause()
    players.delete(this.__expo_shared_object_id__)
  }
  /** Pauses all videos that are on the page, as phones do when the user leaves the application. */
  static pauseAll() {
    for (const player of players.values()) if (player.element.isConnected) player.pause()
  }
  get playing() {
    return !this.element.paused
  }
  get duration() {
    return this.element.duration || 0
  }
}

for (const name of ['currentTime', 'loop', 'muted', 'volume', 'playbackRate'] as const) {
  Object.defineProperty(VideoPlayer.prototype, name, {
    get(this: VideoPlayer) {
      return this.element[name]
    },
    set(this: VideoPlayer, value: number | boolean) {
      Object.assign(this.element, { [name]: value })
    },
  })
}

export const videoView: ViewRenderer = {
  draw: (family, { player, contentFit = 'contain', nativeControls = true }) => {
    const element = players.get(player)?.element
    if (!element) return ''
    Object.assign(element.style, { display: 'block', width: '100%', height: '100%', objectFit: contentFit })
    element.controls = nativeControls
    if (element.parentElement === family.element) return ''
    family.element.replaceChildren(element)
    const tell = () => queueViewEvent(family, 'topFirstFrameRender', {})
    if (element.readyState >= 2) tell()
    else element.addEventListener('loadeddata', tell, { once: true })
    return ''
  },
  drawInside: () => {},
}
