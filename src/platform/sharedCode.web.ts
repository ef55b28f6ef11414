type Load = (path: string) => Promise<void>

/** Fetches the code of a feature when it is first opened. */
const runtime = globalThis as { __loadBundleAsync?: Load }
const load = runtime.__loadBundleAsync
const shared = document.querySelector('script[type="later"]')?.getAttribute('src')

// What several features share comes along with the first of them: the Home tab needs none of it.
if (load && shared) {
  runtime.__loadBundleAsync = async (path) => {
    await Promise.all([load(shared), load(path)])
  }
}
