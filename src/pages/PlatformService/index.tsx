/** The deposit for what a home-care nurse carries with her. */
export default function PlatformService() {
  return null
}
