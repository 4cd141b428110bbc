using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Keeps meshes on the graphics card, brings it what is new in each picture, and draws all copies of a mesh with one
/// call.
/// </summary>
internal sealed class MeshStore : IDisposable
{
    /// <summary>
    /// After so many triangles the other cores begin with them. Without a graphics card each takes 300 bytes until it is drawn:
    /// a late holm's would be 40 MB. Four times as many take 12 MB more and no less time.
    /// </summary>
    private const int Portion = 15_000;

    private readonly uint _array = MeshBuffers.LoadArray();
    private readonly DataStream<MeshInstance> _instances = new();
    private readonly DataStream<ushort> _indices = new();
    private readonly Dictionary<Mesh, MeshBuffers> _meshes = [];
    private readonly List<Mesh> _unused = [];
    private long _frame;
    private int _waiting;
    private bool _isNewLevel;

    /// <summary>Brings what was gathered to the graphics card. It can be drawn until something else is loaded.</summary>
    /// <param name="isRestKept">Nobody will draw what is at rest.</param>
    public void Load(FrameContent content, bool isRestKept = false)
    {
        _instances.Begin();
        _indices.Begin();
        Stage(content as LitMeshes);
        if (!isRestKept)
            Stage(content.AtRest);
        Stage(content.OldPatches);
        Stage(content.Shadows);
        Stage(content.SeeThrough);
        Stage(content.Outlines);
        Stage(content.OutlinesThrough);
        Stage(content.ShownThrough);
        _instances.Upload();
        _indices.Upload();
        _frame++;
    }

    /// <summary>
    /// The first pictures of a level, before its lighter meshes are there, take several times the room of all others. Until
    /// <see cref="ForgetLastLevel"/> they are drawn bit by bit.
    /// </summary>
    public void BeginLevel() => _isNewLevel = true;

    /// <summary>Gives back what only the last level and the first pictures of this one have needed.</summary>
    /// <param name="frames">What wasn't drawn in so many isn't in use any more.</param>
    public void ForgetLastLevel(int frames)
    {
        _isNewLevel = false;
        DropUnused(frames);
        _instances.Shrink();
        _indices.Shrink();
    }

    /// <summary>Meshes that nobody drew in so many frames leave the graphics card.</summary>
    public void DropUnused(int frames)
    {
        foreach (var (mesh, buffers) in _meshes)
        {
            if (buffers.LastUse < _frame - frames)
                _unused.Add(mesh);
        }

        foreach (var mesh in _unused)
        {
            _meshes.Remove(mesh, out var buffers);
            buffers!.Dispose();
        }

        _unused.Clear();
    }

    public void Draw(MeshBatches batches)
    {
        Rlgl.EnableVertexArray(_array);
        foreach (var batch in batches.Filled)
        {
            if (batch.Faces is { Count: 0 })
                continue;
            var buffers = _meshes[batch.Mesh];
            if (batch.Faces is { } faces)
                buffers.DrawPart(_instances.Buffer, batch.FirstInstance, _indices.Buffer, batch.FirstIndex, faces.Count);
            else
                buffers.Draw(_instances.Buffer, batch.FirstInstance, batch.Count);
            _waiting += batch.TriangleCount;
            if (_waiting >= Portion)
                Flush();
        }
    }

    /// <inheritdoc cref="SoftwareDrawing.Flush"/>
    public void Flush()
    {
        _waiting = 0;
        if (_isNewLevel)
            SoftwareDrawing.Finish();
        else
            SoftwareDrawing.Flush();
    }

    public void Dispose()
    {
        // What waits to be drawn still needs the meshes.
        SoftwareDrawing.Finish();
        Rlgl.UnloadVertexArray(_array);
        foreach (var buffers in _meshes.Values)
            buffers.Dispose();
        _instances.Dispose();
        _indices.Dispose();
    }

    private void Stage(LitMeshes meshes)
    {
        Stage(meshes.Solid);
        Stage(meshes.Small);
        Stage(meshes.Moving);
        Stage(meshes.Ground);
        Stage(meshes.Covers);
    }

    private void Stage(MeshBatches batches)
    {
        foreach (var batch in batches.Filled)
        {
            if (batch.Faces is { Count: 0 })
                continue;
            // Not when it is drawn: the driver, busy with the same picture by then, would have to finish all before it.
            if (!_meshes.TryGetValue(batch.Mesh, out var buffers))
                _meshes.Add(batch.Mesh, buffers = new MeshBuffers(batch.Mesh));
            buffers.LastUse = _frame;
            batch.FirstInstance = _instances.Add(batch.Instances);
            if (batch.Faces is { } faces)
                batch.FirstIndex = _indices.Add(faces.Indices);
        }
    }
}
