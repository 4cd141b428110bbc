using Content.Islands;
using Game.Battle;
using Game.Tables;
using Game.Units;
using Game.Upgrades;
using Game.World;

namespace Content.Tests.Play;

/// <summary>
/// On islands the arrow leads along ways, round rocks and through whatever can be beaten down. From the eleventh on there are
/// more of all of these.
/// </summary>
public sealed class IslandArrowTests
{
    private const double LongestBattle = 15 * 60;

    public static IEnumerable<object[]> Scenes => Island.All().Where(static island => island.Number > 10)
        .Select(static island => new object[] { island.Scene });

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Whoever_only_follows_the_arrow_takes_the_island_and_finds_back_after_a_fall(string scene)
    {
        using var player = new HomePlayer(first: scene);
        var newcomer = new Newcomer(player);
        var (scenes, battle) = (player.Ask<ISceneController>(), player.Ask<IBattleController>());
        // He has no soldiers, and rests after each fight: nobody shall think that he has given up.
        player.Ask<GameData>().defeatTravelDelayTime = float.MaxValue;
        var (end, fall) = (player.Now + LongestBattle, player.Now + 30);
        // He reads the result by himself, and sails home.
        while (scenes.IsTravelLevel)
        {
            Assert.True(player.Now < end, $"{player.Situation} Raiders left: {string.Join("; ", player.All<CharacterView>()
                .Where(static unit => unit is { IsEnemy: true, HasInit: true }).Select(static unit => unit.Transform.Position))}"
                + $" He {string.Join(", ", newcomer.Diary.TakeLast(8))}");
            // The way is all that counts here.
            if (player.HasHero)
            {
                player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Health, 1e6f);
                player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Damage, 1000);
            }

            if (player.Now > fall)
            {
                fall = double.MaxValue;
                player.Happen(() => player.Hero.ApplyDamage(new DamageData(1e7f, null), isBaseTarget: true));
            }

            newcomer.Follow();
        }

        Assert.True(battle.IsBattleWinInTravel);
        Assert.Equal(double.MaxValue, fall);
    }
}
