/*
 * Builds the definitions of coins, goods, keys and experience, which AddToAssets in the base class
 * stores under "Game/Currency/" plus the name. Make lists them and leaves the repeated settings to
 * Money, Key and Ware. Sounds are looked up while Make runs, so the sound definitions must be in
 * the assets first; icons are looked up only when MakeIcon is called.
 */
using Engine.Storage;
using Game.Models.Currency;
using Game.Models.Loot;
using Game.Models.Sounds;

namespace Content.Definitions;

/// <summary>Everything that is counted: goods, money, keys and experience. What it is worth stands in the tables.</summary>
internal sealed class Goods(Assets assets) : DefinitionList<CurrencyData>(assets, "Game/Currency")
{
    /// <summary>
    /// Shared by everything that Ware makes, so a change to this one object reaches all of those
    /// goods.
    /// </summary>
    private static readonly LootData Loose = new()
    {
        Name = "Loose",
        LootDropData = new() { CurveUpMult = 1.6f, DurationDrop = 0.45f },
        LootDropOnSpendData = new() { CurveUpMult = 1.2f, DurationDrop = 0.35f, DurationDropRandom = 0.05f },
        SizeInStack = 0.32f,
    };

    /// <summary>Small and flat things spin faster and lie closer.</summary>
    private static readonly LootData Shiny = new()
    {
        Name = "Shiny",
        LootDropData = new() { CurveUpMult = 2, DurationDrop = 0.4f, SpawnDelayInSequence = 0.05f },
        LootDropOnSpendData = new() { CurveUpMult = 1.4f, DurationDrop = 0.3f, SpendDelayInSequence = 0.05f },
        LootFlyToResourceData = new() { SpendDelayInSequence = 0.06f },
        SizeInStack = 0.14f,
    };

    protected override IEnumerable<CurrencyData> Make()
    {
        // A larger pool than the default 20: of these 60, 60 / 4 = 15 are created at the start.
        yield return Money("RegularCoins", "PickupCoin", startValue: 0, poolCount: 60);
        yield return Money("Gem", "PickupGem", startValue: 10);
        yield return Money("Crown", "PickupGem");
        yield return Money("Token", "PickupCoin");
        // Written out because Money has no parameters for IsTicket and HighlightAsUnique. Unlike
        // Money, it sets neither a sound for spending nor pool sizes.
        yield return new CurrencyData
        {
            Name = "Tickets",
            SortOrder = Next(),
            IsTicket = true,
            IsImportant = true,
            MakeIcon = IconOf("Tickets"),
            LootData = Shiny,
            SoundGetCurrency = Sound("PickupGem"),
            HighlightAsUnique = true,
        };
        yield return Key("KeySilver");
        yield return Key("KeyGold");
        // Each name serves as both the definition's name and its icon's, so an icon of that name
        // has to exist. The order here is the order in which Next() is called.
        foreach (var (name, sound, pool) in new[]
        {
            ("Wood", "PickupWood", 60), ("Stone", "PickupStone", 40), ("Wool", "PickupSoft", 30), ("Fish", "PickupSoft", 30),
            ("Apple", "PickupSoft", 30), ("Pear", "PickupSoft", 30), ("Plum", "PickupSoft", 30),
            ("Cherry", "PickupSoft", 30), ("Orange", "PickupSoft", 30), ("Banana", "PickupSoft", 30),
            ("Mango", "PickupSoft", 30), ("Plank", "PickupWood", 30), ("Brick", "PickupStone", 30),
            ("Cloth", "PickupSoft", 30), ("Bread", "PickupSoft", 10), ("Stew", "PickupSoft", 10), ("Cake", "PickupSoft", 10),
        })
            yield return Ware(name, sound, pool);
        // The entries from here on are hidden in the UI and set no SortOrder.
        yield return new CurrencyData { Name = "Xp", IsXp = true, ShouldHideInUI = true, MakeIcon = IconOf("Xp"), LootData = Shiny };
        yield return new CurrencyData { Name = "BallistaXp", IsBallistaXp = true, ShouldHideInUI = true, MakeIcon = IconOf("Xp"), LootData = Shiny };
        yield return new CurrencyData
        {
            Name = "BattleEnergy",
            IsBattleEnergy = true,
            ShouldHideInUI = true,
            StartValue = 5,
            MakeIcon = IconOf("BattleEnergy"),
            LootData = Shiny,
        };
    }

    /// <summary>
    /// The same sound plays for getting and spending. The division drops the remainder, so a
    /// poolCount below 4 would create nothing at the start.
    /// </summary>
    private CurrencyData Money(string name, string sound, int startValue = 0, int poolCount = 20) => new()
    {
        Name = name,
        SortOrder = Next(),
        IsImportant = true,
        StartValue = startValue,
        MakeIcon = IconOf(name),
        LootData = Shiny,
        SoundGetCurrency = Sound(sound),
        SoundSpendCurrency = Sound(sound),
        PoolCount = poolCount,
        PoolCreateAtStartCount = poolCount / 4,
    };

    private CurrencyData Key(string name) => new()
    {
        Name = name,
        SortOrder = Next(),
        IsKey = true,
        MakeIcon = IconOf(name),
        LootData = Shiny,
        SoundGetCurrency = Sound("PickupGem"),
    };

    /// <summary>
    /// The sound for getting depends on the ware, while spending sounds alike for all. A fifth of
    /// the pool is created at the start: 12 of 60 for wood, 2 of 10 for bread.
    /// </summary>
    private CurrencyData Ware(string name, string sound, int poolCount) => new()
    {
        Name = name,
        SortOrder = Next(),
        MakeIcon = IconOf(name),
        LootData = Loose,
        SoundGetCurrency = Sound(sound),
        SoundSpendCurrency = Sound("DropGoods"),
        PoolCount = poolCount,
        PoolCreateAtStartCount = poolCount / 5,
    };

    private SoundFxData Sound(string name) => Assets.Get<SoundFxData>(SoundList.Folder + name);
}
