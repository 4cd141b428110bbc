using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the gathered meshes of a picture: all copies of a mesh with one call.</summary>
internal sealed class MeshPainter : IDisposable
{
    private const int CullBack = 1;
    private const int CullFront = 0;

    /// <summary>As a part of half the picture's height.</summary>
    private const float OutlineWidth = 0.0075f;

    /// <summary>Frames after which a mesh that nobody drew leaves the graphics card.</summary>
    private const int KeptFrames = 1800;

    private readonly ShaderProgram _surfaces = new("mesh", drawsMeshes: true);
    private readonly ShaderProgram _shadows = new("shadow", drawsMeshes: true);
    private readonly ShaderProgram _outlines = new("outline", drawsMeshes: true);
    private readonly InstanceStream _instances = new();
    private readonly Dictionary<Mesh, MeshBuffers> _meshes = [];
    private readonly List<Mesh> _unused = [];
    private long _frame;

    /// <summary>Brings what was gathered to the graphics card; the drawing calls refer to it.</summary>
    public void Load(FrameContent content)
    {
        _instances.Begin();
        Stage(content.Solid);
        Stage(content.Shadows);
        Stage(content.SeeThrough);
        Stage(content.Outlines);
        _instances.Upload();
        if (++_frame % KeptFrames == 0)
            DropUnused();
    }

    public void DrawShadows(FrameContent content, in Matrix4x4 sunView, Daylight light, double time)
    {
        _shadows.Use(sunView, light, time);
        Draw(content.Shadows);
    }

    public void DrawSurfaces(MeshBatches batches, in Matrix4x4 viewProjection, Daylight light, double time,
        ShadowMap map, in Matrix4x4 sunView)
    {
        _surfaces.Use(viewProjection, light, time);
        _surfaces.Set("toSun", light.ToSun);
        var shade = Rgb(light.Shade);
        _surfaces.Set("sunLight", Vector3.Lerp(Vector3.One, Rgb(light.Sun), 0.6f) * 1.03f);
        _surfaces.Set("skyLight", Vector3.Lerp(Rgb(light.SkyLight), shade, 0.38f) * 0.74f);
        _surfaces.Set("groundLight", Vector3.Lerp(Rgb(light.GroundLight), shade, 0.25f) * 0.70f);
        _surfaces.Set("haze", shade * 0.13f);
        _surfaces.Set("sunView", sunView);
        _surfaces.Set("shadowSize", map.Size);
        // The first column of the sun's view has the length 2 / width.
        var scale = MathF.Max(new Vector3(sunView.M11, sunView.M21, sunView.M31).Length(), 1e-6f);
        _surfaces.Set("shadowPixel", 2 / scale / map.Size);
        _surfaces.SetTexture("shadowMap", 1, map.Texture);
        Draw(batches);
    }

    public void DrawOutlines(FrameContent content, Daylight light, double time)
    {
        if (content.Outlines.Filled.IsEmpty)
            return;
        _outlines.Use(content.View.ViewProjection, light, time);
        var screen = content.View.ScreenSize;
        _outlines.Set("outlineWidth", new Vector2(OutlineWidth * screen.Y / screen.X, OutlineWidth));
        Rlgl.SetCullFace(CullBack);
        Draw(content.Outlines);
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
        foreach (var buffers in _meshes.Values)
            buffers.Dispose();
        _instances.Dispose();
        _surfaces.Dispose();
        _shadows.Dispose();
        _outlines.Dispose();
    }

    private static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);

    private void Stage(MeshBatches batches)
    {
        foreach (var batch in batches.Filled)
            batch.FirstInstance = _instances.Add(batch.Instances);
    }

    private void Draw(MeshBatches batches)
    {
        foreach (var batch in batches.Filled)
        {
            if (!_meshes.TryGetValue(batch.Mesh, out var buffers))
                _meshes.Add(batch.Mesh, buffers = new MeshBuffers(batch.Mesh));
            buffers.LastUse = _frame;
            buffers.Draw(_instances.Buffer, batch.FirstInstance, batch.Count);
        }
    }

    private void DropUnused()
    {
        foreach (var (mesh, buffers) in _meshes)
        {
            if (buffers.LastUse < _frame - KeptFrames)
                _unused.Add(mesh);
        }

        foreach (var mesh in _unused)
        {
            _meshes.Remove(mesh, out var buffers);
            buffers!.Dispose();
        }

        _unused.Clear();
    }
}
