using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the scene as the main camera sees it.</summary>
internal sealed class WorldPainter(GameLoop loop, MeshPainter meshes, BackdropPainter backdrop) : IDisposable
{
    /// <summary>
    /// Minimum time between two frames of the world, in seconds, while it is out of focus. The lower frame rate isn't
    /// noticeable, and characters in front of it move more smoothly.
    /// </summary>
    private const double BlurredFrameSeconds = 0.08;

    private readonly RenderSettings _renderSettings = GraphicsDriver.Settings;
    private readonly FrameContent _content = new() { CullsTriangles = GraphicsDriver.Settings.CullsTriangles };
    private readonly AboveUiPainter _aboveUi = new(loop, meshes);

    /// <summary>Shadows in the world. They are created for the first level, so that the title screen appears sooner.</summary>
    private readonly Lazy<WorldShadows> _shadows = new(static () => new WorldShadows(GraphicsDriver.Settings.ShadowPixels));

    private readonly Lazy<ShadowMap> _closeShadows = new(static () => new ShadowMap(GraphicsDriver.Settings.CloseShadowPixels));
    private readonly EffectPainter _effects = new();
    private readonly SmoothingPass _smoothing = new();
    private readonly WorldCache? _cache = GraphicsDriver.Settings.CachesStaticParts ? new WorldCache() : null;

    private FrameSettings _frameSettings;
    private bool _isAhead;
    private bool _isEmpty;
    private bool _skipsFrame;
    private double _lastFrameTime;
    private bool _reusesShadows;

    public bool DrawsOnlyMeshes { get; set; }

    private float Blur => loop.Module<WorldFocus>().Blur;

    private SmoothingPass? Smoothing => !DrawsOnlyMeshes && (_renderSettings.SmoothsPictures || Blur > 0) ? _smoothing : null;

    private WorldShadows Shadows => _shadows.Value;

    /// <summary>Whether a frame was drawn ahead and can be shown.</summary>
    public bool HasLastFrame => !DrawsOnlyMeshes && _renderSettings.DrawsAhead
        && (_isEmpty || _smoothing.HasFrame(loop.Module<MainCamera>().View.ScreenSize));

    /// <summary>Creates what only levels need. Must be called when the title screen is visible.</summary>
    public void PrepareLevels() => _ = Shadows;

    /// <summary>Shows the frame that <see cref="Draw"/> has drawn ahead.</summary>
    /// <param name="drawCanvases">Draws the canvases in the world. Only called if there is nothing else in it.</param>
    public void ShowLastFrame(Action drawCanvases)
    {
        if (_isEmpty)
            ShowSky(drawCanvases);
        else
            _smoothing.Show(Blur);
        MeshPainter.EndMeshes();
    }

    /// <summary>Collects what the next frame shows.</summary>
    /// <param name="isAhead">Whether the frame is kept for <see cref="ShowLastFrame"/> instead of being shown at once.</param>
    public void Prepare(bool isAhead)
    {
        // While the world is out of focus, a frame is skipped if the last one is recent, and always after one was drawn.
        var now = loop.Clock.UnscaledTime;
        var isLastFrameRecent = now < _lastFrameTime + BlurredFrameSeconds;
        var wasLastFrameDrawn = !_skipsFrame;
        _skipsFrame = isAhead && Blur == 1 && (wasLastFrameDrawn || isLastFrameRecent);
        if (_skipsFrame)
            return;

        _lastFrameTime = now;
        _isAhead = isAhead;
        _frameSettings = new FrameSettings(loop.Module<MainCamera>().View, loop.Module<Daylight>(), loop.Clock.Time);
        _reusesShadows = isAhead && !_frameSettings.IsClose && _shadows.IsValueCreated
            && Shadows.TryKeep(_frameSettings.ShadowArea);

        var reusedShadows = new ReusedShadows
        {
            IncludesStatic = !_frameSettings.IsClose,
            IncludesMoving = _reusesShadows,
            AreShownLater = isAhead,
        };
        var isViewAtRest = !_frameSettings.IsClose && _cache?.UpdateView(_frameSettings.View) == true;
        _content.ThrowsShadows = loop.Module<Screen>().ShowsShadows;
        _content.Gather(loop.Module<VisualList>().All, _frameSettings.View, RenderLayers.World, _frameSettings.Light.ToSun,
            reusedShadows, isViewAtRest);
    }

