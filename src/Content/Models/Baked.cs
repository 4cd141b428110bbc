using System.Collections.Concurrent;

namespace Content.Models;

/// <summary>Models that are made when somebody first asks for them, and then kept. Several may be made at once.</summary>
public static class Baked
{
    private static readonly ConcurrentDictionary<string, Lazy<Mesh>> Made = new();

    public static Mesh Once(string name, Func<Shape> shape, Finish? finish = null) =>
        Made.GetOrAdd(name, _ => new Lazy<Mesh>(() => shape().ToMesh(name, finish ?? Finish.Standing))).Value;

    /// <summary>A few of a kind that differ a little.</summary>
    public static Mesh[] Several(int count, string name, Func<int, Shape> shape, Finish? finish = null)
    {
        var kinds = new Mesh[count];
        Parallel.For(0, count, i => kinds[i] = Once($"{name} {i}", () => shape(i), finish));
        return kinds;
    }
}
