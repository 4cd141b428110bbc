namespace Content.Models;

/// <summary>
/// A model that exists in several steps, such as the levels of a building or the stages of felling a tree.
/// </summary>
/// <param name="build">Creates the shape of a step, the first of which is <paramref name="first"/>.</param>
public sealed class StagedModel(string name, int first, int count, Func<int, Shape> build, Finish? finish = null)
{
    private readonly Lazy<Mesh>[] _meshes = [.. Enumerable.Range(first, count)
        .Select(step => new Lazy<Mesh>(() => build(step).ToMesh($"{name} {step}", finish)))];
    private readonly bool[] _isRequested = new bool[count];

    public string Name { get; } = name;

    public int First { get; } = first;

    public int Last => First + _meshes.Length - 1;

    /// <summary>Steps beyond the last one return the last one.</summary>
    public Mesh this[int step] => _meshes[IndexOf(step)].Value;

    /// <summary>Creates a step in the background.</summary>
    /// <returns>Whether it is finished, so that using it causes no delay.</returns>
    public bool Prepare(int step)
    {
        var index = IndexOf(step);
        var mesh = _meshes[index];
        if (!mesh.IsValueCreated && !_isRequested[index])
        {
            _isRequested[index] = true;
            Background.Run($"{Name} {First + index}", () => _ = mesh.Value);
        }

        return mesh.IsValueCreated;
    }

    private int IndexOf(int step) => Math.Clamp(step, First, Last) - First;
}
