/*
 * Checks the inventory against a small item table: wearing, reloading, upgrading, taking apart,
 * merging, bonuses, sorting and rewards. The constructor fills the tables, fakes the currencies
 * and loads an empty record into the provider. Tests then add items through AddItem, change them
 * or call the provider, and read the outcome from the provider, from the record or from the fields
 * that the fakes write to. Expected numbers follow from the table rows, so a change to a row
 * affects several tests.
 */
using Game.Equipment;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Tests.Tables;
using R3;

namespace Game.Tests.Equipment;

/// <summary>Uses an axe with ranks from plain to golden, and a cap.</summary>
public sealed class EquipmentTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    /// <summary>
    /// The provider works on this same object, both as the current data and as the loaded data, so
    /// tests can look into it directly.
    /// </summary>
    private readonly GameDataVo _record = new();
    /// <summary>
    /// What AddCurrency was called with, as amount and id, such as "30 Coin".
    /// </summary>
    private readonly List<string> _refunds = [];
    private readonly InventoryItemsProvider _items;
    private int _saves;
    private long _balance;

    public EquipmentTests()
    {
        var assets = _loop.Module<Assets>();
        foreach (var name in new[] { "Coin", "Gem" })
            assets.Add($"Game/Currency/{name}", new CurrencyData { Name = name });
        var gameData = new GameData(assets)
        {
            RarityData = [new() { Rarity = "Plain" }, new() { Rarity = "Gold" }],
            SlotItemData = [new("Axe", 1), new("Head", 2)],
        };
        var table = new ItemsData();
        table.TableData.AddRange(
        [
            new()
            {
                ItemID = "OldAxe",
                ItemType = "Axe",
                Rarity = "Plain",
                Slot = "Axe",
                WeaponVariant = "Iron",
                Stats = "ObjectsDamage",
                StatsValue = 40,
                BonusStat = "AttackItemMultPercent",
                BonusStatValue = 25,
                UpgradeValue = 10,
                UpgradeMaxLv = 3,
                UpgradeCurrency = "Coin",
                MergeCount = 2,
                MergeTarget = "Item",
                MergeResult = "GoldAxe",
            },

            // Rows without an id continue the item above them.
            new()
            {
                UpgradeCurrency = "Gem",
                Stats = "Damage",
                StatsValue = 1,
                BonusStat = "AttackItemMultPercent",
                BonusStatValue = 99,
            },
            new() { Stats = "Damage", StatsValue = 99 },
            new()
            {
                ItemID = "GoldAxe",
                ItemType = "Axe",
                Rarity = "Gold",
                Slot = "Axe",
                WeaponVariant = "Golden",
                Stats = "ObjectsDamage",
                StatsValue = 80,
                BonusStat = "AttackMultPercent",
                BonusStatValue = 10,
            },
            new() { ItemID = "Cap", ItemType = "Cap", Rarity = "Plain", Slot = "Head" },
        ]);
        // The first value is in the currency of the item's own row, the second in that of the row
        // that continues it. Going from level 1 to 2 costs 10 coins and 1 gem, and from 2 to 3
        // costs 20 coins and 2 gems. The last level, 3, needs no row.
        table.TableDataItemUpgrade.AddRange(
        [
            new() { Level = 1, Currency1_Value = 10, Currency2_Value = 1 },
            new() { Level = 2, Currency1_Value = 20, Currency2_Value = 2 },
        ]);
        assets.With(table);

        var signals = new SignalBus();
        signals.Subscribe<SignalSaveGame>(() => _saves++);
        // Each part of a price is compared with the same balance, so a balance of 30 covers 30
        // coins and 3 gems together.
        var currencies = Fake.For<ICurrencyController>(
            (nameof(ICurrencyController.AddCurrency),
                (CurrencyAmount amount, bool _, bool _, bool _) => _refunds.Add($"{amount.Amount} {amount.Id}")),
            (nameof(ICurrencyController.HasCurrency),
                (IEnumerable<CurrencyAmount> price) => price.All(part => part.Amount <= _balance)));
        _items = new InventoryItemsProvider(signals, gameData, currencies,
            Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record)));
        _items.SetLoadedData(_record, useDefaultData: false);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_slot_holds_one_item_and_the_hero_takes_its_tool()
    {
        Assert.Equal("", _items.GetActualWeaponId("Axe"));

        var old = AddItem("OldAxe");
        var gold = AddItem("GoldAxe");
        _items.Equip(old.Guid);
        Assert.Equal("Iron", _items.GetActualWeaponId("Axe"));

        // Both axes belong to the same slot, so putting on the second takes off the first.
        _items.Equip(gold.Guid);
        Assert.False(old.IsEquip);
        Assert.True(gold.IsEquip);
        Assert.Equal("Golden", _items.GetActualWeaponId("Axe"));
        Assert.Equal("GoldAxe_1", _items.GetEquipItemsForAnalytics()["Axe"]);
    }

    [Fact]
    public void An_old_tool_that_the_tables_know_again_is_not_worn_beside_its_successor()
    {
        var old = AddItem("OldAxe");
        var gold = AddItem("GoldAxe");
        var cap = AddItem("Cap");
        // The flags are set directly, past Equip, which would have taken off the old axe. This
        // gives a record with two items worn in one slot, and loading it has to settle that.
        old.IsEquip = true;
        gold.IsEquip = true;
        cap.IsEquip = true;
        _items.SetLoadedData(_record, useDefaultData: false);

        // One axe and the cap remain. Which of the axes stays isn't checked here.
        Assert.Equal(2, _items.GetEquippedItems().Count);
        Assert.True(cap.IsEquip);
    }

    [Fact]
    public void What_the_tables_dont_know_is_kept_out_of_sight()
    {
        AddItem("Cap");
        // No row has this id. After loading, the item is missing from both lists although it is
        // marked as worn, but the record still holds it, so nothing of the player's is lost.
        AddItem("Crossbow").IsEquip = true;
        _items.SetLoadedData(_record, useDefaultData: false);

        var visibleItems = _items.GetAvailableItems().Concat(_items.GetEquippedItems());
        Assert.Equal(["Cap"], visibleItems.Select(static item => item.Id));
        Assert.Equal(2, _record.InventoryItems.Count);
    }

    [Fact]
    public void Taking_an_item_apart_gives_back_all_that_its_levels_cost()
    {
        var axe = AddItem("OldAxe");
        // Level 3 has cost 10 + 20 coins and 1 + 2 gems. Afterwards the axe is back at level 1 and
        // there is nothing left to give back.
        axe.Level = 3;
        _items.Disassemble(axe.Guid);

        Assert.Equal(["30 Coin", "3 Gem"], _refunds);
        Assert.Equal(1, axe.Level);
        Assert.Empty(_items.GetBackUpgradeResources(axe.Guid)!);
    }

    /// <summary>
    /// The next level is priced even if the player can't pay for it, as with 0. Two levels cost 30
    /// coins, so 29 isn't enough and 30 is. With 999 the maximum level of 3 sets the limit.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "10 Coin, 1 Gem")]
    [InlineData(29, 2, "10 Coin, 1 Gem")]
    [InlineData(30, 3, "30 Coin, 3 Gem")]
    [InlineData(999, 3, "30 Coin, 3 Gem")]
    public void The_price_of_several_levels_covers_as_many_as_the_player_can_pay(long balance, int level, string price)
    {
        _balance = balance;
        var axe = AddItem("OldAxe");

        var totalPrice = _items.GetPriceUpgradeMax(axe.Guid, out var highestLevel);

        Assert.Equal(level, highestLevel);
        Assert.Equal(price, string.Join(", ", totalPrice.Select(static part => $"{part.Amount} {part.Id}")));
    }

    [Fact]
    public void Two_old_axes_become_a_golden_one_that_is_worn_if_one_of_them_was()
    {
        var axes = new[] { AddItem("OldAxe"), AddItem("OldAxe") };
        Assert.True(_items.HasMergeItems(axes));
        // The cap made here stays in the inventory, which is why it appears in the last assertion.
        Assert.False(_items.HasMergeItems([axes[0], AddItem("Cap")]));

        // Only the second axe was upgraded and worn. Merging returns the 10 coins and 1 gem for
        // its level and passes on that it was worn, though the first axe wasn't.
        axes[1].Level = 2;
        _items.Equip(axes[1].Guid);
        var gold = _items.Merge("OldAxe", [axes[0].Guid, axes[1].Guid]);

        Assert.True(gold.IsEquip);
        Assert.Equal(["10 Coin", "1 Gem"], _refunds);
        Assert.Equal(["Cap", "GoldAxe"], _record.InventoryItems.Values.Select(static item => item.Id));
    }

    /// <summary>
    /// The old axe has 40 and gains 10 a level, raised by its bonus of 25 percent: 40 * 1.25 = 50
    /// at level 1, and (40 + 20) * 1.25 = 75 at level 3. The golden axe keeps the bonus of the axe
    /// it is made from: 80 * 1.25 = 100. The 99 in the continuing rows must not count, and a cap
    /// without stats gives 0.
    /// </summary>
    [Theory]
    [InlineData("OldAxe", 1, "ObjectsDamage", 50)]
    [InlineData("OldAxe", 3, "ObjectsDamage", 75)]
    [InlineData("GoldAxe", 1, "ObjectsDamage", 100)]
    [InlineData("Cap", 1, "ObjectsDamage", 0)]
    public void An_item_is_better_by_the_bonuses_of_its_line(string id, int level, string stat, float value)
    {
        var item = AddItem(id);
        item.Level = level;
        Assert.Equal(value, _items.GetInventoryItemsStatWithModificator(stat, item));
    }

    [Fact]
    public void Some_bonuses_make_the_hero_himself_stronger()
    {
        _items.Equip(AddItem("GoldAxe").Guid);
        // The 10 percent of the golden axe become a factor of 1.1 on damage. A stat without a
        // bonus gets the neutral factor 1.
        Assert.Equal(1.1f, _items.GetInventoryItemsStatModifier("Damage"));
        Assert.Equal(1, _items.GetInventoryItemsStatModifier("Speed"));

        // Seen from the old axe, the locked bonus is the one that the golden axe would add.
        var lockedBonuses = _items.GetStatsBonusDataById("OldAxe", lockedRarity: true);
        Assert.Equal(["AttackMultPercent"], lockedBonuses.Select(static bonus => bonus.Stat));
    }

    [Fact]
    public void The_best_comes_first()
    {
        var cap = AddItem("Cap");
        var old = AddItem("OldAxe");
        var better = AddItem("OldAxe");
        var gold = AddItem("GoldAxe");
        better.Level = 2;

        // The golden axe leads although it was added last, and the level decides between the two
        // old ones. The cap was added first and still ends up last, so the order of adding can't
        // be what sorts them.
        Assert.Equal([gold, better, old, cap], _items.SortItems(_items.GetAvailableItems()));
    }

    [Fact]
    public void A_reward_is_saved_once()
    {
        // Two caps become two entries, and an amount of zero adds none. The whole reward asks for
        // one save, not one for each item.
        _items.ApplyRewards([new("Cap", 2), new("OldAxe", 0)], rewardCurrency: null);

        Assert.Equal(2, _record.InventoryItems.Count);
        Assert.Equal(1, _saves);
    }

    /// <summary>
    /// Creates the item without asking for a save, so preparing a test doesn't add to the count of
    /// saves.
    /// </summary>
    private InventoryItemDto AddItem(string id) => _items.CreateItem(id, save: false);
}
