using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the gathered meshes of a picture, each kind with the light that suits it.</summary>
internal sealed class MeshPainter : IDisposable
{
    private const int CullBack = 1;
    private const int CullFront = 0;

    private const int BlendNothing = 0;
    private const int BlendByTarget = 0x0304;
    private const int BlendByTargetsRest = 0x0305;
    private const int BlendAdd = 0x8006;

    /// <summary>255 would hide what stands before them.</summary>
    private const byte SilhouetteStrength = 150;

    /// <summary>Units from the joint of a limb to the farthest end of what it may hold.</summary>
    private const float SilhouetteReach = 2.5f;

    /// <summary>As a part of half the picture's height.</summary>
    private const float OutlineWidth = 0.0075f;

    private readonly ShaderProgram _surfaces = new("mesh", drawsMeshes: true);
    private readonly ShaderProgram _models = new("mesh", drawsMeshes: true, "model", "SHADOW_FROM_STANDING");
    private readonly ShaderProgram _moving = new("mesh", drawsMeshes: true, "plain", "SHADOW_AT_VERTICES");
    private readonly ShaderProgram _ground = new("mesh", drawsMeshes: true, "ground", "SHADOW_ON_GROUND");
    private readonly ShaderProgram _covers = new("mesh", drawsMeshes: true, "plain", "SHADOW_ON_COVERS");
    private readonly ShaderProgram _groundLight = new("mesh", drawsMeshes: true, "light", "SHADOW_FROM_STANDING");
    private readonly ShaderProgram _shadows = new("shadow", drawsMeshes: true);
    private readonly ShaderProgram _groundShadows = new("shadow", drawsMeshes: true, variant: "ON_GROUND");
    private readonly ShaderProgram _patches = new("shadow", drawsMeshes: true, "restore", "ON_GROUND");
    private readonly ShaderProgram _outlines = new("outline", drawsMeshes: true);
    private readonly ShaderProgram _silhouettes = new("silhouette", drawsMeshes: true, "plain");
    private readonly MeshStore _store = new();

    /// <summary>What is gathered there can be drawn from here on, until something else is loaded.</summary>
    public void Load(FrameContent content) => _store.Load(content);

    public void DrawShadows(MeshBatches batches, in Matrix4x4 sunView, Daylight light, double time)
    {
        _shadows.Use(sunView, light, time);
        _store.Draw(batches);
    }

    /// <summary>Draws the land pressed flat, as bright as the shadows of standing things leave it.</summary>
    public void DrawGroundLight(MeshBatches land, in SunArea area, Daylight light, ShadowMap map) =>
        Draw(_groundLight, land, area.GroundMatrix, light, 0, map.Texture, map.Size, area.Matrix);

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
        Draw(_surfaces, batches, viewProjection, light, time, map.Texture, map.Size, sunView);

    public void DrawModels(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) =>
        Draw(_models, batches, viewProjection, light, time, shadows.Depths, shadows.Size, shadows.Area.Matrix);

    public void DrawMoving(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows) =>
        Draw(_moving, batches, viewProjection, light, time, shadows.Depths, shadows.Size, shadows.Area.Matrix);

    public void DrawGround(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows)
    {
        _ground.Use();
        _ground.SetTexture("sheet", 2, shadows.Sheet);
        Draw(_ground, batches, viewProjection, light, time, shadows.Depths, shadows.Size, shadows.Area.Matrix);
    }

    public void DrawCovers(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        WorldShadows shadows)
    {
        _covers.Use();
        _covers.SetTexture("sheet", 2, shadows.Sheet);
        Draw(_covers, batches, viewProjection, light, time, shadows.Depths, shadows.Size, shadows.Area.Matrix);
    }

