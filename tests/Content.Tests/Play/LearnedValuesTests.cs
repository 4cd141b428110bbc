/*
 * Compares what the tables of technologies, skills and equipment promise with the numbers that the
 * running game then uses. The usual path is to measure, to learn or train through InstantUpgrades,
 * and to measure again. Read collects the values under the ids of their technologies, and
 * DamageOfHit and Sell get theirs by watching real blows and a real sale, so measuring itself lets
 * game time pass. Other tests cover migrations, old saved games, the order in which bonuses are
 * added, and timers that began with a wrong clock.
 */
using Game.App;
using Game.Buffs;
using Game.Equipment;
using Game.Goods;
using Game.Harvest;
using Game.Rewards;
using Game.Saves;
using Game.UiViews;
using Game.UiViews.Console;
using Game.Units;
using Game.Upgrades;

namespace Content.Tests.Play;

/// <summary>The values that the tables promise apply in the game.</summary>
public sealed class LearnedValuesTests
{
    [Fact]
    public void Every_technology_changes_the_value_that_it_promises()
    {
        using var player = new HomePlayer();
        string[] buildings = ["BuildingLumberHut", "BuildingQuarryHut", "BuildingShepherd", "BuildingOrchard1", "BuildingPorters",
            "BuildingScales", "BuildingWeaponsmith"];
        // Read needs the workers and zones of these buildings. Without them its lookups would find
        // no woodcutter, porter or shepherd, and First would throw.
        foreach (var id in buildings)
            player.Building(id).LevelUp();
        player.Building("BuildingWeaponsmith").SetLevel(3);
        player.Play(5);

        var before = Read(player);
        var scholar = new InstantUpgrades(player);
        var tables = player.GetService<ITechnologiesDataProvider>().GetTechnoSequencesData();
        foreach (var (id, levels) in tables)
        {
            scholar.Learn(id);
            // Each technology must have reached its last level. The id is part of both tuples only
            // so that a failure names the technology.
            Assert.Equal((id, levels.Length),
                (id, player.GetService<IUpgradeTechnologiesSequenceController>().GetOrCreateUpgradeSequenceDto(id).level));
        }

        var after = Read(player);
        foreach (var (id, value) in before)
        {
            // The levels of a technology add up, so their values are summed: levels of 1 and 2
            // promise 3. A level keeps its number in ValueY if that is filled, otherwise in
            // ValueX.
            var promised = tables[id].Sum(static level =>
                level.ValueY.Length > 0 ? level.GetFloatParseValueY() : level.GetFloatParseValueX());
            // Only the size of the change counts, because some technologies lower a value: a
            // regrowth time that falls from 10 to 7 meets a promise of 3.
            Assert.True(MathF.Abs(MathF.Abs(after[id] - value) - promised) < 0.01f,
                $"{id} promises {promised} and changes {value} to {after[id]}");
        }

        // The first check compares the price that is quoted, this one the coins that ten pieces
        // really bring.
        Assert.Equal(10 * after["tech_wood_price"], Sell(player, "Wood"));
        // These two effects are not among the numbers of Read. The kitchen was never built here,
        // and the weaponsmith was set to level 3 above, so the fourth level must come from
        // learning.
        Assert.False(player.Building("BuildingKitchen").IsLocked);
        Assert.Equal(4, player.Building("BuildingWeaponsmith").Level);
    }

    [Fact]
    public void A_balance_migration_can_add_technologies_that_old_players_missed()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Give("Xp", 46);
        var speed = player.Hero.SpeedMove;
        // The player has not come far enough for a migration meant for level 2, so his speed must
        // stay. The next one, for level 1, reaches him and brings two levels worth 1.4 together.
        Migrate(playerLevel: 2, newLevel: 2);
        Assert.Equal(speed, player.Hero.SpeedMove);

        Migrate(playerLevel: 1, newLevel: 2);
        Assert.Equal(speed + 1.4f, player.Hero.SpeedMove, 0.01f);

        // Players who have learned more keep it.
        Migrate(playerLevel: 1, newLevel: 1);
        Assert.Equal(speed + 1.4f, player.Hero.SpeedMove, 0.01f);
        var research = player.GetService<IUpgradeTechnologiesSequenceController>();
        Assert.Equal(2, research.GetOrCreateUpgradeSequenceDto("tech_hero_speed").level);

