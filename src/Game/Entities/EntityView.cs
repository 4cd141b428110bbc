namespace Game.Entities;

/// <summary>Base class of buildings and units. The scene object and its entity are always destroyed together.</summary>
public abstract class EntityView : LinkableView<GameEntity>
{
    private GameEntity? _entity;

    /// <summary>The linked entity. Available from the link on, even after the entity was destroyed.</summary>
    public GameEntity Entity
    {
        get => _entity ?? throw new InvalidOperationException($"[{GetType().Name}] has no entity yet");
        set => _entity = value;
    }

    public bool HasEntity => _entity is not null;

    protected override void Subscribe(GameEntity entity, Subscriptions unsubscribe) => Entity = entity;

    protected override void OnUnsubscribe() => Entity.IsDestroyed = true;

    protected override void OnClear()
    {
        try
        {
            if (Transform.Exists())
                Object.Destroy();
        }
        catch (Exception exception)
        {
            Log.Error($"[{GetType().Name}] Entity: {_entity}", this);
            Log.Exception(exception, this);
        }
    }
}
