using Content.Tests.Play;
using Game.Battle;
using Game.Units;

namespace Playthrough;

/// <summary>Decides where the hero goes next in a battle.</summary>
internal static class BattleGoal
{
    /// <summary>Enemy infirmaries within this distance come first, since they would heal the enemies nearby.</summary>
    private const float InfirmaryRange = 9;

    /// <summary>Enemies within this distance come before the goal of the arrow.</summary>
    private const float EnemyRange = 8;

    public static Vector3 Choose(HomePlayer player)
    {
        var hero = player.Hero.Transform.Position;
        var infirmary = player.All<OcSquadRepair>().Find(infirmary => infirmary.Object.IsActiveInHierarchy
            && Vector3.Distance(infirmary.Transform.Position, hero) < InfirmaryRange);
        if (infirmary is not null)
            return player.Beside(infirmary.Transform.Position);

        if (FindErrand(player) is { } errand)
            return errand;

        var enemies = FindEnemies(player).Select(static unit => unit.Transform.Position)
            .OrderBy(enemy => Vector3.Distance(enemy, hero)).ToList();
        if (enemies.Count > 0 && Vector3.Distance(enemies[0], hero) < EnemyRange && player.CanReach(enemies[0]))
            return enemies[0];

        return player.Arrow is { } arrow ? player.Beside(arrow) : enemies.FirstOrDefault(player.CanReach, hero);
    }

    /// <summary>
    /// Returns the position of a task that only the hero can do: capturing the castle, or turning a winch behind a wall once
    /// its path is free.
    /// </summary>
    public static Vector3? FindErrand(HomePlayer player)
    {
        // The arrow disappears close to the castle.
        var castle = player.All<CompleteLevelTriggerZone>()
            .Find(static castle => castle.TriggerZone?.Object.IsActiveInHierarchy == true);
        if (castle is not null)
            return castle.TriggerZone!.Transform.Position;

        var activeWinch = player.All<Winch>().Find(static winch => winch.TriggerZone.Object.IsActiveInHierarchy);
        if (activeWinch is null)
            return null;

        var winch = activeWinch.TriggerZone.Transform.Position;
        return player.CanReach(winch, within: 0.5f) ? winch : FindBarrier(player, winch);
    }

    /// <summary>Returns the position beside the barrier that is nearest to the winch, of those that the hero can reach.</summary>
    private static Vector3? FindBarrier(HomePlayer player, Vector3 winch)
    {
        var barriers = player.All<OcBuildingTarget>()
            .Where(static target => target.Object.Name.Contains("barrier") && !target.IsNonDestructible)
            .OrderBy(barrier => Vector3.Distance(barrier.Transform.Position, winch));
        foreach (var barrier in barriers)
        {
            var position = player.Beside(barrier.Transform.Position);
            if (player.CanReach(position, within: 0.5f))
                return position;
        }

        return null;
    }

    /// <summary>Returns all visible enemies. Those waiting in their infirmary are inactive.</summary>
    private static IEnumerable<CharacterView> FindEnemies(HomePlayer player) => player.All<CharacterView>()
        .Where(static unit => unit is { HasInit: true, IsEnemy: true, Object.Active: true });
}
