using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the scene as the main camera sees it.</summary>
internal sealed class WorldPainter : IDisposable
{
    private const int CullFront = 0;
    private const int CullBack = 1;

    private readonly FrameContent _frame = new();
    private readonly InstanceStream _instances = new();
    private readonly Dictionary<Mesh, MeshBuffers> _meshes = [];
    private readonly ShaderProgram _meshShader = new("mesh.vert", "mesh.frag");
    private readonly GameLoop _loop;

    public WorldPainter(GameLoop loop) => _loop = loop;

    public void Draw()
    {
        var view = _loop.Module<MainCamera>().View;
        _frame.Gather(_loop.Module<VisualList>().All, view, uint.MaxValue);
        _instances.Begin();
        Span<int> starts = stackalloc int[_frame.Solid.Filled.Count];
        for (var i = 0; i < starts.Length; i++)
            starts[i] = _instances.Add(_frame.Solid.Filled[i].Instances);
        _instances.Upload();

        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        // Outward is right-handed in the meshes while the view is left-handed: what turns its front to us is clockwise.
        Rlgl.SetCullFace(CullFront);
        _meshShader.Use();
        _meshShader.Set("viewProjection", view.ViewProjection);
        _meshShader.Set("toSun", Vector3.Normalize(new Vector3(-0.5f, 1.1f, -0.45f)));
        _meshShader.Set("sunLight", new Vector3(1, 0.945f, 0.84f) * 0.62f);
        _meshShader.Set("skyLight", new Vector3(0.765f, 0.855f, 0.95f) * 0.55f);
        _meshShader.Set("groundLight", new Vector3(0.8f, 0.725f, 0.56f) * 0.5f);
        for (var i = 0; i < starts.Length; i++)
        {
            var batch = _frame.Solid.Filled[i];
            Buffers(batch.Mesh).Draw(_instances.Buffer, starts[i], batch.Count);
        }

        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetCullFace(CullBack);
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
    }

    public void Dispose()
    {
        foreach (var buffers in _meshes.Values)
            buffers.Dispose();
        _instances.Dispose();
        _meshShader.Dispose();
    }

    private MeshBuffers Buffers(Mesh mesh)
    {
        if (!_meshes.TryGetValue(mesh, out var buffers))
            _meshes.Add(mesh, buffers = new MeshBuffers(mesh));
        return buffers;
    }
}
