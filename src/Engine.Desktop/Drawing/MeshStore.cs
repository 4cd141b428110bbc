using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Keeps meshes in graphics memory, uploads the instances of each frame, and draws all instances of a mesh with one call.
/// </summary>
internal sealed class MeshStore : IDisposable
{
    /// <summary>
    /// After this many triangles, the other cores start drawing. Without a graphics card, each triangle takes 300 bytes
    /// until it is drawn: 40 MB for a large home level. Four times this number takes 12 MB more and isn't faster.
    /// </summary>
    private const int TrianglesPerFlush = 15_000;

    private readonly uint _array = MeshBuffers.LoadArray();
    private readonly DataStream<MeshInstance> _instances = new();
    private readonly DataStream<ushort> _indices = new();
    private readonly Dictionary<Mesh, MeshBuffers> _buffersByMesh = [];
    private readonly List<Mesh> _unused = [];
    private long _frame;
    private int _waitingTriangles;
    private bool _isNewLevel;

    /// <summary>Uploads everything that a frame contains. It can be drawn until something else is loaded.</summary>
    /// <param name="isRestCached">Whether the objects at rest come from a cached image and needn't be uploaded.</param>
    public void Load(FrameContent content, bool isRestCached = false)
    {
        _instances.Begin();
        _indices.Begin();

        Stage(content as OpaqueBatches);
        if (!isRestCached)
            Stage(content.AtRest);
        Stage(content.Patches.Oldest);
        Stage(content.Shadows);
        Stage(content.Transparent);
        Stage(content.Outlines);
        Stage(content.OutlinesThrough);
        Stage(content.ShownThrough);

        _instances.Upload();
        _indices.Upload();
        _frame++;
    }

    /// <summary>
    /// Saves memory in the first frames of a level, which need several times as much as later ones because the simplified
    /// meshes aren't ready. Until <see cref="ForgetLastLevel"/>, each portion is drawn completely before the next one.
    /// </summary>
    public void BeginLevel() => _isNewLevel = true;

    /// <summary>Releases what only the last level and the first frames of this one have needed.</summary>
    /// <param name="frames">Meshes that weren't drawn in this many frames are deleted.</param>
    public void ForgetLastLevel(int frames)
    {
        _isNewLevel = false;
        DropUnused(frames);
        _instances.Shrink();
        _indices.Shrink();
    }

    /// <summary>Deletes meshes that weren't drawn in this many frames.</summary>
    public void DropUnused(int frames)
    {
        foreach (var (mesh, buffers) in _buffersByMesh)
        {
            if (buffers.LastUsedFrame < _frame - frames)
                _unused.Add(mesh);
        }

        foreach (var mesh in _unused)
        {
            _buffersByMesh.Remove(mesh, out var buffers);
            buffers!.Dispose();
        }

        _unused.Clear();
    }

    public void Draw(MeshBatches batches)
    {
        Rlgl.EnableVertexArray(_array);
        foreach (var batch in batches.Filled)
        {
            if (batch.VisibleTriangles is { IndexCount: 0 })
                continue;

            var buffers = _buffersByMesh[batch.Mesh];
            if (batch.VisibleTriangles is { } triangles)
                buffers.DrawPart(_instances.Buffer, batch.FirstInstance, _indices.Buffer, batch.FirstIndex, triangles.IndexCount);
            else
                buffers.Draw(_instances.Buffer, batch.FirstInstance, batch.Count);

            _waitingTriangles += batch.TriangleCount;
            if (_waitingTriangles >= TrianglesPerFlush)
                Flush();
        }
    }

    /// <inheritdoc cref="SoftwareDrawing.Flush"/>
    public void Flush()
    {
        _waitingTriangles = 0;
        if (_isNewLevel)
            SoftwareDrawing.Finish();
        else
            SoftwareDrawing.Flush();
    }

    public void Dispose()
    {
        // Waiting draw calls still need the meshes.
        SoftwareDrawing.Finish();
        Rlgl.UnloadVertexArray(_array);
        foreach (var buffers in _buffersByMesh.Values)
            buffers.Dispose();
        _instances.Dispose();
        _indices.Dispose();
    }

    private void Stage(OpaqueBatches meshes)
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
            if (batch.VisibleTriangles is { IndexCount: 0 })
                continue;

            // Meshes are uploaded before anything is drawn: the driver would otherwise have to finish all earlier draw
            // calls first.
            if (!_buffersByMesh.TryGetValue(batch.Mesh, out var buffers))
            {
                buffers = new MeshBuffers(batch.Mesh);
                _buffersByMesh.Add(batch.Mesh, buffers);
            }

            buffers.LastUsedFrame = _frame;
            batch.FirstInstance = _instances.Add(batch.Instances);
            if (batch.VisibleTriangles is { } triangles)
                batch.FirstIndex = _indices.Add(triangles.Indices);
        }
    }
}
