/** The document of every web page. The words between at signs are filled in, each once. */
export const BASE_TEMPLATE = `<!doctype html>
<html lang="zh-CN" class="@platform_html_class@">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
    <style>
      html, body { height: 100%; margin: 0; background: #fff; color: #1c1c1e; font: 15px/1.6 system-ui, sans-serif; }
      body { display: flex; flex-direction: column; }
      #app, #app section, #app vykapp-slide-container, #app [is-component] { display: flex; flex: 1 1 auto; flex-direction: column; min-height: 0; width: 100%; }
      view { display: block; }
      [hidden] { display: none !important; }
      iframe { display: block; flex: 1 1 auto; width: 100%; border: 0; }
    </style>
    <script>
      var ZSTORE_STATE = {};
    </script>
    <script>
      @page_bundle_script@
    </script>
    <script>
      @vykapp_debug_script@
    </script>
    <script>
      @bridge_runtime_js@
    </script>
  </head>
  <body>
    <div id="app"></div>
  </body>
</html>
`;
