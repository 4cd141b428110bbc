using Game.Ui;

namespace Game.Entities;

/// <summary>Creates the handlers that are bound to a class of views.</summary>
public sealed class EntityViewHandlerFactory<TView>(Container container) : IEntityViewHandlerFactory where TView : UiView
{
    public Type ViewType => typeof(TView);

    public IEntityViewHandler Create() => container.Get<IEntityViewHandler>(ViewType);
}

public static class EntityViewHandlerContainerExtensions
{
    /// <summary>Lets each view of this class that is added to an entity get its own handler.</summary>
    public static void BindEntityViewHandler<TEntity, TView, THandler>(this Container container)
        where TEntity : Entity where TView : UiView where THandler : AEntityViewHandler<TEntity, TView>
    {
        container.Bind<THandler>().As<IEntityViewHandler>().WithId(typeof(TView)).Transient();
        container.Bind<EntityViewHandlerFactory<TView>>();
    }

    /// <inheritdoc cref="BindEntityViewHandler{TEntity, TView, THandler}"/>
    public static void BindGameEntityViewHandler<TView, THandler>(this Container container)
        where TView : UiView where THandler : AGameEntityViewHandler<TView> =>
        container.BindEntityViewHandler<GameEntity, TView, THandler>();
}
