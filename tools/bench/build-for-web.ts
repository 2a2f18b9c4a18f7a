import { execFileSync } from 'node:child_process'
import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/** Creates a web build in a temporary folder, and returns the folder. The caller has to delete it. */
export const buildForWeb = (project: string) => {
  const folder = mkdtempSync(join(tmpdir(), 'tovra-bench-'))
  execFileSync('expo', ['export', '-p', 'web', '--output-dir', folder], { cwd: project, stdio: 'ignore' })
  return folder
}
