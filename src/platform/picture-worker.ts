interface PictureRequest {
  uri: string
  headers: Record<string, string>
  /** How high it is shown, in points: it is kept no larger. */
  height: number
}

// A text, because a worker has none of the bundle's helpers.
const WORK = `
const canvases = new Map()
const requests = new Map()
const load = async ({ uri, headers, height }, signal) => {
  const answer = await fetch(uri, { headers, signal })
  if (!answer.ok) throw answer.status
  return createImageBitmap(await answer.blob(), { resizeHeight: height, resizeQuality: 'medium' })
}
const draw = async ({ id, request }) => {
  const stop = new AbortController()
  requests.set(id, stop)
  try {
    const picture = await load(request, stop.signal)
    if (stop.signal.aborted) return picture.close()
    const canvas = canvases.get(id)
    canvas.width = picture.width
    canvas.height = picture.height
    canvas.getContext('bitmaprenderer').transferFromImageBitmap(picture)
    postMessage({ id, isDrawn: true })
  } catch {
    if (!stop.signal.aborted) postMessage({ id, isDrawn: false })
  }
}
const clear = ({ id }) => {
  requests.get(id).abort()
  canvases.get(id).width = 1
}
onmessage = ({ data }) => {
  if (data.canvas) canvases.set(data.id, data.canvas)
  else if (data.request) draw(data)
  else clear(data)
}`

interface Canvas {
  id: number
  view: HTMLCanvasElement
  onEnd?: (isDrawn: boolean) => void
}

const canvases: Canvas[] = []
/** Making one costs more than a frame on a slow phone. */
const unused: Canvas[] = []
let worker: Worker | undefined

const start = () => {
  const started = new Worker(URL.createObjectURL(new Blob([WORK], { type: 'text/javascript' })))
  started.onmessage = ({ data: { id, isDrawn } }) => canvases[id]?.onEnd?.(isDrawn)
  return started
}

const createCanvas = (thread: Worker) => {
  const created: Canvas = { id: canvases.length, view: document.createElement('canvas') }
  Object.assign(created.view.style, { height: '100%', objectFit: 'cover', width: '100%' })
  canvases.push(created)
  const canvas = created.view.transferControlToOffscreen()
  thread.postMessage({ id: created.id, canvas }, [canvas])
  return created
}

/**
 * Loads, shrinks and draws a picture beside the main thread, until the function that it gives is called. A browser's own
 * view keeps every large photo until there are 500 MB, then stands still for a second.
 */
export const drawPicture = (frame: HTMLElement, request: PictureRequest, onEnd: (isDrawn: boolean) => void) => {
  worker ??= start()
  const thread = worker
  const canvas = unused.pop() ?? createCanvas(thread)
  const { id, view } = canvas
  view.style.opacity = '0' // it may still hold its last picture
  canvas.onEnd = (isDrawn) => {
    if (isDrawn) view.style.opacity = '1'
    onEnd(isDrawn)
  }
  frame.append(view)
  thread.postMessage({ id, request: { ...request, height: Math.round(request.height * devicePixelRatio) } })

  return () => {
    canvas.onEnd = undefined
    thread.postMessage({ id })
    view.remove()
    unused.push(canvas)
  }
}
