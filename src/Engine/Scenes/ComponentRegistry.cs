using Engine.Loop;

namespace Engine.Scenes;

/// <summary>
/// All components of a type that register themselves here. Searching the whole stage for them takes a good part of a
/// frame.
/// </summary>
public sealed class ComponentRegistry<T> : LoopModule where T : SceneComponent
{
    private readonly List<T> _all = [];

    /// <summary>Those on active objects, in the order in which they were added.</summary>
    public IEnumerable<T> Active => _all.Where(static one => one.Object.IsActiveInHierarchy);

    public void Add(T one) => _all.Add(one);

    public void Remove(T one) => _all.Remove(one);
}
