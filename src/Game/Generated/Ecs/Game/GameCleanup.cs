// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

public sealed class DestroyGameEntitiesWithDestroyedSystem(GameContext context)
    : DestroyMembersSystem<GameEntity>(context.GetGroup(GameMatcher.Destroyed));

public sealed class GameCleanupSystems : SystemGroup
{
    public GameCleanupSystems(GameContext context) => Add(new DestroyGameEntitiesWithDestroyedSystem(context));
}
