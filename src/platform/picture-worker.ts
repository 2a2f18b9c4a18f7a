interface PictureRequest {
  uri: string
  headers: Record<string, string>
  /** How high it is shown, in points: it is kept no larger. */
  height: number
}

// A text, because a worker has none of the bundle's helpers.
const WORK = `
const held = new Map()
const drop = (id) => {
  const { stop, canvas } = held.get(id)
  held.delete(id)
  stop.abort()
  canvas.width = canvas.height = 1
}
const load = async ({ uri, headers, height }, signal) => {
  const answer = await fetch(uri, { headers, signal })
  if (!answer.ok) throw answer.status
  return createImageBitmap(await answer.blob(), { resizeHeight: height, resizeQuality: 'medium' })
}
onmessage = async ({ data: { id, canvas, request } }) => {
  if (!canvas) return drop(id)
  const stop = new AbortController()
  held.set(id, { stop, canvas })
  try {
    const picture = await load(request, stop.signal)
    if (stop.signal.aborted) return picture.close()
    canvas.width = picture.width
    canvas.height = picture.height
    canvas.getContext('bitmaprenderer').transferFromImageBitmap(picture)
    postMessage({ id, isDrawn: true })
  } catch {
    postMessage({ id, isDrawn: false })
  }
}`

const waiting = new Map<number, (isDrawn: boolean) => void>()
let worker: Worker | undefined
let lastId = 0

const start = () => {
  const started = new Worker(URL.createObjectURL(new Blob([WORK], { type: 'text/javascript' })))
  started.onmessage = ({ data: { id, isDrawn } }) => waiting.get(id)?.(isDrawn)
  return started
}

/**
 * Loads, shrinks and draws a picture beside the main thread, until the function that it gives is called. A browser's own
 * view keeps every large photo until there are 500 MB, then stands still for a second.
 */
export const drawPicture = (
  view: HTMLCanvasElement,
  { height, ...source }: PictureRequest,
  onEnd: (isDrawn: boolean) => void,
) => {
  worker ??= start()
  const thread = worker
  const id = ++lastId
  const canvas = view.transferControlToOffscreen()
  waiting.set(id, onEnd)
  thread.postMessage({ id, canvas, request: { ...source, height: Math.round(height * devicePixelRatio) } }, [canvas])
  return () => {
    waiting.delete(id)
    thread.postMessage({ id })
  }
}
