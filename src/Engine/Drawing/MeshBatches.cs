using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>All instances of one mesh in a view.</summary>
public sealed class MeshBatch(Mesh mesh)
{
    private MeshInstance[] _instances = new MeshInstance[4];

    public Mesh Mesh { get; private set; } = mesh;

    /// <summary>The triangles that are drawn; null for all. With a selection, the batch has a single instance.</summary>
    public VisibleTriangles? VisibleTriangles { get; private set; }

    public int Count { get; private set; }

    public int TriangleCount => VisibleTriangles is { } triangles ? triangles.IndexCount / 3 : Mesh.TriangleCount * Count;

    /// <summary>Where the renderer has stored the instances. Only the renderer uses it.</summary>
    public int FirstInstance { get; set; }

    /// <summary>Where the renderer has stored the indices of <see cref="VisibleTriangles"/>.</summary>
    public int FirstIndex { get; set; }

    public ReadOnlySpan<MeshInstance> Instances => _instances.AsSpan(0, Count);

    internal ref MeshInstance Add()
    {
        if (Count == _instances.Length)
            Array.Resize(ref _instances, Count * 2);
        return ref _instances[Count++];
    }

    internal void Clear() => Count = 0;

    internal void Reuse(Mesh mesh, VisibleTriangles visibleTriangles)
    {
        Mesh = mesh;
        VisibleTriangles = visibleTriangles;
    }
}

/// <summary>Instances, batched by mesh. The memory is reused, so that frames don't allocate.</summary>
public sealed class MeshBatches
{
    /// <summary>
    /// Frames in a row with many unused batches until these are released. A single frame may just happen to show little.
    /// </summary>
    private const int SparseFramesUntilRelease = 60;

    private readonly Dictionary<Mesh, MeshBatch> _byMesh = [];
    private readonly List<MeshBatch> _filled = [];
    private readonly List<MeshBatch> _partialBatches = [];
    private int _partialCount;
    private int _sparseFrames;

    public ReadOnlySpan<MeshBatch> Filled => CollectionsMarshal.AsSpan(_filled);

    public int InstanceCount { get; private set; }

    public int TriangleCount { get; private set; }

    internal ref MeshInstance Add(Mesh mesh)
    {
        if (!_byMesh.TryGetValue(mesh, out var batch))
        {
            batch = new MeshBatch(mesh);
            _byMesh.Add(mesh, batch);
        }

        if (batch.Count == 0)
            _filled.Add(batch);
        InstanceCount++;
        TriangleCount += mesh.TriangleCount;
        return ref batch.Add();
    }

    /// <summary>Adds an instance of which only some triangles are drawn.</summary>
    internal ref MeshInstance Add(Mesh mesh, VisibleTriangles visibleTriangles)
    {
        if (_partialCount == _partialBatches.Count)
            _partialBatches.Add(new MeshBatch(mesh));

        var batch = _partialBatches[_partialCount++];
        batch.Reuse(mesh, visibleTriangles);

        _filled.Add(batch);
        InstanceCount++;
        TriangleCount += visibleTriangles.IndexCount / 3;
        return ref batch.Add();
    }

    internal void Clear()
    {
        foreach (var batch in _filled)
            batch.Clear();

        // Otherwise the meshes of closed scenes would stay in memory.
        var isSparse = _byMesh.Count + _partialBatches.Count > _filled.Count * 2 + 256;
        _sparseFrames = isSparse ? _sparseFrames + 1 : 0;
        if (_sparseFrames > SparseFramesUntilRelease)
        {
            _byMesh.Clear();
            _partialBatches.Clear();
        }

        _partialCount = 0;
        _filled.Clear();
        InstanceCount = 0;
        TriangleCount = 0;
    }
}