    /// <summary>Draws what <see cref="Prepare"/> has collected.</summary>
    public void Draw(Action drawCanvases)
    {
        if (_skipsFrame)
            return;

        // The world is empty behind the title screen, which needs no shaders and shadow maps for levels.
        _isEmpty = loop.Module<VisualList>().All.Count == 0;
        if (_isEmpty)
        {
            if (!_isAhead)
                ShowSky(drawCanvases);
            MeshPainter.EndMeshes();
            return;
        }

        var settings = _frameSettings;
        var cache = FindUsefulCache(settings);
        var isCached = cache is { IsCurrent: true };
        meshes.Load(_content, isCached);

        MeshPainter.BeginMeshes();
        if (!_reusesShadows)
            DrawShadows(settings);

        SetViewport(settings.View, isWide: true);
        if (cache is not null && !isCached)
            UpdateCachedImage(cache, settings);
        Rlgl.DisableFramebuffer();

        var smoothing = Smoothing;
        smoothing?.Begin(settings.View.ScreenSize);
        Clear(settings);

        // Objects at rest come first: they are drawn, or copied from the cached image.
        if (cache is null)
        {
            DrawSolid(settings, _content.AtRest, Shadows.LightMap);
        }
        else
        {
            cache.Show(_content, Shadows, settings.Light);
            SetViewport(settings.View, isWide: true);
        }

        DrawSolid(settings, _content, Shadows.LightMap);
        SetViewport(settings.View, isWide: false);
        if (!DrawsOnlyMeshes)
        {
            // The cached image already contains the sky.
            if (cache is null)
                DrawSky(settings);
            DrawTransparent(settings, drawCanvases);
        }

        if (smoothing is not null)
            SmoothingPass.End();
        if (!_isAhead)
            smoothing?.Show(Blur);
        MeshPainter.EndMeshes();
    }

    /// <summary>Returns null if the objects at rest change too often or are too simple for caching.</summary>
    private WorldCache? FindUsefulCache(in FrameSettings settings)
    {
        if (_cache is null)
            return null;

        var triangles = _content.AtRest.TriangleCount;
        var isUseful = _cache.UpdateObjects(_content.AtRestHash, triangles, settings.Light, settings.Time);
        return isUseful ? _cache : null;
    }

    private void UpdateCachedImage(WorldCache cache, in FrameSettings settings)
    {
        cache.Begin();
        Clear(settings);
        DrawSolid(settings, _content.AtRest, Shadows.StaticLightMap);
        SetViewport(settings.View, isWide: false);
        DrawSky(settings);
    }

    /// <summary>
    /// Draws the objects that fly above the UI, over everything else. Leaves them out while the world is out of focus.
    /// </summary>
    public void DrawAboveUi()
    {
        if (Blur > 0)
            return;

        _aboveUi.Draw(_effects, Smoothing, _shadows);
    }

    public void Dispose()
    {
        if (_shadows.IsValueCreated)
            Shadows.Dispose();
        if (_closeShadows.IsValueCreated)
            _closeShadows.Value.Dispose();
        _effects.Dispose();
        _smoothing.Dispose();
        _cache?.Dispose();
    }

    private void ShowSky(Action drawCanvases)
    {
        MeshPainter.BeginMeshes();
        SetViewport(_frameSettings.View, isWide: false);
        Clear(_frameSettings);
        if (!DrawsOnlyMeshes)
        {
            backdrop.DrawSky(_frameSettings.View, _frameSettings.Light, _frameSettings.Time, hasWater: false);
            drawCanvases();
        }
    }

