using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the gathered meshes of a picture, each kind with the light that suits it.</summary>
internal sealed class MeshPainter : IDisposable
{
    private const int CullBack = 1;
    private const int CullFront = 0;

    /// <summary>As a part of half the picture's height.</summary>
    private const float OutlineWidth = 0.0075f;

    /// <summary>Puts what is drawn into the nearest tenth of the depths.</summary>
    private static readonly Matrix4x4 BeforeAll = Matrix4x4.CreateScale(1, 1, 0.1f) with { M43 = -0.9f };

    /// <summary>From people to a light behind them and to their right, as seen by a camera that heads north.</summary>
    private static readonly Vector3 Backlight = new(0.45f, 0.45f, 0.77f);

    /// <summary>The same to the lamps of an evening, before them and to their left.</summary>
    private static readonly Vector3 Lamplight = new(-0.45f, 0.45f, -0.77f);

    private readonly ShaderProgram _surfaces = new("mesh", drawsMeshes: true);
    private readonly ShaderProgram _models = new("mesh", drawsMeshes: true, "model", "SHADOW_FROM_STANDING");
    private readonly ShaderProgram _seeThrough = new("mesh", drawsMeshes: true, "glass", "FOR_GLASS");
    private readonly ShaderProgram _small = new("mesh", drawsMeshes: true, "plain", "FOR_SMALL");
    private readonly ShaderProgram _moving = new("mesh", drawsMeshes: true, "plain", "FOR_PEOPLE");
    private readonly ShaderProgram _ground = new("mesh", drawsMeshes: true, "ground", "SHADOW_ON_GROUND");
    private readonly ShaderProgram _covers = new("mesh", drawsMeshes: true, "plain", "SHADOW_ON_COVERS");
    private readonly ShaderProgram _groundLight = new("mesh", drawsMeshes: true, "light", "SHADOW_FROM_STANDING");
    private readonly ShaderProgram _shadows = new("shadow", drawsMeshes: true);
    private readonly ShaderProgram _groundShadows = new("shadow", drawsMeshes: true, variant: "ON_GROUND");
    private readonly ShaderProgram _patches = new("shadow", drawsMeshes: true, "restore", "ON_GROUND");
    private readonly ShaderProgram _outlines = new("outline", drawsMeshes: true);
    private readonly MeshStore _store = new();

    /// <summary>What is gathered there can be drawn from here on, until something else is loaded.</summary>
    public void Load(FrameContent content, bool isRestKept = false) => _store.Load(content, isRestKept);

    /// <inheritdoc cref="MeshStore.BeginLevel"/>
    public void BeginLevel() => _store.BeginLevel();

    /// <inheritdoc cref="MeshStore.ForgetLastLevel"/>
    public void ForgetLastLevel(int frames) => _store.ForgetLastLevel(frames);

    /// <inheritdoc cref="MeshStore.DropUnused"/>
    public void DropUnused(int frames) => _store.DropUnused(frames);

    /// <inheritdoc cref="SoftwareDrawing.Flush"/>
    public void Flush() => _store.Flush();

    public void DrawShadows(MeshBatches batches, in Matrix4x4 sunView, Daylight light, double time)
    {
        _shadows.Use(sunView, light, time);
        _store.Draw(batches);
    }

    /// <summary>Draws the land pressed flat, as bright as the shadows of standing things leave it.</summary>
    public void DrawGroundLight(MeshBatches land, in SunArea area, Daylight light, ShadowMap map) =>
        Draw(_groundLight, land, area.GroundMatrix, light, 0, map, area.Matrix);

    /// <summary>Darkens the sheet of the ground where shadows fall.</summary>
    /// <param name="heights">Of the ground, as depths.</param>
    public void DrawGroundShadows(MeshBatches batches, in SunArea area, Daylight light, double time, uint heights)
    {
        UseOnGround(_groundShadows, area, light, time, heights);
        _store.Draw(batches);
    }

    /// <summary>Copies parts of a sheet to the same places of another.</summary>
    public void DrawPatches(MeshBatches patches, in SunArea area, Daylight light, uint heights, uint sheet)
    {
        UseOnGround(_patches, area, light, 0, heights);
        _patches.SetTexture("sheet", 1, sheet);
        _store.Draw(patches);
    }

    /// <summary>With the finest shadows: for pictures of a single thing.</summary>
    public void DrawSurfaces(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        ShadowMap map, in Matrix4x4 sunView) =>
        Draw(_surfaces, batches, viewProjection, light, time, map, sunView);

    public void DrawModels(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) =>
        Draw(_models, batches, viewProjection, light, time, shadows);

    public void DrawSmall(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) =>
        Draw(_small, batches, viewProjection, light, time, shadows);

    public void DrawMoving(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) =>
        DrawPeople(batches, viewProjection, light, time, shadows.Map, shadows.Area.Matrix);

    /// <param name="sheet">Of the light on the ground.</param>
    public void DrawGround(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows, uint sheet)
    {
        _ground.Use();
        _ground.SetTexture("sheet", 2, sheet);
        Draw(_ground, batches, viewProjection, light, time, shadows);
    }

    /// <param name="sheet">Of the light on the ground.</param>
    public void DrawCovers(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows, uint sheet)
    {
        _covers.Use();
        _covers.SetTexture("sheet", 2, sheet);
        Draw(_covers, batches, viewProjection, light, time, shadows);
    }

