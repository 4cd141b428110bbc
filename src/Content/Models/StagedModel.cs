using Engine.Drawing;
using Engine.Modelling;

namespace Content.Models;

/// <summary>A model that comes in steps: the levels of a building, a tree that is felled bit by bit.</summary>
/// <param name="build">Gets the step, counted from <paramref name="first"/>.</param>
public sealed class StagedModel(string name, int first, int count, Func<int, Shape> build)
{
    private readonly Mesh?[] _meshes = new Mesh?[count];

    public string Name { get; } = name;

    public int First { get; } = first;

    public int Last => First + _meshes.Length - 1;

    /// <summary>Steps beyond the last look like the last.</summary>
    public Mesh this[int step]
    {
        get
        {
            step = Math.Clamp(step, First, Last);
            return _meshes[step - First] ??= build(step).ToMesh($"{Name} {step}");
        }
    }
}
