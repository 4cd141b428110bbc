using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the scene as the main camera sees it.</summary>
internal sealed class WorldPainter(GameLoop loop, MeshPainter meshes, BackdropPainter backdrop) : IDisposable
{
    /// <summary>
    /// Seconds from one picture of a world out of focus to the next: nobody misses more of them, and whoever stands before it
    /// moves the more smoothly.
    /// </summary>
    private const double BlurredStep = 0.08;

    private readonly DrawingHabits _habits = GraphicsDriver.Habits;
    private readonly FrameContent _content = new() { ChoosesFaces = GraphicsDriver.Habits.ChoosesFaces };
    private readonly FrameContent _aboveUi = new();

    /// <summary>For cameras so close that the pixels of the other map would show.</summary>
    private readonly Lazy<ShadowMap> _closeShadows = new(static () => new ShadowMap(GraphicsDriver.Habits.CloseShadowPixels));

    private readonly SoftPainter _soft = new();

    private readonly SmoothingPass _smoothing = new();

    private readonly KeptWorld? _kept = GraphicsDriver.Habits.KeepsPictures ? new KeptWorld() : null;

    private WorldShadows? _shadows;
    private Shot _shot;
    private bool _isAhead;
    private bool _isBare;
    private bool _rests;
    private double _drawnAt;
    private bool _keepsShadows;

    public bool DrawsOnlyMeshes { get; set; }

    private float Blur => loop.Module<WorldFocus>().Blur;

    private SmoothingPass? Smoothing => !DrawsOnlyMeshes && (_habits.SmoothsPictures || Blur > 0) ? _smoothing : null;

    /// <summary>Made for the first level: the title comes sooner without them.</summary>
    private WorldShadows Shadows => _shadows ??= new WorldShadows(_habits.ShadowPixels);

    /// <summary>Whether a picture was drawn ahead and can be shown.</summary>
    public bool HasLast => !DrawsOnlyMeshes && _habits.DrawsAhead
        && (_isBare || _smoothing.HasPicture(loop.Module<MainCamera>().View.ScreenSize));

    /// <summary>The title is on the screen: now there is time for what only levels need.</summary>
    public void PrepareLevels() => _ = Shadows;

    /// <summary>Shows what <see cref="Draw"/> has drawn ahead.</summary>
    /// <param name="drawLast">What else stands in a world that is bare.</param>
    public void ShowLast(Action drawLast)
    {
        if (_isBare)
            ShowSky(drawLast);
        else
            _smoothing.Show(Blur);
        MeshPainter.EndMeshes();
    }

    /// <summary>Gathers what the next picture shows.</summary>
    /// <param name="isAhead">It will be kept for <see cref="ShowLast"/> instead of being shown.</param>
    public void Prepare(bool isAhead)
    {
        var now = loop.Clock.UnscaledTime;
        _rests = isAhead && Blur == 1 && (!_rests || now < _drawnAt + BlurredStep);
        if (_rests)
            return;
        _drawnAt = now;
        _isAhead = isAhead;
        _shot = new Shot(loop.Module<MainCamera>().View, loop.Module<Daylight>(), loop.Clock.Time);
        _keepsShadows = isAhead && !_shot.IsClose && _shadows?.TryKeep(_shot.Lit) == true;
        _content.ThrowsShadows = loop.Module<Screen>().ShowsShadows;
        _content.Gather(loop.Module<VisualList>().All, _shot.View, RenderLayers.World, _shot.Light.ToSun, new KnownShadows
        {
            Standing = !_shot.IsClose,
            Moving = _keepsShadows,
            AreShownLater = isAhead,
        }, viewRests: !_shot.IsClose && _kept?.Rests(_shot.View) == true);
    }

    /// <summary>Draws what <see cref="Prepare"/> has gathered.</summary>
    /// <param name="drawLast">What else stands in the world: the canvases in it.</param>
    public void Draw(Action drawLast)
    {
        if (_rests)
            return;
        // Behind the title: shaders and pictures that only a level needs can wait.
        _isBare = loop.Module<VisualList>().All.Count == 0;
        if (_isBare)
        {
            if (!_isAhead)
                ShowSky(drawLast);
            MeshPainter.EndMeshes();
            return;
        }

        var shot = _shot;
        var kept = _kept?.Follow(_content.RestMark, _content.AtRest.TriangleCount, shot.Light, shot.Time) == true ? _kept : null;
        var keepsPicture = kept is { IsCurrent: true };
        meshes.Load(_content, keepsPicture);

        MeshPainter.BeginMeshes();
        if (!_keepsShadows)
            DrawShadows(shot);
        SetViewport(shot.View, isWide: true);
        if (kept is not null && !keepsPicture)
        {
            kept.Begin();
            Clear(shot);
            DrawSolid(shot, _content.AtRest, Shadows.StandingSheet);
            SetViewport(shot.View, isWide: false);
            DrawSky(shot);
        }

        Rlgl.DisableFramebuffer();
        var smoothing = Smoothing;
        smoothing?.Begin(shot.View.ScreenSize);
        Clear(shot);
        if (kept is null)
        {
            DrawSolid(shot, _content.AtRest, Shadows.Sheet);
        }
        else
        {
            kept.Show(_content, Shadows, shot.Light);
            SetViewport(shot.View, isWide: true);
        }

        DrawSolid(shot, _content, Shadows.Sheet);
        SetViewport(shot.View, isWide: false);
        if (!DrawsOnlyMeshes)
        {
            if (kept is null)
                DrawSky(shot);
            DrawRest(shot, drawLast);
        }

        if (smoothing is not null)
            SmoothingPass.End();
        if (!_isAhead)
            smoothing?.Show(Blur);
        MeshPainter.EndMeshes();
    }