    private static void Clear(in FrameSettings settings) => Raylib.ClearBackground(settings.Light.FogColor.ToWindow());

    private void DrawShadows(in FrameSettings settings)
    {
        if (!settings.IsClose)
        {
            var visuals = loop.Module<VisualList>().All;
            Shadows.Draw(_content, settings.ShadowArea, visuals, meshes, settings.Light, settings.Time, _isAhead);
            return;
        }

        _closeShadows.Value.Begin();
        meshes.DrawShadows(_content.Shadows, settings.CloseSunView, settings.Light, settings.Time);
    }

    /// <summary>
    /// Draws opaque objects. Buildings come first, so that ground behind them needn't be shaded. Other cores then draw all
    /// this, or copy the cached image, while this one prepares the characters.
    /// </summary>
    private void DrawSolid(in FrameSettings settings, OpaqueBatches batches, uint lightMap)
    {
        var viewProjection = settings.WideView;
        var light = settings.Light;
        var time = settings.Time;

        DrawModels(settings, batches.Solid, viewProjection);
        meshes.DrawSmall(batches.Small, viewProjection, light, time, Shadows);
        meshes.DrawGround(batches.Ground, viewProjection, light, time, Shadows, lightMap);
        meshes.Flush();
        meshes.DrawCovers(batches.Covers, viewProjection, light, time, Shadows, lightMap);
        meshes.DrawMoving(batches.Moving, viewProjection, light, time, Shadows);
    }

    private void DrawModels(in FrameSettings settings, MeshBatches batches, in Matrix4x4 viewProjection)
    {
        if (settings.IsClose)
        {
            meshes.DrawSurfaces(batches, viewProjection, settings.Light, settings.Time, _closeShadows.Value,
                settings.CloseSunView);
        }
        else
        {
            meshes.DrawModels(batches, viewProjection, settings.Light, settings.Time, Shadows);
        }
    }

    private void DrawSky(in FrameSettings settings) =>
        backdrop.DrawSky(settings.View, settings.Light, settings.Time, hasWater: _content.Water is not null);

    /// <summary>Draws water, outlines, transparent objects and particles.</summary>
    private void DrawTransparent(in FrameSettings settings, Action drawCanvases)
    {
        var view = settings.View;
        var light = settings.Light;
        var time = settings.Time;
        if (_content.Water is { } water && water.IsSeen(view))
            backdrop.DrawWater(view, water, light, time);
        if (loop.Module<Screen>().ShowsOutlines)
            meshes.DrawOutlines(_content, light, time);

        var map = settings.IsClose ? _closeShadows.Value : Shadows.Map;
        var sunView = settings.IsClose ? settings.CloseSunView : Shadows.Area.Matrix;
        if (_content.Transparent.InstanceCount > 0)
            meshes.DrawSeeThrough(_content, loop.Module<Cutaways>(), light, time, map, sunView);
        if (_content.ShownThrough.InstanceCount > 0)
            meshes.DrawShownThrough(_content, light, time, map, sunView);
        if (loop.Module<Screen>().ShowsOutlines)
            meshes.DrawOutlinesThrough(_content, light, time);

        _effects.Draw(_content.Soft, view, light, time);
        drawCanvases();
    }

    /// <param name="isWide">
    /// Enlarges the viewport if <see cref="RenderSettings.EnlargesViewport"/> is set. What is drawn then needs the
    /// <see cref="FrameSettings.WideView"/>.
    /// </param>
    private void SetViewport(in CameraView view, bool isWide)
    {
        var width = (int)view.ScreenSize.X;
        var height = (int)view.ScreenSize.Y;
        if (isWide && _renderSettings.EnlargesViewport)
            Rlgl.Viewport(-width, -height, width * 3, height * 3);
        else
            Rlgl.Viewport(0, 0, width, height);
    }
}
