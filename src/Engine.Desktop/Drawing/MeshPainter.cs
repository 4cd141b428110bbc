using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the meshes of a frame. Each group of them has its own shader.</summary>
internal sealed class MeshPainter : IDisposable
{
    private const int CullBack = 1;
    private const int CullFront = 0;

    /// <summary>Width of outlines, as a fraction of half the frame's height.</summary>
    private const float OutlineWidth = 0.0075f;

    /// <summary>Moves depths into the nearest tenth of the range, so that an object is drawn over all others.</summary>
    private static readonly Matrix4x4 InFrontOfAll = Matrix4x4.CreateScale(1, 1, 0.1f) with { M43 = -0.9f };

    /// <summary>Direction to a light that a camera looking north sees behind characters and to the right of them.</summary>
    private static readonly Vector3 Backlight = new(0.45f, 0.45f, 0.77f);

    /// <summary>Direction to the evening's lamps, which the same camera sees in front of characters and to the left.</summary>
    private static readonly Vector3 Lamplight = new(-0.45f, 0.45f, -0.77f);

    private readonly ShaderProgram _surfaceShader = new("mesh", drawsMeshes: true);
    private readonly ShaderProgram _modelShader = new("mesh", drawsMeshes: true, "model", "SHADOW_FROM_STANDING");
    private readonly ShaderProgram _seeThroughShader = new("mesh", drawsMeshes: true, "glass", "FOR_GLASS");
    private readonly ShaderProgram _smallObjectShader = new("mesh", drawsMeshes: true, "plain", "FOR_SMALL");
    private readonly ShaderProgram _characterShader = new("mesh", drawsMeshes: true, "plain", "FOR_PEOPLE");
    private readonly ShaderProgram _groundShader = new("mesh", drawsMeshes: true, "ground", "SHADOW_ON_GROUND");
    private readonly ShaderProgram _coverShader = new("mesh", drawsMeshes: true, "plain", "SHADOW_ON_COVERS");
    private readonly ShaderProgram _groundLightShader = new("mesh", drawsMeshes: true, "light", "SHADOW_FROM_STANDING");
    private readonly ShaderProgram _shadowShader = new("shadow", drawsMeshes: true);
    private readonly ShaderProgram _groundShadowShader = new("shadow", drawsMeshes: true, variant: "ON_GROUND");
    private readonly ShaderProgram _patchShader = new("shadow", drawsMeshes: true, "copyPixel", "ON_GROUND");
    private readonly ShaderProgram _outlineShader = new("outline", drawsMeshes: true);
    private readonly MeshStore _store = new();