        void Migrate(int playerLevel, int newLevel)
        {
            // The entry "forgotten" goes along in each run, and Migrate has to get through it
            // without throwing.
            var migration = new UpgradesAddPlayerLevelMigration
            {
                Name = "Light feet",
                VersionString = "1.0.0",
                PlayerLevel = playerLevel,
                Upgrades = new Dictionary<string, int> { ["tech_hero_speed"] = newLevel, ["forgotten"] = 3 },
            };
            // The migration is made by hand with new, so the container has to fill in its services
            // before Migrate can use them.
            player.GetService<Engine.Composition.Container>().Inject(migration);
            migration.Migrate(Migration.MigrationEventArgs.Empty);
        }
    }

    [Fact]
    public void Old_saved_games_with_many_small_upgrade_levels_continue_with_fewer_large_ones()
    {
        using var player = new HomePlayer(isDebug: true);
        player.RunInFrame(() => player.GetService<SaveLoader>().ApplySave(BundledSaves.Read("mission-180")));
        player.Play(10);
        var training = player.GetService<HeroUpgrades>();
        var lessons = player.GetService<IUpgradeTechnologiesSequenceController>();

        // The saved game had 19, 17, 5, 6 and 2 of the old, smaller levels, and another level of the last one was being
        // researched.
        Assert.Equal(7, training.RecordOf(EUpgradeSequenceType.Damage)!.Level);
        Assert.Equal(7, training.RecordOf(EUpgradeSequenceType.Health)!.Level);
        Assert.Equal(3, training.RecordOf(EUpgradeSequenceType.Speed)!.Level);
        Assert.Equal(3, lessons.GetOrCreateUpgradeSequenceDto("tech_buyer_orders").level);
        Assert.Equal(2, lessons.GetOrCreateUpgradeSequenceDto("tech_ballista_reload").level);

        // The abilities are noted right after the old save is applied and again after the level is
        // loaded anew. Both must agree exactly, so the conversion may not depend on a restart to
        // take effect.
        var atOnce = Abilities();
        player.RunInFrame(player.GetService<ISceneController>().LoadGameLevel);
        player.Play(10);
        Assert.Equal(Abilities(), atOnce);

        (float, float, float, float, float, int) Abilities()
        {
            // The hero and the workers are looked up on each call, because loading the level may
            // replace the objects.
            var hero = player.Hero;
            var units = player.All<CharacterView>().ToLookup(static unit => unit.CharacterDataId);
            var woodcutter = units["BotWoodcutter"].First();
            return (hero.DamageCharacters, hero.MaxHealth, hero.SpeedMove, woodcutter.SpeedMove, woodcutter.DamageObjects,
                units["BotPorter"].First().MaxStack);
        }
    }

    [Fact]
    public void Boots_and_learned_speed_add_up_in_the_same_way_in_either_order()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var items = player.GetService<IInventoryItemsProvider>();
        var barefoot = player.Hero.SpeedMove;
        var boots = items.CreateItem("Boots_Rare", save: true).Guid;

        items.Equip(boots);
        // The speed is learned while the boots are on. Taking them off must leave exactly the
        // learned 1, and putting them on again, now after the learning, must give the same speed
        // as the first order did.
        player.Hero.AddTechnologiesSpeedUpgradeValue(1);
        var inBoots = player.Hero.SpeedMove;

        items.UnEquip(boots);
        Assert.Equal(barefoot + 1, player.Hero.SpeedMove, 0.001f);

        items.Equip(boots);
        Assert.Equal(inBoots, player.Hero.SpeedMove, 0.001f);
    }

    [Fact]
    public void Every_skill_gives_the_hero_the_value_that_it_shows()
    {
        using var player = new HomePlayer();
        OpenAllLines(player);
        var scholar = new InstantUpgrades(player);
        var upgrades = player.GetService<IUpgradeSequenceController>();
        var values = new Dictionary<EUpgradeSequenceType, float>();
        // ToArray takes a snapshot, so that training can change Lines without disturbing the loop.
        foreach (var line in player.GetService<HeroUpgrades>().Lines.ToArray())
        {
            var start = upgrades.GetValue(line.Type, player.Hero);
            scholar.Train(line);
            // Unlike technologies, the levels of a skill are not summed: the last one holds the
            // full value. With a start of 3 and a last value of 5, a skill of type Add gives 8,
            // and any other gives 5.
            values[line.Type] = line.Sequence[^1].Value + (line.ApplyType == EUpgradeSequenceApplyType.Add ? start : 0);
            Assert.Equal(values[line.Type], upgrades.GetValue(line.Type, player.Hero), 0.01f);
        }

        // Each new level opens a message.
        player.CloseMessagesFor(60);
        // The axe is fetched only after the training, so the values noted above do not include it,
        // and its share is added separately in the last check.
        player.WalkToPickup("PickupAxe");
        player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 8);
        var oak = player.All<InteractiveObject>()
            .Where(static thing => thing is { CanCollect: true, CollectedCurrency.Id: "Wood" })
            .MinBy(thing => player.DistanceTo(thing.Transform.Position))!;
        player.WalkTo(oak.Transform.Position, atMost: 5);

        // The axe adds 16 damage and a bonus of its own.
        Assert.Equal(values[EUpgradeSequenceType.ObjectsDamageItemTypeAxe] + 17, DamageOfHit(player, player.Hero, "Wood"));
    }

    [Fact]
    public void Each_skill_level_brings_what_its_card_promises_to_a_hero_with_the_best_equipment()
    {
        using var player = new HomePlayer();
        OpenAllLines(player);
        Wear(player, "Sword_Legendary", "Armor_Legendary", "Boots_Legendary");
        var scholar = new InstantUpgrades(player);
        // The check is left to Train: the test passes when it gets through each line without
        // throwing while the legendary items are worn.
        foreach (var line in player.GetService<HeroUpgrades>().Lines.ToArray())
            scholar.Train(line);
    }

    [Fact]
    public void Armour_reduces_damage_and_light_boots_speed_up_the_attacks_of_the_hero()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var hero = player.Hero;
        var pace = player.Hero.AttackSpeed;
        Wear(player, "Armor_Legendary", "Boots_Legendary");
        // AttackSpeed falls as the attacks get faster, so it behaves like a duration: an
        // improvement by the factor 1.2 divides it.
        Assert.Equal(pace / 1.2f, hero.AttackSpeed, 0.001f);

        var health = hero.Health.Value;
        player.RunInFrame(() => hero.TakeDamage(100, hero));
        // The armour takes off 0.055 * 1.2 = 6.6 percent, so a blow of 100 costs 93.4 health.
        Assert.Equal(100 * (1 - 0.055f * 1.2f), health - hero.Health.Value, 0.01f);
    }

    [Fact]
    public void Training_adds_to_what_technologies_gave()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Give("Xp", 1_000_000);
        var scholar = new InstantUpgrades(player);
        scholar.Learn("tech_hero_speed");

        // The speed is read between learning and training, so it already holds the technology, and
        // the training must come on top instead of replacing it.
        var speed = player.Hero.SpeedMove;
        var line = player.GetService<HeroUpgrades>().Lines.First(static line => line.Type == EUpgradeSequenceType.Speed);
        scholar.Train(line);
        Assert.Equal(speed + line.Sequence[^1].Value, player.Hero.SpeedMove, 0.01f);
    }

    [Fact]
    public void Upgrades_that_began_while_the_clock_was_ahead_take_their_usual_time_once_it_is_corrected()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Give("Xp", 1_000_000);
        player.Building("BuildingShepherd").LevelUp();
        player.Give("RegularCoins", 10_000_000);
        player.Give("Crown", 10_000);

        var lessons = player.GetService<TechnologyPurchases>();
        var training = player.GetService<HeroUpgrades>();
        const EUpgradeSequenceType shearing = EUpgradeSequenceType.ObjectsDamageItemTypeScissors;
        Assert.True(lessons.Buy("tech_stone_price") && training.Buy(training.Lines.First(static line => line.Type == shearing)));

        // Moving both start dates a year ahead imitates a clock that was wrong when the upgrades
        // began. They must be treated as beginning now, with 30 seconds left instead of a year.
        player.GetService<IUpgradeTechnologiesSequenceController>().GetOrCreateUpgradeSequenceDto("tech_stone_price")
            .TimerStartDate += TimeSpan.FromDays(365);
        training.RecordOf(shearing)!.TimerStartDate += TimeSpan.FromDays(365);
        Assert.Equal((30, 30), lessons.TimeOf("tech_stone_price")!.Value);
        Assert.Equal((30, 30), training.TimeOf(shearing)!.Value);

        player.Play(29);
        // After 29 of the 30 seconds neither may be claimed, and the "or" makes the check fail if
        // even one is.
        Assert.False(lessons.Claim("tech_stone_price") || training.Claim(shearing));

        var price = player.GetService<ICurrencyController>().GetAmountWithUpgrade("Stone");
        player.Play(3);
        // By now 32 seconds have passed and the time is up, yet the price must not change by
        // itself. Only the claim raises it, by 1.
        Assert.Equal(price, player.GetService<ICurrencyController>().GetAmountWithUpgrade("Stone"));
        Assert.True(lessons.Claim("tech_stone_price") && training.Claim(shearing));
        Assert.Equal(price + 1, player.GetService<ICurrencyController>().GetAmountWithUpgrade("Stone"));
    }

    /// <summary>
    /// Prepares a hero for training: it gives the experience and builds the places that the skills
    /// depend on. Callers read Lines only afterwards.
    /// </summary>
    private static void OpenAllLines(HomePlayer player)
    {
        player.Play(1);
        player.Give("Xp", 1_000_000);
        foreach (var id in new[] { "BuildingWeaponsmith", "BuildingQuarryHut", "BuildingShepherd", "BuildingFisher" })
            player.Building(id).LevelUp();
    }

    /// <summary>
    /// Puts on all items within a single frame, so that no frame sees the hero half equipped.
    /// </summary>
    private static void Wear(HomePlayer player, params string[] items) => player.RunInFrame(() =>
    {
        foreach (var item in items)
            player.Equip(item);
    });

    /// <summary>
    /// Measures the present value behind each technology, under its id, so that the caller can look
    /// up the promise in the tables. It is no pure reading: it starts a boost and lets workers
    /// strike, which can take up to a minute for each kind of worker.
    /// </summary>
    private static Dictionary<string, float> Read(HomePlayer player)
    {
        var units = player.All<CharacterView>().ToLookup(static unit => unit.CharacterDataId);
        var woodcutter = units["BotWoodcutter"].First();
        var porter = units["BotPorter"].First();
        var prices = player.GetService<ICurrencyController>();
        player.GetService<IBuffService>().AddEffect(EBuffType.IncreaseObjectDamage);
        // The boost needs a moment of play before it appears among the running ones.
        player.Play(0.05);
        using var _ = player.GetService<IBuffGroupUtils>().GetBuffGroup(out var running);
        // Boosts of an earlier call may still be listed, so the last one not yet destroyed is
        // taken. Its length is noted here, before the blows below use up time, and rounded up
        // later, so that 59.95 counts as 60.
        var boost = running.Last(static buff => !buff.IsDestroyed).Duration.Seconds;
        return new Dictionary<string, float>
        {
            ["tech_wood_price"] = prices.GetAmountWithUpgrade("Wood"),
            ["tech_stone_price"] = prices.GetAmountWithUpgrade("Stone"),
            ["tech_baking"] = prices.GetAmountWithUpgrade("Bread"),
            ["tech_cake"] = prices.GetAmountWithUpgrade("Cake"),
            ["tech_mango_price"] = prices.GetAmountWithUpgrade("Mango"),
            ["tech_cloth_price"] = prices.GetAmountWithUpgrade("Cloth"),
            ["tech_brick_price"] = prices.GetAmountWithUpgrade("Brick"),
            ["tech_cherry_price"] = prices.GetAmountWithUpgrade("Cherry"),
            ["tech_stew_price"] = prices.GetAmountWithUpgrade("Stew"),
            ["tech_hero_speed"] = player.Hero.SpeedMove,
            ["tech_woodcutter_attack"] = DamageOfHit(player, woodcutter, "Wood"),
            ["tech_woodcutter_speed"] = woodcutter.SpeedMove,
            ["tech_quarrier_attack"] = DamageOfHit(player, units["BotQuarrier"].First(), "Stone"),
            ["tech_quarrier_speed"] = units["BotQuarrier"].First().SpeedMove,
            ["tech_shepherd_attack"] = DamageOfHit(player, units["BotShepherd"].First(), "Wool"),
            ["tech_shepherd_speed"] = units["BotShepherd"].First().SpeedMove,
            ["tech_porter_stack"] = porter.MaxStack,
            ["tech_porter_speed"] = porter.SpeedMove,
            ["tech_buyer_orders"] = player.GetService<IUpgradeCitizenXOrderSizeByY>().GetUpgradeValue("BotBuyer", 100),
            ["tech_market_orders"] = player.GetService<IUpgradeCitizenXOrderSizeByY>().GetUpgradeValue("BotMarketBuyer", 100),
            ["tech_apple_store"] = player.Building("BuildingOrchard1").Entity.BuildingCollectionZone.Data.MaxResourceAmount(1),
            ["tech_regrowth"] = player.Building("BuildingLumberHut").Object.GetInChildren<InteractiveObject>()!.RepairTime,
            ["tech_rock_regrowth"] = player.Building("BuildingQuarryHut").Object.GetInChildren<InteractiveObject>()!.RepairTime,
            ["tech_chest_coins"] = player.GetService<IUpgradeRWCoinsMultPlusX>().GetUpgradeValue(1),
            ["tech_boost_time"] = MathF.Ceiling(boost),
        };
    }

    /// <summary>Sells ten pieces at the scales, and returns the coins for them.</summary>
    private static long Sell(HomePlayer player, string good)
    {
        var scales = player.Building("BuildingScales").Entity.ResourcesDispose.Data.DropTriggerZone!.Transform.Position;

        // Everything that was unlocked opens a message first, and some of these bring coins.
        player.Play(5);
        // Closing one message may bring up the next, so the loop waits five seconds after each and
        // ends when none is left to close.
        while (player.CloseMessage())
            player.Play(5);
        // The hero stops four units before the scales, so that nothing is sold before the coins
        // are counted.
        player.WalkTo(scales - 4 * Vector3.UnitZ);
        // Tops the goods up to exactly ten: with 3 in store, 7 are given. The caller compares the
        // result with ten times the price.
        player.Give(good, 10 - player[good]);
        var coins = player["RegularCoins"];
        player.DeliverTo(scales);
        player.WaitUntil(() => player[good] == 0, atMost: 10);
        // The coins may still be on their way when the last piece is gone, so they get five more
        // seconds.
        player.Play(5);
        return player["RegularCoins"] - coins;
    }

    /// <summary>Returns the damage of a single hit on a tree or another resource.</summary>
    private static float DamageOfHit(HomePlayer player, CharacterView who, string good)
    {
        // Some things yield nothing, hence the question mark. The array is fixed here, because the
        // healths below are matched to it by index.
        var things = player.All<InteractiveObject>().Where(thing => thing.CollectedCurrency?.Id == good).ToArray();
        var health = things.Select(static thing => thing.CurrentHealth).ToArray();
        var damage = 0f;
        // The condition does the measuring itself: each time it is asked, it compares the healths
        // with those of the time before. It ends the wait at the first loss, and the limit of 60
        // seconds covers a worker who still has to walk.
        player.WaitUntil(() =>
        {
            for (var i = 0; i < things.Length; i++)
            {
                // A loss counts only while this character is the one harvesting. The maximum with
                // the old value ignores growth: a tree that recovers from 0 to 50 gives -50 and
                // leaves the damage at 0.
                if (things[i].Harvester == who)
                    damage = MathF.Max(damage, health[i] - things[i].CurrentHealth);
                // The health is noted for all things, also those that others strike. If another
                // hits a tree from 50 to 40 and this worker then from 40 to 33, the result is 7,
                // where a stale 50 would give 17.
                health[i] = things[i].CurrentHealth;
            }

            return damage > 0;
        }, atMost: 60);
        return damage;
    }
}
