using Game.Ui;
using R3;

namespace Game.Entities;

/// <summary>
/// Gives a building, a world object or a unit its role: once it has the entity of its scene object, it adds its own
/// entity component, by which the systems find the object.
/// </summary>
public abstract class ObjectComponent : SceneComponent, IObjectComponent
{
    private GameEntity? _entity;

    protected ObjectComponent() => Lifetime.Add(Disposable);

    /// <summary>There from <see cref="Init"/> on.</summary>
    public virtual GameEntity Entity
    {
        get => _entity ?? throw new InvalidOperationException($"[{GetType().Name}] has no entity yet");
        set => _entity = value;
    }

    public bool HasEntity => _entity is not null;

    /// <summary>What the component subscribed; ends with its scene object.</summary>
    protected CompositeDisposable Disposable { get; } = [];

    public virtual void SetEntity(GameEntity entity)
    {
        Entity = entity;
        Init();
    }

    /// <summary>Adds the entity component and does the start-up work. The dependencies are there already.</summary>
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

/// <summary>Gives its entity the very component that was authored on the object.</summary>
public abstract class ObjectComponent<TComponent> : ObjectComponent where TComponent : class, IComponent, new()
{
    public TComponent Component { get; init; } = new();

    public override void Init() => Entity.AddComponent(GameLookup<TComponent>.Index, Component);
}
