using Content.Tests.Play;
using Game.UiViews;
using Game.Units;

namespace Playthrough;

/// <summary>Sails to enemy islands, fights there and returns home.</summary>
internal sealed class Captain(HomePlayer player)
{
    /// <summary>Maximum length of a battle, in seconds.</summary>
    private const double MaxBattleSeconds = 15 * 60;

    private readonly BallistaUser _ballistaUser = new(player);

    /// <summary>
    /// Whether the countdown to defeat is running. The player then attacks without waiting for the hero to heal.
    /// </summary>
    private bool IsLastChance => player.Shown<UiLevelNumberView>() is { TextDefeatTimer.Object.IsActiveInHierarchy: true };

    public int Wins { get; private set; }

    public int Defeats { get; private set; }

    /// <returns>False if the player has to try again later or come back stronger.</returns>
    public bool Sail()
    {
        player.WalkTo(player.PositionOf("Journey zone"));
        player.Play(3);
        if (player.Screen<UiBattleActivateView>() is null || player.Screen<UiLevelUpView>() is not null)
            return true;

        return Embark() && Conquer();
    }

    /// <summary>Fights the battle on the current island and returns home, also after an interruption.</summary>
    /// <returns>Whether the battle was won.</returns>
    public bool Conquer()
    {
        if (player.Shown<UiBattleResultBase>() is null)
            player.StartBattle();
        Fight();
        return GoHome();
    }

    /// <summary>Travels from the pier to the enemy island.</summary>
    /// <returns>False if there isn't enough energy for the journey.</returns>
    public bool Embark()
    {
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 20);
        player.WaitForScreen<UiBattleActivateMapView>();
        player.Play(2);
        if (!player.Screen<UiBattleActivateMapView>()!.ButtonBattleActivateMap.Object.Active)
        {
            // Energy comes back over time.
            player.Press<UiBattleActivateMapView>(static map => map.ButtonClose, atMost: 20);
            return false;
        }

        player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap, atMost: 20);
        player.WaitUntil(() => player.Has("Battle zone"), 30);
        player.Play(8);
        return true;
    }

    /// <returns>Whether the battle was won.</returns>
    public bool GoHome()
    {
        var hasWon = player.Shown<UiVictoryView>() is not null;
        if (hasWon)
        {
            Wins++;
            player.Press<UiVictoryView>(static result => result.ButtonClose, atMost: 15);
        }
        else
        {
            Defeats++;
            player.Press<UiDefeatView>(static result => result.ButtonClose, atMost: 15);
        }

        // After a victory the map opens and offers the next islands.
        if (!player.Until(() => player.Has("Journey zone"), 15))
            player.Press<UiBattleActivateMapView>(static map => map.HomeBtn, atMost: 10);
        player.WaitUntil(() => player.Has("Journey zone"), 40);
        player.Play(10);
        return hasWon;
    }

    private void Fight()
    {
        var end = player.Now + MaxBattleSeconds;
        while (player.Shown<UiBattleResultBase>() is null)
        {
            if (player.Now > end)
            {
                throw new TimeoutException(
                    $"The battle takes too long: the arrow is at {player.Arrow}, the nearest enemy at {FindNearestEnemy()}");
            }

            // Walking may bring the hero to the ballista, and he can't walk while aiming.
            if (_ballistaUser.IsAiming)
                _ballistaUser.Shoot();

            // Declines the paid offer of help after the hero was defeated.
            if (player.Shown<UiRewardBase>() is { } window && player.CanPress(window.ButtonClose))
                player.Press<UiRewardBase>(static offer => offer.ButtonClose, atMost: 5);
            else if (!player.HasHero)
                player.Play(2);
            else if (IsLastChance)
                player.WalkTo(ChooseGoal(), atMost: 3);
            else
                player.FightAt(ChooseGoal());
        }
    }

    private Vector3 ChooseGoal() =>
        BattleGoal.FindErrand(player) ?? player.Arrow ?? FindNearestEnemy() ?? player.Hero.Transform.Position;

    /// <summary>Position of the nearest enemy. The arrow doesn't point at enemies that are visible.</summary>
    private Vector3? FindNearestEnemy()
    {
        if (!player.HasHero)
            return null;

        var hero = player.Hero.Transform.Position;
        return player.All<CharacterView>().Where(static unit => unit is { HasInit: true, IsEnemy: true })
            .MinBy(enemy => Vector3.Distance(enemy.Transform.Position, hero))?.Transform.Position;
    }
}
