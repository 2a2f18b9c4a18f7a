import { spawn } from 'node:child_process'

const options = process.argv.slice(2)
const hasPhones = options[0] === 'phones'

/** In one piece: else the bundler makes another bundle for each screen, and the first press of anything waits for it. */
const inOnePiece = { ...process.env, EXPO_NO_METRO_LAZY: '1' }

/** Starts the stand-in back end and the application beside it; when one ends, so does the other. */
const children = [
  spawn('tsx', ['server/main.ts', ...options.slice(hasPhones ? 1 : 0)], { stdio: 'inherit' }),
  spawn('expo', ['start', ...(hasPhones ? [] : ['--web'])], { stdio: 'inherit', env: inOnePiece }),
  ...(hasPhones ? [spawn('tsx', ['tests/phone/serve.ts'], { stdio: 'inherit' })] : []),
]

const stop = (code: number | null) => {
  for (const child of children) child.kill()
  process.exitCode ||= code ?? 0 // the first to end tells why
}

for (const child of children) child.on('exit', stop)
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => stop(0))
