// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;
using Game.Components.Buildings;
using Game.Components.Characters;
using Game.Ecs.Game.Common.Components;
using Game.Ecs.Game.Common.Components.Flags;
using Game.Ecs.Game.Components;
using Game.Ecs.Game.Features.DestroyWhenPlayerStayTime;
using Game.Ecs.Game.Features.DropItemOnDestroy;
using Game.Ecs.Game.Features.DynamicCameraZone;
using Game.Ecs.Game.Features.GiveItemOnDestroy;
using Game.Ecs.Game.Features.SaveDestroyedMapGuid.Components;
using Game.Ecs.Game.Features.TriggerZones.Components;
using Game.EcsCore.Common.Components;
using Game.ObjectComponents.Characters;

public delegate void OnGameDestroyed(GameEntity entity);

public sealed class GameDestroyedListenerComponent : ListenerComponent<OnGameDestroyed>
{
    public void Invoke(GameEntity entity) => Delegate?.Invoke(entity);
}

public sealed class GameDestroyedEventSystem(GameContext context)
    : SelfEventSystem<GameEntity>(context, GameComponentsLookup.Destroyed, ComponentChange.Added,
        GameComponentsLookup.GameDestroyedListener)
{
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
