using Engine.Loop;

namespace Engine.Scenes;

/// <summary>
/// All components of a type that register themselves here. Searching the whole stage for them takes a good part of a
/// frame.
/// </summary>
public sealed class ComponentRegistry<T> : LoopModule where T : SceneComponent
{
    private readonly List<T> _components = [];

    /// <summary>The components on active objects, in the order in which they were added.</summary>
    public IEnumerable<T> Active => _components.Where(static component => component.Object.IsActiveInHierarchy);

    public void Add(T component) => _components.Add(component);

    public void Remove(T component) => _components.Remove(component);
}