    /// <summary>Uploads what a frame needs. It can be drawn until something else is loaded.</summary>
    public void Load(FrameContent content, bool isRestCached = false) => _store.Load(content, isRestCached);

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
        _shadowShader.Use(sunView, light, time);
        _store.Draw(batches);
    }

    /// <summary>Draws the flattened ground, as bright as the shadows of static objects leave it.</summary>
    public void DrawGroundLight(MeshBatches land, in SunArea area, Daylight light, ShadowMap map) =>
        Draw(_groundLightShader, land, area.GroundMatrix, light, time: 0, map, area.Matrix);

    /// <summary>Darkens the light map of the ground where shadows fall.</summary>
    /// <param name="heights">Depth texture with the heights of the ground.</param>
    public void DrawGroundShadows(MeshBatches batches, in SunArea area, Daylight light, double time, uint heights)
    {
        UseOnGround(_groundShadowShader, area, light, time, heights);
        _store.Draw(batches);
    }

    /// <summary>Copies parts of a light map to the same positions in the render target.</summary>
    public void DrawPatches(MeshBatches patches, in SunArea area, Daylight light, uint heights, uint lightMap)
    {
        UseOnGround(_patchShader, area, light, time: 0, heights);
        _patchShader.SetTexture("source", 1, lightMap);
        _store.Draw(patches);
    }

    /// <summary>Draws meshes with the smoothest shadows, for close-ups and pictures of single objects.</summary>
    public void DrawSurfaces(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        ShadowMap map, in Matrix4x4 sunView) =>
        Draw(_surfaceShader, batches, viewProjection, light, time, map, sunView);

    public void DrawModels(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) =>
        Draw(_modelShader, batches, viewProjection, light, time, shadows);

    public void DrawSmall(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) =>
        Draw(_smallObjectShader, batches, viewProjection, light, time, shadows);

    public void DrawMoving(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) =>
        DrawCharacters(batches, viewProjection, light, time, shadows.Map, shadows.Area.Matrix);

    /// <param name="lightMap">Light map of the ground.</param>
    public void DrawGround(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows, uint lightMap)
    {
        _groundShader.Use();
        _groundShader.SetTexture("lightMap", 2, lightMap);
        Draw(_groundShader, batches, viewProjection, light, time, shadows);
    }

    /// <param name="lightMap">Light map of the ground.</param>
    public void DrawCovers(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows, uint lightMap)
    {
        _coverShader.Use();
        _coverShader.SetTexture("lightMap", 2, lightMap);
        Draw(_coverShader, batches, viewProjection, light, time, shadows);
    }

    /// <summary>Draws transparent objects. Some of them are transparent only in the areas where they are cut open.</summary>
    public void DrawSeeThrough(FrameContent content, Cutaways openings, Daylight light, double time, ShadowMap map,
        in Matrix4x4 sunView)
    {
        _seeThroughShader.Use();
        _seeThroughShader.Set("firstOpening", Cutaways.GetOpening(openings.FirstTarget, content.View));
        _seeThroughShader.Set("secondOpening", Cutaways.GetOpening(openings.SecondTarget, content.View));

        // Depths first, so that only the nearest surface is drawn: a building with all its layers would be unrecognisable.
        Rlgl.ColorMask(false, false, false, false);
        Draw(_seeThroughShader, content.Transparent, content.View.ViewProjection, light, time, map, sunView);
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableColorBlend();
        _store.Draw(content.Transparent);
    }

    /// <summary>Draws characters over the objects that hide them.</summary>
    public void DrawShownThrough(FrameContent content, Daylight light, double time, ShadowMap map, in Matrix4x4 sunView)
    {
        // Depths first, so that only the nearest surface is drawn and no arm shows through the chest.
        Rlgl.ColorMask(false, false, false, false);
        DrawCharacters(content.ShownThrough, content.View.ViewProjection * InFrontOfAll, light, time, map, sunView);
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableColorBlend();
        _store.Draw(content.ShownThrough);
    }

    public void DrawOutlines(FrameContent content, Daylight light, double time) =>
        DrawOutlines(content.Outlines, content.View.ViewProjection, content.View.ScreenSize, light, time);

    /// <summary>
    /// Draws outlines over the objects that hide a character. Must be called after <see cref="DrawShownThrough"/>: an outline
    /// is larger than the character, who would otherwise be filled with its colour.
    /// </summary>
    public void DrawOutlinesThrough(FrameContent content, Daylight light, double time) =>
        DrawOutlines(content.OutlinesThrough, content.View.ViewProjection * InFrontOfAll, content.View.ScreenSize, light, time);

    /// <summary>
    /// Difference between sunlight and shadow on level ground, as in mesh.vert: the fraction of a sunlit colour that
    /// disappears in the shadow, and the colour that a shadow adds.
    /// </summary>
    public static (Vector3 SunPart, Vector3 Haze) LightOnGround(Daylight light)
    {
        var sunlit = SunLight(light) * (0.95f + 0.07f * light.ToSun.Y);
        return (Vector3.One - SkyLight(light) / sunlit, Haze(light));
    }

    /// <summary>
    /// Prepares the render state. The left-handed view reverses the winding order of triangles, so front faces are culled
    /// to hide the back ones. Drawing upside down reverses it once more.
    /// </summary>
    public static void BeginMeshes(bool isUpsideDown = false)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(isUpsideDown ? CullBack : CullFront);
    }

    /// <summary>Restores the render state for 2D drawing.</summary>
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
        _surfaceShader.Dispose();
        _modelShader.Dispose();
        _seeThroughShader.Dispose();
        _smallObjectShader.Dispose();
        _characterShader.Dispose();
        _groundShader.Dispose();
        _coverShader.Dispose();
        _groundLightShader.Dispose();
        _groundShadowShader.Dispose();
        _patchShader.Dispose();
        _shadowShader.Dispose();
        _outlineShader.Dispose();
    }

    private void DrawOutlines(MeshBatches outlines, in Matrix4x4 viewProjection, Vector2 size, Daylight light, double time)
    {
        if (outlines.Filled.IsEmpty)
            return;

        _outlineShader.Use(viewProjection, light, time);
        _outlineShader.Set("outlineWidth", new Vector2(OutlineWidth * size.Y / size.X, OutlineWidth));
        Rlgl.SetCullFace(CullBack);
        _store.Draw(outlines);
        Rlgl.SetCullFace(CullFront);
    }

    private void DrawCharacters(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time, ShadowMap map,
        in Matrix4x4 sunView)
    {
        // The last column of the matrix is the direction in which the camera looks.
        var forward = new Vector3(viewProjection.M14, 0, viewProjection.M34);
        var heading = Rotations.Look(forward, Vector3.UnitY);
        _characterShader.Use();
        _characterShader.Set("toBacklight", Vector3.Transform(Backlight, heading));
        _characterShader.Set("toLamplight", Vector3.Transform(Lamplight, heading));
        Draw(_characterShader, batches, viewProjection, light, time, map, sunView);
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
