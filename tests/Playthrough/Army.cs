/*
 * Filters the player's characters anew at each access, so the results follow the battle and aren't
 * a snapshot.
 */
using Content.Tests.Play;
using Game.Units;

namespace Playthrough;

/// <summary>The player's soldiers.</summary>
internal sealed class Army(HomePlayer player)
{
    /// <summary>Number of soldiers, including those who still wait in a camp.</summary>
    public int Trained => All.Count();

    public int Marching => WithHero.Count();

    public float Health => WithHero.Sum(static soldier => soldier.Health.Value);

    private IEnumerable<CharacterView> All => player.All<CharacterView>().Where(static unit =>
        unit is { HasInit: true, IsMainPlayer: false, IsEnemy: false, IsBot: false, Object.Active: true });

    /// <summary>
    /// Soldiers who don't follow the hero lack this blackboard entry, so those waiting in a camp
    /// count as trained but not as marching.
    /// </summary>
    private IEnumerable<CharacterView> WithHero =>
        All.Where(static soldier => soldier.Blackboard.Has(BlackBoardNames.HAS_LEADER_SQUAD_FORMATION));
}
