/*
 * Lets a Settler play the home island for a long stretch of game time, once from a new game and
 * once from the last bundled save with its buildings raised to their highest level. The first test
 * ends when the level is reached or Reach throws a TimeoutException. The second alternates the
 * settler's errands with a check for standstill until its time is over.
 */
using System.Globalization;
using Game.Buildings;
using Game.Saves;
using Game.UiViews.Console;

namespace Content.Tests.Play;

/// <summary>
/// Environment variables allow longer runs: SETTLER_LEVEL=5 takes a minute, and HOLM_MINUTES=1440, a whole day, half an
/// hour.
/// </summary>
public sealed class SettlerTests
{
    private static readonly int Level = ReadVariable("SETTLER_LEVEL", 2);
    private static readonly int Minutes = ReadVariable("HOLM_MINUTES", 12);

    [Fact]
    public void A_new_player_reaches_the_next_level_with_what_he_earns_himself()
    {
        using var player = new HomePlayer();
        // The limit grows with the goal and is game time: level 2 gets 1200 seconds.
        new Settler(player).Reach(Level, atMost: 600 * Level);
    }

    [Fact]
    public void When_everything_is_built_no_villager_is_stuck_and_all_goods_move()
    {
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        // The save has to lie in the data folder before HomePlayer starts with this loop.
        File.WriteAllBytes(Path.Combine(loop.Module<DataFolder>().Path, GameDataDao.FileName),
            BundledSaves.Read(BundledSaves.Names.Last()));
        using var player = new HomePlayer(loop);
        foreach (var building in player.All<BuildingView>().Where(CanBeUpgraded))
            player.RunInFrame(() => building.LevelUp(building.BuildingData.MaxLevel));

        var settler = new Settler(player);
        var standstill = new Standstill(player);
        var end = player.Now + 60 * Minutes;
        while (player.Now < end)
        {
            player.CloseAllMessages();
            settler.EmptyFullPile();
            Faults.None(standstill.Look(seconds: 600));
            // This also moves the clock on: without any errand, Sell harvests or plays 3 seconds,
            // so the loop reaches its end.
            settler.Sell();
        }

        static bool CanBeUpgraded(BuildingView building) =>
            building.Entity is { HasUpgradeTrigger: true, HasCastle: false }
            && building is { HasBuildProcess: false, HasUpgradeProcess: false }
            && building.Level < building.BuildingData.MaxLevel;
    }

    private static int ReadVariable(string name, int defaultValue) =>
        int.Parse(Environment.GetEnvironmentVariable(name) ?? $"{defaultValue}", CultureInfo.InvariantCulture);
}