    /// <summary>Draws what flies above the UI, unless the world is out of focus. It hides only itself.</summary>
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
            smoothing.Lay(PlacesAboveUi(view));
        MeshPainter.EndMeshes();
    }

    public void Dispose()
    {
        _shadows?.Dispose();
        if (_closeShadows.IsValueCreated)
            _closeShadows.Value.Dispose();
        _soft.Dispose();
        _smoothing.Dispose();
        _kept?.Dispose();
    }

    /// <summary>PERF: few things fly, and each is small.</summary>
    private IEnumerable<Rect> PlacesAboveUi(CameraView view)
    {
        foreach (var visual in loop.Module<VisualList>().All)
        {
            if (visual is not MeshRenderer thing || thing.Object.Layer != RenderLayers.AboveUi)
                continue;
            var (bounds, world) = (thing.Mesh.Bounds, thing.Transform.WorldMatrix);
            var middle = view.WorldToScreen(Vector3.Transform(bounds.Center, world));
            if (middle.Z < view.Near)
                continue;
            var reach = new Vector2(Vector3.TransformNormal(bounds.Size / 2, world).Length()
                * view.Projection.M22 * view.ScreenSize.Y / 2 / middle.Z + 2);
            yield return new Rect(new Vector2(middle.X, middle.Y) - reach, reach * 2);
        }
    }

    private void ShowSky(Action drawLast)
    {
        MeshPainter.BeginMeshes();
        SetViewport(_shot.View, isWide: false);
        Clear(_shot);
        if (!DrawsOnlyMeshes)
        {
            backdrop.DrawSky(_shot.View, _shot.Light, _shot.Time, hasWater: false);
            drawLast();
        }
    }

    private static void Clear(in Shot shot) => Raylib.ClearBackground(shot.Light.FogColor.ToWindow());

    private void DrawShadows(in Shot shot)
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
    /// Houses come first: the ground below them needn't be worked out. The other cores then fill all that, or copy the kept
    /// picture, while this one prepares the people.
    /// </summary>
    private void DrawSolid(in Shot shot, LitMeshes things, uint sheet)
    {
        var (seen, light, time) = (shot.WideView, shot.Light, shot.Time);
        DrawModels(shot, things.Solid, seen);
        meshes.DrawSmall(things.Small, seen, light, time, Shadows);
        meshes.DrawGround(things.Ground, seen, light, time, Shadows, sheet);
        meshes.Flush();
        meshes.DrawCovers(things.Covers, seen, light, time, Shadows, sheet);
        meshes.DrawMoving(things.Moving, seen, light, time, Shadows);
    }

    private void DrawModels(in Shot shot, MeshBatches batches, in Matrix4x4 viewProjection)
    {
        if (shot.IsClose)
            meshes.DrawSurfaces(batches, viewProjection, shot.Light, shot.Time, _closeShadows.Value, shot.CloseSun);
        else
            meshes.DrawModels(batches, viewProjection, shot.Light, shot.Time, Shadows);
    }

    private void DrawSky(in Shot shot) =>
        backdrop.DrawSky(shot.View, shot.Light, shot.Time, hasWater: _content.Water is not null);

    /// <summary>Water, and what one sees through.</summary>
    private void DrawRest(in Shot shot, Action drawLast)
    {
        var (view, light, time) = (shot.View, shot.Light, shot.Time);
        if (_content.Water is { } water && water.IsSeen(view))
            backdrop.DrawWater(view, water, light, time);
        if (loop.Module<Screen>().ShowsOutlines)
            meshes.DrawOutlines(_content, light, time);
        var (map, sunView) = shot.IsClose ? (_closeShadows.Value, shot.CloseSun) : (Shadows.Map, Shadows.Area.Matrix);
        if (_content.SeeThrough.InstanceCount > 0)
            meshes.DrawSeeThrough(_content, loop.Module<CutOpenings>(), light, time, map, sunView);
        if (loop.Module<Screen>().ShowsOutlines)
            meshes.DrawOutlinesThrough(_content, light, time);
        if (_content.ShownThrough.InstanceCount > 0)
            meshes.DrawShownThrough(_content, light, time, map, sunView);

        _soft.Draw(_content.Soft, view, light, time);
        drawLast();
    }

    /// <param name="isWide">What is drawn then has to be seen in the <see cref="Shot.WideView"/>.</param>
    private void SetViewport(in CameraView view, bool isWide)
    {
        var (width, height) = ((int)view.ScreenSize.X, (int)view.ScreenSize.Y);
        if (isWide && _habits.HasRoomAround)
            Rlgl.Viewport(-width, -height, width * 3, height * 3);
        else
            Rlgl.Viewport(0, 0, width, height);
    }
}
