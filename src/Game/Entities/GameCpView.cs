/*
 * Supplies the component index that CpView needs, looked up by component type, for views of game
 * entities.
 */
namespace Game.Entities;

/// <inheritdoc/>
public abstract class GameCpView<TComponent, TValue> : CpView<GameEntity, TComponent, TValue>
    where TComponent : EpComponent<TValue>
    where TValue : class
{
    protected override int ComponentIndex => GameLookup<TComponent>.Index;
}
