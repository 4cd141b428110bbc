// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

/// <summary>
/// Creates GameEntity objects from ids and gives access to the one entity flagged as player, found
/// through the Player group.
/// </summary>
public sealed class GameContext()
    : Context<GameEntity>(Description, static id => new GameEntity(id))
{
    private static readonly ContextInfo Description =
        new("Game", GameComponentsLookup.ComponentNames, GameComponentsLookup.ComponentTypes);

    public GameEntity? PlayerEntity =>
        GetGroup(GameMatcher.Player).GetSingleEntity();

    public bool IsPlayer
    {
        get => PlayerEntity is not null;
        // Passes the current holder, possibly null, and a callback that flags an entity.
        set => SetUnique(PlayerEntity, value, static entity => entity.IsPlayer = true);
    }
}
