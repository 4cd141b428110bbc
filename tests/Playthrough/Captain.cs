using Content.Tests.Play;
using Game.UiViews;
using Game.Units;

namespace Playthrough;

/// <summary>Sails out, fights and comes home.</summary>
internal sealed class Captain(HomePlayer player)
{
    /// <summary>Seconds after which a fight has gone on for too long.</summary>
    private const double LongestFight = 15 * 60;

    private readonly Gunner _gunner = new(player);

    /// <summary>Whoever reads how few seconds he has left doesn't wait until his wounds have healed.</summary>
    private bool IsLastChance => player.Shown<UiLevelNumberView>() is { TextDefeatTimer.Object.IsActiveInHierarchy: true };

    public int Wins { get; private set; }

    public int Defeats { get; private set; }

    /// <returns>False if he has to come back another time, or stronger.</returns>
    public bool Sail()
    {
        player.WalkTo(player.Thing("Journey zone"));
        player.Play(3);
        if (player.Screen<UiBattleActivateView>() is null || player.Screen<UiLevelUpView>() is not null)
            return true;
        return Embark() && Conquer();
    }

    /// <summary>From the beach until he is home again, whatever has held him up before.</summary>
    /// <returns>He has won.</returns>
    public bool Conquer()
    {
        if (player.Shown<UiBattleResultBase>() is null)
            player.StartBattle();
        Fight();
        return GoHome();
    }

    /// <summary>From the pier to the beach.</summary>
    /// <returns>False if he hasn't come to strength yet.</returns>
    public bool Embark()
    {
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 20);
        player.WaitForScreen<UiBattleActivateMapView>();
        player.Play(2);
        if (!player.Screen<UiBattleActivateMapView>()!.ButtonBattleActivateMap.Object.Active)
        {
            // Strength comes back by itself.
            player.Press<UiBattleActivateMapView>(static map => map.ButtonClose, atMost: 20);
            return false;
        }

        player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap, atMost: 20);
        player.WaitUntil(() => player.Has("Battle zone"), 30);
        player.Play(8);
        return true;
    }

    /// <returns>He has won.</returns>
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

        // Winners are shown where they could sail next.
        if (!player.Until(() => player.Has("Journey zone"), 15))
            player.Press<UiBattleActivateMapView>(static map => map.HomeBtn, atMost: 10);
        player.WaitUntil(() => player.Has("Journey zone"), 40);
        player.Play(10);
        return hasWon;
    }

    private void Fight()
    {
        for (var end = player.Now + LongestFight; player.Shown<UiBattleResultBase>() is null;)
        {
            if (player.Now > end)
                throw new TimeoutException(
                    $"The fight doesn't end; the arrow is at {player.Arrow}, the nearest enemy at {NearestFoe()}");
            // On his way he comes upon the ballista, and nobody walks while he aims.
            if (_gunner.IsAiming)
                _gunner.Shoot();
            // Whoever has fallen is offered help that has its price.
            if (player.Shown<UiRewardBase>() is { } find && player.CanPress(find.ButtonClose))
                player.Press<UiRewardBase>(static offer => offer.ButtonClose, atMost: 5);
            else if (!player.HasHero)
                player.Play(2);
            else if (IsLastChance)
                player.WalkTo(Goal(), atMost: 3);
            else
                player.FightAt(Goal());
        }
    }

    private Vector3 Goal() =>
        Conqueror.Errand(player) ?? player.Arrow ?? NearestFoe() ?? player.Hero.Transform.Position;

    /// <summary>Nobody points at raiders who can be seen.</summary>
    private Vector3? NearestFoe()
    {
        if (!player.HasHero)
            return null;
        var place = player.Hero.Transform.Position;
        return player.All<CharacterView>().Where(static unit => unit is { HasInit: true, IsEnemy: true })
            .MinBy(foe => Vector3.Distance(foe.Transform.Position, place))?.Transform.Position;
    }
}
