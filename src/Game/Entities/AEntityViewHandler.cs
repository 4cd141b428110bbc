/*
 * Turns the untyped call into a typed one for subclasses. View is assigned before the typed
 * Initialize runs, so it can be used there; an entity or view of another type throws
 * InvalidCastException.
 */
using Game.Ui;

namespace Game.Entities;

/// <summary>Base class of handlers for one class of views.</summary>
public abstract class AEntityViewHandler<TEntity, TView> : IEntityViewHandler where TEntity : Entity where TView : UiView
{
    protected TView View { get; private set; } = null!;

    public abstract void Initialize(TEntity entity, TView view);

    public void Initialize(Entity entity, object view)
    {
        View = (TView)view;
        Initialize((TEntity)entity, View);
    }
}

/// <inheritdoc/>
public abstract class AGameEntityViewHandler<TView> : AEntityViewHandler<GameEntity, TView> where TView : UiView;
