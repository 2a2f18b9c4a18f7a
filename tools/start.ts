import { spawn } from 'node:child_process'

const options = process.argv.slice(2)
const hasPhones = options[0] === 'phones'

/**
 * Makes Metro build a single bundle. Otherwise, Metro would build a new bundle for each screen, and the screen would
 * have to wait.
 */
const inOnePiece = { ...process.env, EXPO_NO_METRO_LAZY: '1' }

/** The processes to start: the stand-in server and Metro. With the option `phones`, the phones for tests start, too. */
const children = [
  spawn('tsx', ['server/main.ts', ...options.slice(hasPhones ? 1 : 0)], { stdio: 'inherit' }),
  spawn('expo', ['start', ...(hasPhones ? [] : ['--web'])], { stdio: 'inherit', env: inOnePiece }),
  ...(hasPhones ? [spawn('tsx', ['tests/phone/serve.ts'], { stdio: 'inherit' })] : []),
]

const stop = (code: number | null) => {
  for (const child of children) child.kill()
  process.exitCode ||= code ?? 0 // keeps the exit code of the process that failed first
}

for (const child of children) child.on('exit', stop)
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => stop(0))
