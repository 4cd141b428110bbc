// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Battle;
using Game.Components.Buildings;
using Game.Components.Characters;
using Game.Entities;
using Game.Harvest;
using Game.Trade;
using Game.Units;
using Game.World;

/// <summary>
/// Routes the arrival of Destroyed on a game entity to OnGameDestroyed handlers: GameEventSystems
/// registers the event system, whose Call reads the listener component and invokes its delegate
/// with the changed entity.
/// </summary>
public delegate void OnGameDestroyed(GameEntity entity);

public sealed class GameDestroyedListenerComponent : ListenerComponent<OnGameDestroyed>
{
    /// <summary>
    /// With no handler attached Delegate is null, and the call does nothing.
    /// </summary>
    public void Invoke(GameEntity entity) => Delegate?.Invoke(entity);
}

public sealed class GameDestroyedEventSystem(GameContext context)
    : SelfEventSystem<GameEntity>(context, GameComponentsLookup.Destroyed, ComponentChange.Added,
        GameComponentsLookup.GameDestroyedListener)
{
    /// <summary>
    /// The watched component is dropped because OnGameDestroyed carries just the entity.
    /// </summary>
    protected override void Call(GameEntity listener, GameEntity changed, IComponent? watched) =>
        listener.GameDestroyedListener.Invoke(changed);
}

public sealed class GameEventSystems : Feature
{
    public GameEventSystems(GameContext context)
    {
        Add(new GameDestroyedEventSystem(context));
    }
}
