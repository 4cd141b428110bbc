/*
 * Holds an object's components in the order they were added; Add ties each one to the owner, while
 * Remove only drops it from the list.
 */
using System.Collections;

namespace Engine.Scenes;

public sealed class ComponentList : IReadOnlyList<SceneComponent>
{
    private readonly SceneObject _owner;
    private readonly List<SceneComponent> _items = [];

    internal ComponentList(SceneObject owner) => _owner = owner;

    public int Count => _items.Count;

    public SceneComponent this[int index] => _items[index];

    public void Add(SceneComponent component)
    {
        component.Attach(_owner);
        // Comes after Attach, so a component whose Attach throws isn't listed, and before Wake, so
        // it can already be found here then.
        _items.Add(component);
        _owner.Wake(component);
    }

    public List<SceneComponent>.Enumerator GetEnumerator() => _items.GetEnumerator();

    IEnumerator<SceneComponent> IEnumerable<SceneComponent>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Remove(SceneComponent component) => _items.Remove(component);
}
