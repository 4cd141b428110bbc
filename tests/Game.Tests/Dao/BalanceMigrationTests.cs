using Engine.Storage;
using Game.Controllers.Currencies;
using Game.Dao.BalanceMigrations;
using Game.Models.Currency;
using Game.Settings;
using Game.Settings.Tables;
using Game.Tests.Buildings;
using Migration;
using Support;

namespace Game.Tests.Dao;

public sealed class BalanceMigrationTests
{
    private const string Version = "1.1.0";

    [Fact]
    public void Buildings_get_the_levels_that_a_new_balance_wants()
    {
        using var village = new Village();
        string[] ids = ["Castle", "Hut", "Mill", "Well"];
        foreach (var id in ids)
            village.Plot(id, standsFromTheStart: true);
        village.Open();

        // Hut must end at 3, the last number of the middle entry. The entry after it begins with 3
        // but must not act on this new level. The id without a plot has to be passed over.
        Run(new BuildingLevelMigration
        {
            Name = "steps",
            VersionString = Version,
            Buildings = new Dictionary<string, BuildingLevel[]>
            {
                ["Hut"] = [new(2, 3, 1), new(0, 1, 3), new(3, 3, 2)],
                ["torn down long ago"] = [new(0, 3, 1)],
            },
        });
        // Hut at 3 lifts Mill to 2 but isn't itself lowered to 1. Castle only reaches 2 in the
        // next migration, so Well stays at 1.
        Run(new BuildingMigration
        {
            Name = "needs",
            VersionString = Version,
            BuildingDependencies =
            [
                new(new("Hut", 3), new BuildingInfo("Mill", 2), new BuildingInfo("Hut", 1)),
                new(new("Castle", 2), new BuildingInfo("Well", 3)),
            ],
        });
        // Castle takes over the 2 that Mill got just before, so this has to run last.
        Run(new Migration_0_15_0 { Name = "heirs", VersionString = Version, Settings = [("Mill", "Castle")] });

        Assert.Equal([2, 3, 2, 1], ids.Select(id => village[id].Level));
        Assert.Equal([2, 3, 2, 1], ids.Select(id => village.Record.LevelVo.BuildingVo[id].Level));

        void Run(ABalanceMigrationStrategy migration)
        {
            village.Container.Inject(migration);
            migration.Migrate(MigrationEventArgs.Empty);
        }
    }

    [Fact]
    public void Islands_taken_before_they_gave_tokens_pay_them_once()
    {
        var paid = new List<long>();
        using var game = new SavedGame();
        var token = new CurrencyData { Name = "Token" };
        var islands = new IslandsData { GameData = game.Settings };
        for (var stars = 3; stars < 6; stars++)
            islands.TableData.Add(new() { Rewards = { [1] = new() { Currency = "Token", Stars3 = stars } } });
        game.Loop.Module<Assets>().Add("Game/Currency/Token", token);
        game.Loop.Module<Assets>().Add(GameData.PATH_CONFIGS_DATA + nameof(IslandsData), islands);
        game.Level.Bind(StandIn.For<ICurrencyController>((nameof(ICurrencyController.AddCurrency),
            (CurrencyAmount amount, bool _, bool _, bool _) => paid.Add(amount.Amount))));
        game.Start();
        // Index 2 leaves two islands behind, worth 3 + 4 = 7. The third, worth 5, isn't paid.
        game.SetCurrentLevelIndex(2);

        var migration = new TokenAddIslandCompleteMigration { Name = "t", VersionString = Version, TokenCurrencyData = token };
        game.Level.Inject(migration);
        migration.Migrate(MigrationEventArgs.Empty);
        // The second run must add no payment, not even one of zero, because the list is compared
        // as a whole.
        migration.Migrate(MigrationEventArgs.Empty);

        Assert.Equal([7], paid);
    }
}
