using Engine.Entities;

namespace Engine.Scenes;

/// <summary>
/// A node in the tree of a scene. A new object sleeps until it is added to a scene, or to a parent that is in one. Its
/// components are created and enabled before that call returns. Objects are written as nested initialisers:
/// <code>
/// new SceneObject("Lamp")
/// {
///     Transform = { LocalPosition = new(0, 2, 0) },
///     Components = { new MeshRenderer(mesh), new Swing() },
///     Children = { Bulb() },
/// }
/// </code>
/// </summary>
public sealed partial class SceneObject
{
    private bool _active = true;
    private Lifetime? _lifetime;
    private Scene? _scene;

    public SceneObject(string name = "Object", Transform? transform = null)
    {
        Name = name;
        Transform = transform ?? new Transform();
        Transform.Object = this;
        Components = new ComponentList(this);
        Children = new ChildList(this);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Layer Layer { get; set; }

    public Transform Transform { get; }

    public ComponentList Components { get; }

    public ChildList Children { get; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The scene that contains the object; null while it sleeps.</summary>
    public Scene? Scene => Parent is { } parent ? parent.Scene : _scene;

    public Stage Stage => Scene?.Stage ?? throw new InvalidOperationException($"{Path} isn't in a scene");

    public bool IsAwake => Scene is not null;

    /// <summary>
    /// The object's own switch. It is only active if all its parents are, too: see <see cref="IsActiveInHierarchy"/>.
    /// </summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;

            _active = value;
            RefreshActive();
            Parent?.Transform.OnChildrenChanged();
        }
    }

    public bool IsActiveInHierarchy { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Everything that should end together with this object: subscriptions, tweens, timed calls.</summary>
    public Lifetime Lifetime => _lifetime ??= new Lifetime();

    /// <summary>The names of all its parents and its own, for messages.</summary>
    public string Path => Parent is { } parent ? $"{parent.Path}/{Name}" : Name;

    /// <summary>Position among its siblings. UI elements are drawn in this order.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set => Siblings?.Move(this, value);
    }

    private ChildList? Siblings => Parent?.Children ?? _scene?.Roots;

    public void SetFirstSibling() => SiblingIndex = 0;

    public void SetLastSibling() => SiblingIndex = int.MaxValue;

    public T Add<T>(T component) where T : SceneComponent
    {
        Components.Add(component);
        return component;
    }

    public SceneObject Add(SceneObject child)
    {
        child.SetParent(this, keepWorldPlace: false);
        return child;
    }

    /// <summary>Moves the object with everything below it to another parent.</summary>
    /// <param name="parent">Null moves the object to the root of its scene, if it is in one.</param>
    /// <param name="keepWorldPlace">Keeps the position in the world, instead of the local values.</param>
    public void SetParent(SceneObject? parent, bool keepWorldPlace)
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        for (var ancestor = parent; ancestor is not null; ancestor = ancestor.Parent)
        {
            if (ancestor == this)
                throw new InvalidOperationException($"{Path} can't become a child of itself or of an object below it");
        }

        var newSiblings = parent is null ? Scene?.Roots : parent.Children;
        if (newSiblings == Siblings)
            return;

        // Deactivated before it moves, so that its callbacks still find their scene and their loop.
        if (IsActiveInHierarchy && parent is { IsActiveInHierarchy: false })
            ChangeActive(isActive: false);

        var position = Transform.Position;
        var rotation = Transform.Rotation;
        var scale = Transform.WorldScale;

        Siblings?.Remove(this);
        Attach(parent, newSiblings?.Scene, newSiblings);

        if (keepWorldPlace)
        {
            Transform.Position = position;
            Transform.Rotation = rotation;
            var parentScale = parent?.Transform.WorldScale ?? Vector3.One;
            Transform.LocalScale = new Vector3(
                Divide(scale.X, parentScale.X),
                Divide(scale.Y, parentScale.Y),
                Divide(scale.Z, parentScale.Z));
        }

        RefreshActive();

