using R3;

namespace Game.Entities;

public static class EntityExtensions
{
    /// <summary>Emits the entity when it is destroyed. Later entities that reuse the same instance are ignored.</summary>
    public static Observable<TEntity> OnDestroyEntityAsObservable<TEntity>(this TEntity entity)
        where TEntity : Entity =>
        Observable.FromEvent<Action<Entity>, TEntity>(
            static emit => destroyed => emit((TEntity)destroyed),
            handler => entity.AfterDestroy += handler,
            handler => entity.AfterDestroy -= handler);
}
