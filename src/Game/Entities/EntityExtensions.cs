using R3;

namespace Game.Entities;

public static class EntityExtensions
{
    /// <summary>Emits the entity when it is gone; what later uses its object isn't heard.</summary>
    public static Observable<TEntity> OnDestroyEntityAsObservable<TEntity>(this TEntity entity)
        where TEntity : Entity =>
        Observable.FromEvent<Action<Entity>, TEntity>(
            static emit => gone => emit((TEntity)gone),
            handler => entity.AfterDestroy += handler,
            handler => entity.AfterDestroy -= handler);
}
