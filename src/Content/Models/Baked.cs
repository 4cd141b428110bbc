using System.Collections.Concurrent;

namespace Content.Models;

/// <summary>
/// Creates models when they are first used, and keeps them. Several threads may create models at the same time.
/// </summary>
public static class Baked
{
    private static readonly ConcurrentDictionary<string, Lazy<Mesh>> Meshes = new();

    public static Mesh Once(string name, Func<Shape> shape, Finish? finish = null) =>
        Meshes.GetOrAdd(name, _ => new Lazy<Mesh>(() => shape().ToMesh(name, finish ?? Finish.Standing))).Value;

    /// <summary>Creates several variants of a model.</summary>
    public static Mesh[] Several(int count, string name, Func<int, Shape> shape, Finish? finish = null)
    {
        var variants = new Mesh[count];
        Parallel.For(0, count, i => variants[i] = Once($"{name} {i}", () => shape(i), finish));
        return variants;
    }
}