        static float Divide(float value, float divisor) => divisor == 0 ? 0 : value / divisor;
    }

    public void SetLayerInChildren(Layer layer)
    {
        Layer = layer;
        foreach (var child in Children)
            child.SetLayerInChildren(layer);
    }

    /// <summary>
    /// Destroys the object with everything below it. They count as destroyed at once and leave the tree, but their last
    /// callbacks run at the end of the frame.
    /// </summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;

        var stage = Scene?.Stage;
        RemoveFromTree();
        if (stage is null)
            FinishDestroy();
        else
            stage.DestroyLater(this);
    }

    /// <summary>Destroys the object and runs all its callbacks before this call returns.</summary>
    public void DestroyNow()
    {
        RemoveFromTree();
        FinishDestroy();
    }

    internal void PlaceInScene(Scene scene)
    {
        if (IsDestroyed || IsAwake || Parent is not null)
        {
            throw new InvalidOperationException(
                $"{Path} can't be added: it is destroyed, already in a scene, or the child of another object");
        }

        Attach(parent: null, scene, scene.Roots);
        RefreshActive();
    }

    internal void MoveToScene(Scene scene)
    {
        Siblings?.Remove(this);
        Attach(parent: null, scene, scene.Roots);
        RefreshActive();
    }

    internal void Wake(SceneComponent component)
    {
        if (!IsActiveInHierarchy)
            return;

        component.Create();
        component.RefreshRunning();
    }

    internal void Forget(SceneComponent component) => Components.Remove(component);

    internal void FinishDestroy()
    {
        if (_lifetime is { HasEnded: true })
            return;

        // Objects that joined the tree after it was destroyed aren't marked yet.
        IsDestroyed = true;
        IsActiveInHierarchy = false;

        // The callbacks may remove further components and children, so each index is checked again.
        for (var i = Components.Count - 1; i >= 0; i--)
        {
            if (i < Components.Count)
                Components[i].RefreshRunning();
        }

        for (var i = Children.Count - 1; i >= 0; i--)
        {
            if (i < Children.Count)
                Children[i].FinishDestroy();
        }

        for (var i = Components.Count - 1; i >= 0; i--)
        {
            if (i < Components.Count)
                Components[i].FinishDestroy();
        }

        Lifetime.End();
    }

    private void Attach(SceneObject? parent, Scene? scene, ChildList? siblings)
    {
        Parent = parent;
        _scene = scene;
        siblings?.Append(this);
        Transform.MarkChanged();
    }

    private void RemoveFromTree()
    {
        if (IsDestroyed)
            return;

        Siblings?.Remove(this);
        MarkDestroyed();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var child in Children)
            child.MarkDestroyed();
    }

    private void RefreshActive()
    {
        var isActive = _active && !IsDestroyed && (Parent?.IsActiveInHierarchy ?? _scene is not null);
        if (isActive != IsActiveInHierarchy)
            ChangeActive(isActive);
    }

    private void ChangeActive(bool isActive)
    {
        // First all flags are set, then all components are created, and only then are they enabled or disabled. A
        // callback may look at, switch, move or destroy any object of the tree, and must find it in its final state.
        using var _ = ListPool<SceneObject>.Get(out var changedObjects);
        MarkActive(isActive, changedObjects);
        if (isActive)
        {
            foreach (var item in changedObjects)
                item.CreateComponents();
        }

        foreach (var item in changedObjects)
            item.RefreshComponents();
    }

    private void MarkActive(bool isActive, List<SceneObject> changedObjects)
    {
        IsActiveInHierarchy = isActive;
        changedObjects.Add(this);
        foreach (var child in Children)
        {
            if (child._active && child.IsActiveInHierarchy != isActive)
                child.MarkActive(isActive, changedObjects);
        }
    }

    private void CreateComponents()
    {
        for (var i = 0; i < Components.Count && IsActiveInHierarchy; i++)
            Components[i].Create();
    }

    private void RefreshComponents()
    {
        for (var i = 0; i < Components.Count; i++)
            Components[i].RefreshRunning();
    }
}
