import { whenIdle } from '@/platform/timing/when-idle'

interface PictureRequest {
  uri: string
  headers: Record<string, string>
  priority?: RequestPriority
}

interface Order extends PictureRequest {
  /** The id of the canvas to draw on, and the picture's height in px. Undefined if the picture isn't drawn. */
  canvas?: number
  height?: number
}

// The code of the web worker that loads pictures. It is a string, because a worker can't use the functions of the
// bundle.
const WORK = `
const canvases = new Map()
const ends = new Map()
const load = async ({ uri, headers, priority }, signal) => {
  const answer = await fetch(uri, { headers, signal, priority })
  if (!answer.ok) throw answer.status
  return answer.blob()
}
const draw = async (file, canvas, resizeHeight, signal) => {
  const picture = await createImageBitmap(file, { resizeHeight, resizeQuality: 'medium' })
  if (signal.aborted) return picture.close()
  canvas.width = picture.width
  canvas.height = picture.height
  canvas.getContext('bitmaprenderer').transferFromImageBitmap(picture)
  await new Promise(requestAnimationFrame) // until then the page still shows the canvas's last picture
}
const begin = async (id, order) => {
  const stop = new AbortController()
  const { signal } = stop
  const canvas = canvases.get(order.canvas)
  let address
  ends.set(id, () => {
    stop.abort()
    if (canvas) canvas.width = 1
    if (address) URL.revokeObjectURL(address)
  })
  try {
    const file = await load(order, signal)
    if (canvas) await draw(file, canvas, order.height, signal)
    else if (!signal.aborted) address = URL.createObjectURL(file)
    if (!signal.aborted) postMessage({ id, isThere: true, address })
  } catch {
    if (!signal.aborted) postMessage({ id, isThere: false })
  }
}
const end = (id) => {
  ends.get(id)()
  ends.delete(id)
}
onmessage = ({ data }) => {
  if (data.canvas) canvases.set(data.id, data.canvas)
  else for (const [id, order] of data) order ? begin(id, order) : end(id)
}`

interface Answer {
  id: number
  isThere: boolean
  address?: string
}

const LONGEST_WAIT = 1000

const waiting = new Map<number, (answer: Answer) => void>()
/** Requests that haven't been sent to the worker yet, by id. If the value is undefined, the request is cancelled. */
const orders = new Map<number, Order | undefined>()
let worker: Worker | undefined
let count = 0

const start = () => {
  const started = new Worker(URL.createObjectURL(new Blob([WORK], { type: 'text/javascript' })))
  started.onmessage = ({ data }: MessageEvent<Answer>) => waiting.get(data.id)?.(data)
  return started
}

const send = () => {
  worker ??= start()
  if (orders.size > 0) worker.postMessage([...orders])
  orders.clear()
}

const request = (order: Order, take: (answer: Answer) => void) => {
  const id = count++
  waiting.set(id, take)
  orders.set(id, order)
  return () => {
    waiting.delete(id)
    if (!orders.delete(id)) orders.set(id, undefined)
  }
}

const sendLater = () => {
  if (orders.size === 0) whenIdle(send, LONGEST_WAIT)
}

type TakeAddress = (address: string | undefined) => void

interface SmallPicture {
  views: Set<TakeAddress>
  address?: string | undefined
  end: () => void
}

const smallPictures = new Map<string, SmallPicture>()
const unseen = new Set<string>()

const loadSmall = (picture: PictureRequest) => {
  sendLater()
  const end = request(picture, ({ address }) => {
    loading.address = address
    if (!address) forget(picture.uri) // lets the next view load the picture again
    for (const take of loading.views) take(address)
  })
  const loading: SmallPicture = { views: new Set(), end }
  smallPictures.set(picture.uri, loading)
  return loading
}

const forget = (uri: string) => {
  sendLater()
  smallPictures.get(uri)?.end()
  smallPictures.delete(uri)
}

const letGo = () => {
  for (const uri of unseen) if (smallPictures.get(uri)?.views.size === 0) forget(uri)
  unseen.clear()
}

/**
 * Loads a small picture in the worker. Calls `onEnd` with its local URL, or with undefined if loading fails. Returns a
 * function that releases the picture.
 */
export const loadSmallPicture = (picture: PictureRequest, onEnd: TakeAddress) => {
  const small = smallPictures.get(picture.uri) ?? loadSmall(picture)
  const take: TakeAddress = (address) => onEnd(address)
  small.views.add(take)
  if (small.address) take(small.address)
  return () => {
    small.views.delete(take)
    if (unseen.size === 0) whenIdle(letGo, LONGEST_WAIT)
    unseen.add(picture.uri)
  }
}

/** Loads a picture into the browser's cache, so that it appears at once later. */
export const cachePicture = (picture: PictureRequest) =>
  new Promise<void>((come) => {
    const end = request({ ...picture, priority: 'low' }, () => {
      sendLater()
      end()
      come()
    })
    send()
  })

interface Canvas {
  id: number
  view: HTMLCanvasElement
}

/** Canvases to use again. On a slow phone, creating a new canvas takes longer than a frame. */
const unused = new Set<Canvas>()
let canvases = 0

/** Returns a canvas inside `frame`. An unused canvas in `frame` is the first choice, because it needn't be moved. */
const canvasFor = (frame: HTMLElement) => {
  const free = [...unused]
  const canvas =
    free.find(({ view }) => view.parentElement === frame) ??
    free.find(({ view }) => !view.isConnected) ??
    free[0] ??
    createCanvas()
  unused.delete(canvas)
  if (canvas.view.parentElement !== frame) frame.append(canvas.view)
  return canvas
}

const createCanvas = () => {
  const created: Canvas = { id: canvases++, view: document.createElement('canvas') }
  Object.assign(created.view.style, { height: '100%', objectFit: 'cover', width: '100%' })
  const canvas = created.view.transferControlToOffscreen()
  worker ??= start()
  worker.postMessage({ id: created.id, canvas }, [canvas])
  return created
}

interface LargePicture extends PictureRequest {
  /** The height in points at which the picture is shown. */
  height: number
}

/**
 * Loads a large picture in the worker, and draws it on a canvas in `frame`. Returns a function that releases the
 * picture. Use `loadSmallPicture` for small pictures, because each canvas takes time in every frame.
 */
export const drawLargePicture = (frame: HTMLElement, picture: LargePicture, onEnd: (isDrawn: boolean) => void) => {
  const canvas = canvasFor(frame)
  const { id, view } = canvas
  view.style.opacity = '0' // hides the previous picture on this canvas
  const height = Math.round(picture.height * devicePixelRatio)
  const end = request({ ...picture, height, canvas: id }, ({ isThere }) => {
    if (isThere) view.style.opacity = '1'
    onEnd(isThere)
  })
  queueMicrotask(send)

  return () => {
    end()
    queueMicrotask(send)
    unused.add(canvas)
  }
}
