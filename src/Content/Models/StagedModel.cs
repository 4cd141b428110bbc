namespace Content.Models;

/// <summary>A model that comes in steps: the levels of a building, a tree that is felled bit by bit.</summary>
/// <param name="build">Gets the step, counted from <paramref name="first"/>.</param>
public sealed class StagedModel(string name, int first, int count, Func<int, Shape> build, Finish? finish = null)
{
    private readonly Lazy<Mesh>[] _meshes = [.. Enumerable.Range(first, count)
        .Select(step => new Lazy<Mesh>(() => build(step).ToMesh($"{name} {step}", finish)))];
    private readonly bool[] _isAskedFor = new bool[count];

    public string Name { get; } = name;

    public int First { get; } = first;

    public int Last => First + _meshes.Length - 1;

    /// <summary>Steps beyond the last look like the last.</summary>
    public Mesh this[int step] => _meshes[IndexOf(step)].Value;

    /// <summary>Has a step made while the game goes on.</summary>
    /// <returns>Whether it is there by now, so that nobody has to wait for it.</returns>
    public bool Prepare(int step)
    {
        var index = IndexOf(step);
        var mesh = _meshes[index];
        if (!mesh.IsValueCreated && !_isAskedFor[index])
        {
            _isAskedFor[index] = true;
            Background.Run($"{Name} {First + index}", () => _ = mesh.Value);
        }

        return mesh.IsValueCreated;
    }

    private int IndexOf(int step) => Math.Clamp(step, First, Last) - First;
}
