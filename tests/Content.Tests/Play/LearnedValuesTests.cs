using Game.Controllers.Currencies;
using Game.Controllers.Upgrades;
using Game.Dao.BalanceMigrations;
using Game.Models.Buffs;
using Game.Models.Character;
using Game.Models.GameZones;
using Game.Models.Technologies;
using Game.Models.Upgrades;
using Game.Providers;
using Game.Services.Buffs;

namespace Content.Tests.Play;

/// <summary>What the tables promise is what the player meets.</summary>
public sealed class LearnedValuesTests
{
    [Fact]
    public void Every_technology_is_felt()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var (hut, orchard) = (player.Building("BuildingLumberHut"), player.Building("BuildingOrchard1"));
        hut.LevelUp();
        orchard.LevelUp();
        player.Play(5);
        var before = Read();
        var tables = player.Ask<ITechnologiesDataProvider>().GetTechnoSequencesData();
        foreach (var (id, levels) in tables)
        {
            foreach (var _ in levels)
            {
                player.Ask<IUpgradeTechnologiesSequenceController>().Claim(id);
                player.Ask<TechnologyLessons>().Apply(id);
            }
        }

        var after = Read();
        foreach (var (id, value) in before)
        {
            var promised = tables[id].Sum(static level => level.ValueY.Length > 0 ? level.GetFloatParseValueY() : level.GetFloatParseValueX());
            Assert.True(MathF.Abs(MathF.Abs(after[id] - value) - promised) < 0.01f,
                $"{id} promises {promised} and changes {value} to {after[id]}");
        }

        Assert.False(player.Building("BuildingKitchen").IsLocked);
        Assert.Equal("", string.Join('\n', player.Errors));

        Dictionary<string, float> Read()
        {
            var prices = player.Ask<ICurrencyController>();
            var woodcutter = player.All<CharacterView>().First(static unit => unit.CharacterDataId == "BotWoodcutter");
            var buffs = player.Ask<IBuffService>();
            buffs.AddEffect(EBuffType.IncreaseObjectDamage);
            player.Play(0.05);
            using var _ = player.Ask<Game.Ecs.Buff.IBuffGroupUtils>().GetBuffGroup(out var running);
            return new Dictionary<string, float>
            {
                ["tech_wood_price"] = prices.GetAmountWithUpgrade("Wood"),
                ["tech_stone_price"] = prices.GetAmountWithUpgrade("Stone"),
                ["tech_baking"] = prices.GetAmountWithUpgrade("Bread"),
                ["tech_hero_speed"] = player.Hero.SpeedMove,
                ["tech_woodcutter_attack"] = woodcutter.DamageObjects,
                ["tech_woodcutter_speed"] = woodcutter.SpeedMove,
                ["tech_buyer_orders"] = player.Ask<IUpgradeCitizenXOrderSizeByY>().GetUpgradeValue("BotBuyer", 100),
                ["tech_apple_store"] = orchard.Entity.BuildingCollectionZone.Data.MaxResourceAmount(1),
                ["tech_regrowth"] = hut.Object.GetInChildren<InteractiveObject>()!.RepairTime,
                ["tech_chest_coins"] = player.Ask<IUpgradeRWCoinsMultPlusX>().GetUpgradeValue(1),
                ["tech_boost_time"] = MathF.Ceiling(running.Last(static buff => !buff.IsDestroyed).Duration.Seconds),
            };
        }
    }

    [Fact]
    public void A_new_balance_can_teach_what_old_players_missed()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Give("Xp", 46);
        var speed = player.Hero.SpeedMove;
        foreach (var level in new[] { 2, 1 })
        {
            var migration = new UpgradesAddPlayerLevelMigration
            {
                Name = "Light feet",
                VersionString = "1.0.0",
                PlayerLevel = level,
                Upgrades = new Dictionary<string, int> { ["tech_hero_speed"] = 1, ["forgotten"] = 3 },
            };
            player.Ask<Engine.Composition.Container>().Inject(migration);
            migration.Migrate(Migration.MigrationEventArgs.Empty);
            Assert.Equal(speed + (level == 1 ? 0.3f : 0), player.Hero.SpeedMove, 0.01f);
        }
    }

    [Fact]
    public void Every_line_makes_the_hero_what_it_says()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var (training, upgrades) = (player.Ask<HeroTraining>(), player.Ask<IUpgradeSequenceController>());
        foreach (var line in training.Lines.ToArray())
        {
            var start = upgrades.GetValue(line.Type, player.Hero);
            foreach (var _ in line.Sequence)
                upgrades.UpgradeCharacter(player.Hero, line.Type);
            var promised = line.Sequence[^1].Value + (line.ApplyType == EUpgradeSequenceApplyType.Add ? start : 0);
            Assert.Equal(promised, upgrades.GetValue(line.Type, player.Hero), 0.01f);
            Assert.Null(training.NextOf(line.Type));
        }

        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
