using Game.Ui;
using R3;

namespace Game.Entities;

/// <summary>
/// Base class of components that define the role of a building, an object or a unit. Each adds its own component to the
/// entity of the scene object, so that systems can find it.
/// </summary>
public abstract class ObjectComponent : SceneComponent, IObjectComponent
{
    private GameEntity? _entity;

    protected ObjectComponent() => Lifetime.Add(Disposable);

    /// <summary>The entity of the scene object. Available from <see cref="Init"/> on.</summary>
    public virtual GameEntity Entity
    {
        get => _entity ?? throw new InvalidOperationException($"[{GetType().Name}] has no entity yet");
        set => _entity = value;
    }

    public bool HasEntity => _entity is not null;

    /// <summary>Subscriptions that end with the scene object.</summary>
    protected CompositeDisposable Disposable { get; } = [];

    public virtual void SetEntity(GameEntity entity)
    {
        Entity = entity;
        Init();
    }

    /// <summary>Adds the entity component and initializes the object. Dependencies are available by then.</summary>
    public virtual void Init()
    {
    }

    public void AddUiView(UiView? view)
    {
        if (view is null)
            return;

        if (!Entity.HasUiViews)
            Entity.AddUiViews([]);
        Entity.UiViews.Value.Add(view);
    }
}

/// <summary>
/// Base class of roles whose entity component is defined on the scene object. That component itself is added, not a copy.
/// </summary>
public abstract class ObjectComponent<TComponent> : ObjectComponent where TComponent : class, IComponent, new()
{
    public TComponent Component { get; init; } = new();

    public override void Init() => Entity.AddComponent(GameLookup<TComponent>.Index, Component);
}
