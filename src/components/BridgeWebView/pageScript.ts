/**
 * Adds the object `APP` to a web page, so that the page can call the app. The pages use the names in this
 * script, so keep even the misspelt `onHybirdLoad`. The script is a string because a bundle for phones
 * doesn't contain the source of functions.
 */
export const pageScript = `(function () {
  var app = window.APP = {
    __GLOBAL_FUNC_INDEX__: 0,
    invokeClientMethod: function (type, params, callback) {
      var message = { type: type, params: params };
      if (typeof callback === 'function') {
        message.callback = '__CALLBACK__' + app.__GLOBAL_FUNC_INDEX__++;
        app[message.callback] = callback;
      }
      // In the web build, the page is in a frame.
      (window.ReactNativeWebView || window.parent).postMessage(JSON.stringify(message));
    },
    invokeWebMethod: function (name, args) {
      if (typeof name !== 'string' || typeof app[name] !== 'function') return;
      setTimeout(function () { app[name](args); }, 0);
    }
  };
  window.webviewCallback = function (message) {
    app.invokeWebMethod(message.callback, message.args);
  };
  setTimeout(function () { window.dispatchEvent(new Event('onHybirdLoad')); }, 100);
})();
true;`
