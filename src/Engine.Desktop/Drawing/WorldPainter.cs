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
    private readonly FrameContent _aboveUi = new();

    private readonly Lazy<ShadowMap> _closeShadows = new(static () => new ShadowMap(GraphicsDriver.Settings.CloseShadowPixels));

    private readonly EffectPainter _soft = new();

    private readonly SmoothingPass _smoothing = new();

    private readonly WorldCache? _cache = GraphicsDriver.Settings.CachesStaticParts ? new WorldCache() : null;

    private WorldShadows? _shadows;
    private FrameSettings _shot;
    private bool _isAhead;
    private bool _isEmpty;
    private bool _skipsFrame;
    private double _drawnAt;
    private bool _reusesShadows;

    public bool DrawsOnlyMeshes { get; set; }

    private float Blur => loop.Module<WorldFocus>().Blur;

    private SmoothingPass? Smoothing => !DrawsOnlyMeshes && (_renderSettings.SmoothsPictures || Blur > 0) ? _smoothing : null;

    /// <summary>Created for the first level, so that the title screen appears sooner.</summary>
    private WorldShadows Shadows => _shadows ??= new WorldShadows(_renderSettings.ShadowPixels);

    /// <summary>Whether a frame was drawn ahead and can be shown.</summary>
    public bool HasLast => !DrawsOnlyMeshes && _renderSettings.DrawsAhead
        && (_isEmpty || _smoothing.HasPicture(loop.Module<MainCamera>().View.ScreenSize));

    /// <summary>Creates what only levels need. Must be called when the title screen is visible.</summary>
    public void PrepareLevels() => _ = Shadows;

    /// <summary>Shows the frame that <see cref="Draw"/> has drawn ahead.</summary>
    /// <param name="drawCanvases">Draws the canvases in the world. Only called if there is nothing else in it.</param>
    public void ShowLast(Action drawCanvases)
    {
        if (_isEmpty)
            ShowSky(drawCanvases);
        else
            _smoothing.Show(Blur);
        MeshPainter.EndMeshes();
    }

    /// <summary>Collects what the next frame shows.</summary>
    /// <param name="isAhead">Whether the frame is kept for <see cref="ShowLast"/> instead of being shown at once.</param>
    public void Prepare(bool isAhead)
    {
        var now = loop.Clock.UnscaledTime;
        _skipsFrame = isAhead && Blur == 1 && (!_skipsFrame || now < _drawnAt + BlurredFrameSeconds);
        if (_skipsFrame)
            return;

        _drawnAt = now;
        _isAhead = isAhead;
        _shot = new FrameSettings(loop.Module<MainCamera>().View, loop.Module<Daylight>(), loop.Clock.Time);
        _reusesShadows = isAhead && !_shot.IsClose && _shadows?.TryKeep(_shot.Lit) == true;
        _content.ThrowsShadows = loop.Module<Screen>().ShowsShadows;
        _content.Gather(loop.Module<VisualList>().All, _shot.View, RenderLayers.World, _shot.Light.ToSun, new ReusedShadows
        {
            Static = !_shot.IsClose,
            Moving = _reusesShadows,
            AreShownLater = isAhead,
        }, viewRests: !_shot.IsClose && _cache?.Rests(_shot.View) == true);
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

        var shot = _shot;
        var cache = _cache?.Follow(_content.AtRestHash, _content.AtRest.TriangleCount, shot.Light, shot.Time) == true
            ? _cache
            : null;
        var isCached = cache is { IsCurrent: true };
        meshes.Load(_content, isCached);

        MeshPainter.BeginMeshes();
        if (!_reusesShadows)
            DrawShadows(shot);
        SetViewport(shot.View, isWide: true);
        if (cache is not null && !isCached)
        {
            cache.Begin();
            Clear(shot);
            DrawSolid(shot, _content.AtRest, Shadows.StaticLightMap);
            SetViewport(shot.View, isWide: false);
            DrawSky(shot);
        }

        Rlgl.DisableFramebuffer();
        var smoothing = Smoothing;
        smoothing?.Begin(shot.View.ScreenSize);
        Clear(shot);
        if (cache is null)
        {
            DrawSolid(shot, _content.AtRest, Shadows.LightMap);
        }
        else
        {
            cache.Show(_content, Shadows, shot.Light);
            SetViewport(shot.View, isWide: true);
        }

        DrawSolid(shot, _content, Shadows.LightMap);
        SetViewport(shot.View, isWide: false);
        if (!DrawsOnlyMeshes)
        {
            if (cache is null)
                DrawSky(shot);
            DrawTransparent(shot, drawCanvases);
        }

        if (smoothing is not null)
            SmoothingPass.End();
        if (!_isAhead)
            smoothing?.Show(Blur);
        MeshPainter.EndMeshes();
    }

    /// <summary>
    /// Draws the objects that fly above the UI, over everything else. Leaves them out while the world is out of focus.
    /// </summary>
    public void DrawAboveUi()
    {
        if (Blur > 0)
            return;

        var view = loop.Module<MainCamera>().View;
        _aboveUi.Gather(loop.Module<VisualList>().All, view, RenderLayers.AboveUi.Mask);
        if (_aboveUi.Solid.InstanceCount == 0 && _aboveUi.Soft.QuadCount == 0)
            return;

        var light = loop.Module<Daylight>();
        var time = loop.Clock.Time;
        meshes.Load(_aboveUi);
        MeshPainter.BeginMeshes();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        var smoothing = Smoothing;
        if (smoothing is not null)
        {
            _soft.Draw(_aboveUi.Soft, view, light, time);
            MeshPainter.BeginMeshes();
            smoothing.BeginCutOut(view.ScreenSize);
        }

        meshes.DrawSurfaces(_aboveUi.Solid, view.ViewProjection, light, time, Shadows.Map, SunView.WithoutShadows);
        if (smoothing is null)
            _soft.Draw(_aboveUi.Soft, view, light, time);
        else
            smoothing.DrawOver(AreasAboveUi(view));
        MeshPainter.EndMeshes();
    }

    public void Dispose()
    {
        _shadows?.Dispose();
        if (_closeShadows.IsValueCreated)
            _closeShadows.Value.Dispose();
        _soft.Dispose();
        _smoothing.Dispose();
        _cache?.Dispose();
    }

    /// <summary>PERF: only the screen areas of these objects are copied, as they are few and small.</summary>
    private IEnumerable<Rect> AreasAboveUi(CameraView view)
    {
        foreach (var visual in loop.Module<VisualList>().All)
        {
            if (visual is not MeshRenderer renderer || renderer.Object.Layer != RenderLayers.AboveUi)
                continue;

            var bounds = renderer.Mesh.Bounds;
            var world = renderer.Transform.WorldMatrix;
            var middle = view.WorldToScreen(Vector3.Transform(bounds.Center, world));
            if (middle.Z < view.Near)
                continue;

            var halfSize = new Vector2(Vector3.TransformNormal(bounds.Size / 2, world).Length()
                * view.Projection.M22 * view.ScreenSize.Y / 2 / middle.Z + 2);
            yield return new Rect(new Vector2(middle.X, middle.Y) - halfSize, halfSize * 2);
        }
    }

    private void ShowSky(Action drawCanvases)
    {
        MeshPainter.BeginMeshes();
        SetViewport(_shot.View, isWide: false);
        Clear(_shot);
        if (!DrawsOnlyMeshes)
        {
            backdrop.DrawSky(_shot.View, _shot.Light, _shot.Time, hasWater: false);
            drawCanvases();
        }
    }

    private static void Clear(in FrameSettings shot) => Raylib.ClearBackground(shot.Light.FogColor.ToWindow());

    private void DrawShadows(in FrameSettings shot)
    {
        if (!shot.IsClose)
        {
            Shadows.Draw(_content, shot.Lit, loop.Module<VisualList>().All, meshes, shot.Light, shot.Time, _isAhead);
            return;
        }

        _closeShadows.Value.Begin();
        meshes.DrawShadows(_content.Shadows, shot.CloseSun, shot.Light, shot.Time);
    }

    /// <summary>
    /// Buildings come first, so that ground behind them needn't be shaded. Other cores then draw all this, or copy the
    /// cached image, while this one prepares the characters.
    /// </summary>
    private void DrawSolid(in FrameSettings shot, OpaqueBatches group, uint lightMap)
    {
        var viewProjection = shot.WideView;
        var light = shot.Light;
        var time = shot.Time;
        DrawModels(shot, group.Solid, viewProjection);
        meshes.DrawSmall(group.Small, viewProjection, light, time, Shadows);
        meshes.DrawGround(group.Ground, viewProjection, light, time, Shadows, lightMap);
        meshes.Flush();
        meshes.DrawCovers(group.Covers, viewProjection, light, time, Shadows, lightMap);
        meshes.DrawMoving(group.Moving, viewProjection, light, time, Shadows);
    }

    private void DrawModels(in FrameSettings shot, MeshBatches batches, in Matrix4x4 viewProjection)
    {
        if (shot.IsClose)
            meshes.DrawSurfaces(batches, viewProjection, shot.Light, shot.Time, _closeShadows.Value, shot.CloseSun);
        else
            meshes.DrawModels(batches, viewProjection, shot.Light, shot.Time, Shadows);
    }

    private void DrawSky(in FrameSettings shot) =>
        backdrop.DrawSky(shot.View, shot.Light, shot.Time, hasWater: _content.Water is not null);

    /// <summary>Draws water, outlines, transparent objects and particles.</summary>
    private void DrawTransparent(in FrameSettings shot, Action drawCanvases)
    {
        var view = shot.View;
        var light = shot.Light;
        var time = shot.Time;
        if (_content.Water is { } water && water.IsSeen(view))
            backdrop.DrawWater(view, water, light, time);
        if (loop.Module<Screen>().ShowsOutlines)
            meshes.DrawOutlines(_content, light, time);
        var (map, sunView) = shot.IsClose ? (_closeShadows.Value, shot.CloseSun) : (Shadows.Map, Shadows.Area.Matrix);
        if (_content.Transparent.InstanceCount > 0)
            meshes.DrawSeeThrough(_content, loop.Module<Cutaways>(), light, time, map, sunView);
        if (_content.ShownThrough.InstanceCount > 0)
            meshes.DrawShownThrough(_content, light, time, map, sunView);
        if (loop.Module<Screen>().ShowsOutlines)
            meshes.DrawOutlinesThrough(_content, light, time);

        _soft.Draw(_content.Soft, view, light, time);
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
