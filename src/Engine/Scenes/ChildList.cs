/*
 * Keeps scene objects in order for either an object or a scene; each constructor sets just one of
 * the two. The public Add doesn't edit the list itself but hands the child to SetParent or
 * PlaceInScene. Append, Remove and Move edit it directly, then notify the owner's transform if
 * there is an owner.
 */
using System.Collections;

namespace Engine.Scenes;

/// <summary>The children of an object or the roots of a scene, in order.</summary>
public sealed class ChildList : IReadOnlyList<SceneObject>
{
    private readonly SceneObject? _owner;
    private readonly List<SceneObject> _items = [];

    internal ChildList(SceneObject owner) => _owner = owner;

    internal ChildList(Scene scene) => Scene = scene;

    public int Count => _items.Count;

    internal Scene? Scene { get; }

    public SceneObject this[int index] => _items[index];

    public void Add(SceneObject child)
    {
        if (_owner is not null)
            child.SetParent(_owner, keepWorldPlace: false);
        else
            child.PlaceInScene(Scene!);
    }

    /// <summary>Lets initialisers list several children like a single one.</summary>
    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children)
            Add(child);
    }

    public int IndexOf(SceneObject child) => _items.IndexOf(child);

    public List<SceneObject>.Enumerator GetEnumerator() => _items.GetEnumerator();

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Append(SceneObject child)
    {
        _items.Add(child);
        _owner?.Transform.OnChildrenChanged();
    }

    internal void Remove(SceneObject child)
    {
        _items.Remove(child);
        _owner?.Transform.OnChildrenChanged();
    }

    internal void Move(SceneObject child, int index)
    {
        _items.Remove(child);
        // The index counts without the child, which was just removed: in A, B, C, moving A to 2
        // gives B, C, A, and so does 5.
        _items.Insert(Math.Clamp(index, 0, _items.Count), child);
        _owner?.Transform.OnChildrenChanged();
    }
}
