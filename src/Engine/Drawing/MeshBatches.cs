using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>All copies of one mesh that a picture needs.</summary>
public sealed class MeshBatch(Mesh mesh)
{
    private MeshInstance[] _instances = new MeshInstance[4];

    public Mesh Mesh { get; private set; } = mesh;

    /// <summary>Only these triangles are needed; the batch has a single instance then.</summary>
    public SeenFaces? Faces { get; private set; }

    public int Count { get; private set; }

    public int TriangleCount => Faces is { } faces ? faces.Count / 3 : Mesh.TriangleCount * Count;

    /// <summary>Where whoever draws has put the instances; of no use to others.</summary>
    public int FirstInstance { get; set; }

    /// <summary>The same for <see cref="Faces"/>.</summary>
    public int FirstIndex { get; set; }

    public ReadOnlySpan<MeshInstance> Instances => _instances.AsSpan(0, Count);

    internal ref MeshInstance Add()
    {
        if (Count == _instances.Length)
            Array.Resize(ref _instances, Count * 2);
        return ref _instances[Count++];
    }

    internal void Clear() => Count = 0;

    internal void Reuse(Mesh mesh, SeenFaces faces) => (Mesh, Faces) = (mesh, faces);
}

/// <summary>Copies of meshes, gathered by mesh. Once grown, it takes every frame without allocating.</summary>
public sealed class MeshBatches
{
    /// <summary>A single picture without much in it, such as that of what flies above the UI, tells nothing.</summary>
    private const int PicturesUntilForgotten = 60;

    private readonly Dictionary<Mesh, MeshBatch> _byMesh = [];
    private readonly List<MeshBatch> _filled = [];
    private readonly List<MeshBatch> _parts = [];
    private int _partCount;
    private int _scarcePictures;

    public ReadOnlySpan<MeshBatch> Filled => CollectionsMarshal.AsSpan(_filled);

    public int InstanceCount { get; private set; }

    public int TriangleCount { get; private set; }

    internal ref MeshInstance Add(Mesh mesh)
    {
        if (!_byMesh.TryGetValue(mesh, out var batch))
            _byMesh.Add(mesh, batch = new MeshBatch(mesh));
        if (batch.Count == 0)
            _filled.Add(batch);
        InstanceCount++;
        TriangleCount += mesh.TriangleCount;
        return ref batch.Add();
    }

    /// <summary>Adds only some triangles of a mesh.</summary>
    internal ref MeshInstance Add(Mesh mesh, SeenFaces faces)
    {
        if (_partCount == _parts.Count)
            _parts.Add(new MeshBatch(mesh));
        var batch = _parts[_partCount++];
        batch.Reuse(mesh, faces);
        _filled.Add(batch);
        InstanceCount++;
        TriangleCount += faces.Count / 3;
        return ref batch.Add();
    }

    internal void Clear()
    {
        foreach (var batch in _filled)
            batch.Clear();
        // Meshes of scenes that are gone would stay here for good.
        var isScarce = _byMesh.Count + _parts.Count > _filled.Count * 2 + 256;
        _scarcePictures = isScarce ? _scarcePictures + 1 : 0;
        if (_scarcePictures > PicturesUntilForgotten)
        {
            _byMesh.Clear();
            _parts.Clear();
        }

        _partCount = 0;
        _filled.Clear();
        InstanceCount = TriangleCount = 0;
    }
}