    /// <summary>Draws what one sees through, some of it only where it is cut open.</summary>
    public void DrawSeeThrough(FrameContent content, CutOpenings openings, Daylight light, double time, ShadowMap map,
        in Matrix4x4 sunView)
    {
        _seeThrough.Use();
        _seeThrough.Set("first", CutOpenings.InPicture(openings.First, content.View));
        _seeThrough.Set("second", CutOpenings.InPicture(openings.Second, content.View));
        // Only what is in front: through all its layers nobody would know a house.
        Rlgl.ColorMask(false, false, false, false);
        Draw(_seeThrough, content.SeeThrough, content.View.ViewProjection, light, time, map, sunView);
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableColorBlend();
        _store.Draw(content.SeeThrough);
    }

    /// <summary>Draws people over all that stands before them.</summary>
    public void DrawShownThrough(FrameContent content, Daylight light, double time, ShadowMap map, in Matrix4x4 sunView)
    {
        // Only what is in front: his arm isn't to be seen through his chest.
        Rlgl.ColorMask(false, false, false, false);
        DrawPeople(content.ShownThrough, content.View.ViewProjection * BeforeAll, light, time, map, sunView);
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableColorBlend();
        _store.Draw(content.ShownThrough);
    }

    public void DrawOutlines(FrameContent content, Daylight light, double time) =>
        DrawOutlines(content.Outlines, content.View.ViewProjection, content.View.ScreenSize, light, time);

    /// <summary>The same for those who are drawn over all that stands before them: first the line, then they.</summary>
    public void DrawOutlinesThrough(FrameContent content, Daylight light, double time) =>
        DrawOutlines(content.OutlinesThrough, content.View.ViewProjection * BeforeAll, content.View.ScreenSize, light, time);

    /// <summary>
    /// How sun and shade differ on level ground, as mesh.vert lights it: the part of a sunlit colour that goes with the
    /// sun, and what the shade adds to all colours.
    /// </summary>
    public static (Vector3 SunPart, Vector3 Haze) LightOnGround(Daylight light) =>
        (Vector3.One - SkyLight(light) / (SunLight(light) * (0.95f + 0.07f * light.ToSun.Y)), Haze(light));

    /// <summary>
    /// Meshes wind to the right while the view is left-handed, so it is the front faces that show their backs. A
    /// picture that is drawn upside down turns this round once more.
    /// </summary>
    public static void BeginMeshes(bool isUpsideDown = false)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(isUpsideDown ? CullBack : CullFront);
    }

    /// <summary>Leaves the state in which flat things are drawn.</summary>
    public static void EndMeshes()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetCullFace(CullBack);
        Rlgl.EnableColorBlend();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
    }

    public void Dispose()
    {
        _store.Dispose();
        _surfaces.Dispose();
        _models.Dispose();
        _seeThrough.Dispose();
        _small.Dispose();
        _moving.Dispose();
        _ground.Dispose();
        _covers.Dispose();
        _groundLight.Dispose();
        _groundShadows.Dispose();
        _patches.Dispose();
        _shadows.Dispose();
        _outlines.Dispose();
    }

    private void DrawOutlines(MeshBatches outlines, in Matrix4x4 viewProjection, Vector2 size, Daylight light, double time)
    {
        if (outlines.Filled.IsEmpty)
            return;
        _outlines.Use(viewProjection, light, time);
        _outlines.Set("outlineWidth", new Vector2(OutlineWidth * size.Y / size.X, OutlineWidth));
        Rlgl.SetCullFace(CullBack);
        _store.Draw(outlines);
        Rlgl.SetCullFace(CullFront);
    }

    private void DrawPeople(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time, ShadowMap map,
        in Matrix4x4 sunView)
    {
        // The last column tells how far away something is.
        var ahead = new Vector3(viewProjection.M14, 0, viewProjection.M34);
        _moving.Use();
        var heading = Rotations.Look(ahead, Vector3.UnitY);
        _moving.Set("toBacklight", Vector3.Transform(Backlight, heading));
        _moving.Set("toLamplight", Vector3.Transform(Lamplight, heading));
        Draw(_moving, batches, viewProjection, light, time, map, sunView);
    }

    private void Draw(ShaderProgram shader, MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) => Draw(shader, batches, viewProjection, light, time, shadows.Map, shadows.Area.Matrix);

    private void Draw(ShaderProgram shader, MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        ShadowMap map, in Matrix4x4 sunView)
    {
        shader.Use(viewProjection, light, time);
        shader.Set("toSun", light.ToSun);
        shader.Set("sunLight", SunLight(light));
        shader.Set("skyLight", SkyLight(light));
        shader.Set("groundLight", Vector3.Lerp(Rgb(light.GroundLight), Rgb(light.Shade), 0.25f) * 0.70f);
        shader.Set("haze", Haze(light));
        shader.Set("lamps", Rgb(light.Lamps));
        shader.Set("sunView", sunView);
        shader.Set("shadowSize", map.Size);
        // The first column of the sun's view has the length 2 / width.
        var scale = MathF.Max(new Vector3(sunView.M11, sunView.M21, sunView.M31).Length(), 1e-6f);
        shader.Set("shadowPixel", 2 / scale / map.Size);
        shader.SetTexture("shadowMap", 1, map.Texture);
        _store.Draw(batches);
    }

    private static void UseOnGround(ShaderProgram shader, in SunArea area, Daylight light, double time, uint heights)
    {
        shader.Use(area.Matrix, light, time);
        shader.Set("heightRange", SunArea.HeightRange);
        shader.SetTexture("heights", 2, heights);
    }

    private static Vector3 SunLight(Daylight light) => Rgb(light.Sun) * 1.07f;

    private static Vector3 SkyLight(Daylight light) => Vector3.Lerp(Rgb(light.SkyLight), Rgb(light.Shade), 0.34f) * 0.72f;

    private static Vector3 Haze(Daylight light) => Rgb(light.Shade) * 0.10f;

    private static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
