using Engine.Loop;

namespace Engine.Scenes;

/// <summary>
/// All components of a kind that enter themselves here, for those who look for them while the game is played: to search the
/// whole stage takes a good part of a frame.
/// </summary>
public sealed class Roster<T> : LoopModule where T : SceneComponent
{
    private readonly List<T> _all = [];

    /// <summary>Those on active objects, in the order in which they came.</summary>
    public IEnumerable<T> Active => _all.Where(static one => one.Object.IsActiveInHierarchy);

    public void Add(T one) => _all.Add(one);

    public void Remove(T one) => _all.Remove(one);
}
