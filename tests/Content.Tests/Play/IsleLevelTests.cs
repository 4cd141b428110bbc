/*
 * Plays through each island of the content as a scripted hero would: he accepts the battle, breaks
 * the barrier if there is one, fights the first enemies and then attacks at the gate until the
 * victory window shows. The loops have fixed limits, so an island that cannot be won fails instead
 * of running on.
 */
using System.Numerics;
using Game.Models.Character;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class IsleLevelTests
{
    /// <summary>
    /// Scenes are numbered from 1 with two digits, and the first has a name of its own: index 0
    /// gives island_01_new, index 1 island_02 and index 9 island_10.
    /// </summary>
    public static IEnumerable<object[]> Levels => Content.Isles.Isles.All.Select(static (isle, i) =>
        new object[] { i == 0 ? "island_01_new" : $"island_{i + 1:00}", isle.Name });

    [Theory]
    [MemberData(nameof(Levels))]
    public void An_island_falls_to_a_patient_hero(string scene, string name)
    {
        using var player = new HomePlayer(first: scene);
        var isle = Content.Isles.Isles.All.First(isle => isle.Name == name);
        var gate = new Vector3(isle.Gate.X, 0, isle.Gate.Y - 0.8f);
        Assert.Equal(isle.Enemies.Length, player.All<CharacterView>().Count(static unit => unit is { IsEnemy: true, HasInit: true }));
        player.WalkTo(player.Thing("Battle zone"));
        Assert.True(player.Until(() => player.Shown<UiBattleActivateView>() is not null, 4), $"Nobody offers the battle at {player.Hero.Transform.Position}");
        player.Shown<UiBattleActivateView>()!.ButtonBattleActivateBattle.OnClick(null!);

        if (isle.Barrier is { } barrier)
        {
            // The gate must be out of reach first, or the barrier would prove nothing. The hero
            // then strikes from 1.4 units in front of it, at most six times, and stops once a way
            // is open.
            Assert.False(player.CanReach(gate), "The way is open before the fight");
            for (var i = 0; i < 6 && !player.CanReach(gate); i++)
                player.FightAt(new Vector3(barrier.Place.X, 0, barrier.Place.Y - 1.4f));
            Assert.True(player.CanReach(gate), "The wall holds");
        }

        foreach (var (_, place) in isle.Enemies.Take(3))
            player.FightAt(new Vector3(place.X, 0, place.Y));
        for (var i = 0; i < 5 && player.Shown<UiVictoryView>() is null; i++)
            player.FightAt(gate);

        Assert.True(player.Until(() => player.Shown<UiVictoryView>() is not null, 10), $"No victory; the hero is at {player.Hero.Transform.Position}");
        Assert.Equal([], player.Errors);
    }
}
