export enum Documentation {
  Terms = 'Terms',
  Privacy = 'Privacy',
}
