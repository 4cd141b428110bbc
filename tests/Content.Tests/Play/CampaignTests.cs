/*
 * Plays one long campaign with a simulated player: soldiers are trained, sail out, win an island,
 * come home with the reward, are replaced, and lose the next battle. SailOut and GoHome must
 * alternate, because the first needs the journey zone at home and the second the result window of
 * a battle. Soldiers reads the army anew each time, so it follows losses and recruits.
 */
using Game.Tables;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

/// <summary>The army's journey from the barracks to the islands and back.</summary>
public sealed class CampaignTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Soldiers_trained_at_home_take_an_island_and_the_next_one_can_be_lost()
    {
        _player.Building("BuildingBarracks1").LevelUp();
        Assert.True(_player.Until(() => Soldiers.Count == 3, 15), $"{Soldiers.Count} soldiers were trained");

        SailOut();
        Assert.Equal(3, Soldiers.Count);

        // Notes where each soldier stands, first to show that nobody moves before the battle and
        // then that everybody advances.
        var ranks = Soldiers.ToDictionary(static soldier => soldier, static soldier => soldier.Transform.Position);
        _player.Play(3);
        Assert.All(ranks, static rank => Assert.Equal(rank.Value, rank.Key.Transform.Position));

        _player.Give("Tickets", 1);
        var coins = _player["RegularCoins"];
        _player.StartBattle();
        _player.Play(4);
        // Fallen soldiers are left out; those still there must have advanced more than 2 units
        // along Z.
        Assert.All(ranks, static rank => Assert.True(
            !rank.Key.Exists() || rank.Key.Transform.Position.Z > rank.Value.Z + 2, "a soldier stays behind"));

        // Twelve targets at most. If there is no victory by then, the next statement fails on the
        // missing window.
        for (var i = 0; i < 12 && _player.Shown<UiVictoryView>() is null; i++)
            _player.FightAt(FindTarget());

        var promised = int.Parse(_player.Shown<UiVictoryView>()!.CurrencyViewButtonTickets.TextAmount.Value);
        var ofStars = _player.GetService<GameData>().GetDataBase<IslandsData>().GetRewardByStarsCount(0, 3)
            .First(static reward => reward.Id == "RegularCoins").Amount;
        // The button for tickets must promise at least double the coins for three stars: with 50
        // in the table, 100 or more.
        Assert.True(promised >= 2 * ofStars, $"{promised} for twice {ofStars}");

        GoHome<UiVictoryView>(static result => result.ButtonTickets);
        Assert.Equal(coins + promised, _player["RegularCoins"]);

        Assert.True(_player.Until(() => Soldiers.Count == 3, 15), "nobody fills the ranks again");

        SailOut();
        _player.StartBattle();
        Kill(_player.Hero);
        _player.Play(7);
        // The hero's death alone must not end the battle while his soldiers live.
        Assert.Null(_player.Shown<UiDefeatView>());

        // The property returns a new list, so deaths can't disturb the loop.
        Soldiers.ForEach(Kill);
        GoHome<UiDefeatView>(static result => result.ButtonClose);
    }

    /// <summary>Soldiers who still wait on the island to be recruited aren't included.</summary>
    private List<CharacterView> Soldiers =>
        [.. _player.GetService<ICharactersController>().Players.Where(static unit => !unit.IsMainPlayer)];

    /// <summary>
    /// Returns the next target of a player who wants to win: enemies, then their buildings, and finally the castle.
    /// </summary>
    private Vector3 FindTarget()
    {
        // A capture zone goes before everything else, even before living enemies.
        if (_player.Has("Capture zone"))
            return _player.PositionOf("Capture zone");
        if (_player.GetService<ICharactersController>().Enemies is [var raider, ..])
            return raider.Transform.Position;

        var building = _player.All<OcBuildingTarget>()
            .Find(static building => building is { CurrentHealth: > 0, IsNonDestructible: false });
        // With nothing left to attack, the hero's own position keeps him where he is.
        return (building?.Transform ?? _player.Hero.Transform).Position;
    }

    private static void Kill(CharacterView unit) =>
        unit.TakeDamage(unit.Health.Value);

    private void GoHome<T>(Func<T, Button> choose) where T : UiBattleResultBase
    {
        _player.Press(choose, atMost: 130);
        // The journey zone serves as the sign that the home island has been loaded.
        Assert.True(_player.Until(() => _player.Has("Journey zone"), 20), "he doesn't come home");
        _player.Play(10);
    }

    private void SailOut()
    {
        _player.WalkTo(_player.PositionOf("Journey zone"));
        _player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
        _player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap, atMost: 5);
        Assert.True(_player.Until(() => _player.Has("Battle zone"), 20), "the ship doesn't sail");
        _player.Play(8);
    }
}
