using Content.Islands;
using Game.App;
using Game.Saves;
using Game.Tables;
using Game.World;

namespace Content.Tests.Play;

/// <summary>
/// On enemy islands the arrow leads along paths, around rocks and through barriers that can be destroyed. From the eleventh
/// island on, there are more of all these.
/// </summary>
public sealed class IslandArrowTests
{
    private const double MaxBattleSeconds = 15 * 60;

    public static IEnumerable<object[]> Scenes => Island.All().Where(static island => island.Number > 10)
        .Select(static island => new object[] { island.Scene });

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Following_the_arrow_is_enough_to_take_the_island_even_after_a_defeat_of_the_hero(string scene)
    {
        using var player = new HomePlayer(first: scene);
        var newcomer = new Newcomer(player);
        var scenes = player.GetService<ISceneController>();
        var battle = player.GetService<IBattleController>();

        // The player has no soldiers and rests after each fight, which must not count as giving up.
        player.GetService<GameData>().defeatTravelDelayTime = float.MaxValue;
        var end = player.Now + MaxBattleSeconds;
        var fall = player.Now + 30;

        // The simulated player closes the result and sails home by himself.
        while (scenes.IsTravelLevel)
        {
            Assert.True(player.Now < end, $"{player.Situation} Raiders left: "
                + string.Join("; ", player.Raiders.Select(static unit => unit.Transform.Position))
                + $" He {string.Join(", ", newcomer.Diary.TakeLast(8))}");

            // Only the path is tested, so the hero can't lose a fight.
            if (player.HasHero)
            {
                player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Health, 1e6f);
                player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Damage, 1000);
            }

            if (player.Now > fall)
            {
                fall = double.MaxValue;
                player.RunInFrame(() => player.Hero.TakeDamage(1e7f));
            }

            newcomer.Follow();
        }

        Assert.True(battle.IsBattleWinInTravel);
        Assert.Equal(double.MaxValue, fall);
    }
}