    /// <summary>
    /// Paints them over all that stands there already. Whatever comes later covers those parts that nothing hides: the
    /// ground, and last the very same meshes. The picture's alpha tells how much each pixel still takes, and the first
    /// to paint it leaves nothing: limbs that lie over each other stay one shape.
    /// </summary>
    public void DrawSilhouettes(FrameContent content, in Matrix4x4 viewProjection, Daylight light, double time)
    {
        Rlgl.DisableDepthTest();
        // PERF: without a graphics card it takes long to fill the whole picture.
        Rlgl.EnableScissorTest();
        KeepAround(content.Silhouettes, content.View);
        FillAlpha(SilhouetteStrength);
        Rlgl.SetBlendFactorsSeparate(BlendByTarget, BlendByTargetsRest, BlendNothing, BlendNothing, BlendAdd, BlendAdd);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Rlgl.EnableColorBlend();
        _silhouettes.Use(viewProjection, light, time);
        _store.Draw(content.Silhouettes);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        FillAlpha(byte.MaxValue);
        Rlgl.DisableScissorTest();
        Rlgl.EnableDepthTest();
    }

    private static void KeepAround(MeshBatches things, in CameraView view)
    {
        var (min, max) = (view.ScreenSize, Vector2.Zero);
        foreach (var batch in things.Filled)
        {
            foreach (ref readonly var thing in batch.Instances)
            {
                var seen = view.WorldToScreen(new Vector3(thing.X.W, thing.Y.W, thing.Z.W));
                (min, max) = (Vector2.Min(min, new Vector2(seen.X, seen.Y)), Vector2.Max(max, new Vector2(seen.X, seen.Y)));
            }
        }

        var reach = new Vector2(SilhouetteReach * view.PixelsPerUnit());
        min = Vector2.Clamp(min - reach, Vector2.Zero, view.ScreenSize);
        var size = Vector2.Clamp(max + reach, min, view.ScreenSize) - min;
        Rlgl.Scissor((int)min.X, (int)min.Y, (int)size.X, (int)size.Y);
    }

    private static void FillAlpha(byte alpha)
    {
        Rlgl.DisableDepthMask();
        Rlgl.ColorMask(false, false, false, true);
        Rlgl.ClearColor(0, 0, 0, alpha);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableDepthMask();
    }

    public void DrawOutlines(FrameContent content, Daylight light, double time)
    {
        if (content.Outlines.Filled.IsEmpty)
            return;
        _outlines.Use(content.View.ViewProjection, light, time);
        var screen = content.View.ScreenSize;
        _outlines.Set("outlineWidth", new Vector2(OutlineWidth * screen.Y / screen.X, OutlineWidth));
        Rlgl.SetCullFace(CullBack);
        _store.Draw(content.Outlines);
        Rlgl.SetCullFace(CullFront);
    }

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
        _moving.Dispose();
        _ground.Dispose();
        _covers.Dispose();
        _groundLight.Dispose();
        _groundShadows.Dispose();
        _patches.Dispose();
        _shadows.Dispose();
        _outlines.Dispose();
        _silhouettes.Dispose();
    }

    private void Draw(ShaderProgram shader, MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        uint depths, int mapSize, in Matrix4x4 sunView)
    {
        shader.Use(viewProjection, light, time);
        shader.Set("toSun", light.ToSun);
        var shade = Rgb(light.Shade);
        shader.Set("sunLight", Rgb(light.Sun) * 1.07f);
        shader.Set("skyLight", Vector3.Lerp(Rgb(light.SkyLight), shade, 0.34f) * 0.72f);
        shader.Set("groundLight", Vector3.Lerp(Rgb(light.GroundLight), shade, 0.25f) * 0.70f);
        shader.Set("haze", shade * 0.10f);
        shader.Set("sunView", sunView);
        shader.Set("shadowSize", mapSize);
        // The first column of the sun's view has the length 2 / width.
        var scale = MathF.Max(new Vector3(sunView.M11, sunView.M21, sunView.M31).Length(), 1e-6f);
        shader.Set("shadowPixel", 2 / scale / mapSize);
        shader.SetTexture("shadowMap", 1, depths);
        _store.Draw(batches);
    }

    private static void UseOnGround(ShaderProgram shader, in SunArea area, Daylight light, double time, uint heights)
    {
        shader.Use(area.Matrix, light, time);
        shader.Set("heightRange", SunArea.HeightRange);
        shader.SetTexture("heights", 2, heights);
    }

    private static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
