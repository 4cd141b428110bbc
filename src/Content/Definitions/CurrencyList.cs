using Content.Clips;
using Content.Effects;
using Content.Models;
using Game.Effects;
using Game.Goods;

namespace Content.Definitions;

/// <summary>Everything that is counted: goods, money, keys and experience. What it is worth stands in the tables.</summary>
internal sealed class CurrencyList(Assets assets) : DefinitionList<CurrencyData>(assets, "Game/Currency")
{
    /// <summary>Harvested or made, and sold: its model, its sound, and how many pieces are kept for reuse.</summary>
    private static readonly (string Name, Func<Mesh> Model, string Sound, int Pool)[] Wares =
    [
        ("Wood", static () => Goods.Wood, "PickupWood", 60),
        ("Stone", static () => Goods.Stone, "PickupStone", 40),
        ("Wool", static () => Goods.Wool, "PickupSoft", 30),
        ("Fish", static () => Goods.Fish, "PickupSoft", 30),
        ("Apple", static () => Goods.Apple, "PickupSoft", 30),
        ("Pear", static () => Goods.Pear, "PickupSoft", 30),
        ("Plum", static () => Goods.Plum, "PickupSoft", 30),
        ("Cherry", static () => Goods.Cherry, "PickupSoft", 30),
        ("Orange", static () => Goods.Orange, "PickupSoft", 30),
        ("Banana", static () => Goods.Banana, "PickupSoft", 30),
        ("Mango", static () => Goods.Mango, "PickupSoft", 30),
        ("Plank", static () => Goods.Plank, "PickupWood", 30),
        ("Brick", static () => Goods.Brick, "PickupStone", 30),
        ("Cloth", static () => Goods.Cloth, "PickupSoft", 30),
        ("Bread", static () => Goods.Bread, "PickupSoft", 10),
        ("Stew", static () => Goods.Stew, "PickupSoft", 10),
        ("Cake", static () => Goods.Cake, "PickupSoft", 10),
    ];

    /// <summary>What lies on the ground, is carried and shown in icons.</summary>
    public static readonly IReadOnlyDictionary<string, Func<Mesh>> Models = new Dictionary<string, Func<Mesh>>(
        Wares.Select(static ware => KeyValuePair.Create(ware.Name, ware.Model)))
    {
        ["RegularCoins"] = static () => Goods.Coin,
        ["Nugget"] = static () => Goods.Nugget,
        ["Gem"] = static () => Goods.Gem,
        ["Crown"] = static () => Goods.Crown,
        ["Token"] = static () => Goods.Token,
        ["Tickets"] = static () => Goods.Ticket,
        ["KeySilver"] = static () => Goods.SilverKey,
        ["KeyGold"] = static () => Goods.GoldKey,
        ["Xp"] = static () => Goods.StarBadge,
        ["BallistaXp"] = static () => Goods.StarBadge,
        ["BattleEnergy"] = static () => Goods.Energy,
    };

    /// <summary>Pops out of nothing, and gets smaller as it is taken in.</summary>
    private static readonly Curve Pop = new() { { 0, 0.2f }, { 0.3f, 0.8f }, { 0.8f, 0.8f }, { 1, 0.5f } };

    /// <summary>The same for what is to be seen where it lands.</summary>
    private static readonly Curve PopAndStay = new() { { 0, 0.7f }, { 0.2f, 1.3f }, { 0.45f, 1 } };

    /// <summary>Ends as large as the icon beside the counter.</summary>
    private static readonly Curve ToIcon = new() { { 0, 0.4f }, { 0.25f, 1.35f }, { 0.5f, 1 }, { 1, 0.4f } };

    private static readonly LootData Loose = Bulky("Loose", size: 0.32f);

    /// <summary>Sinks into what lies below.</summary>
    private static readonly LootData Soft = Bulky("Soft", size: 0.2f, fluff: WorldEffects.Shear);

    private static readonly LootData Shiny = Small("Shiny", ToCounter(spacing: 0.06f));

    /// <summary>Turns like a wheel on its way: a star or a bolt would be nothing from the side.</summary>
    private static readonly LootData Flat = Small("Flat", ToCounter(spacing: 0.06f) with
    {
        XRotationRandom = (0, 0),
        YRotationRandom = (0, 0),
        ZRotationRandom = (90, 180),
    });

    protected override IEnumerable<CurrencyData> Make()
    {
        var coins = Money("RegularCoins", "PickupCoin", poolCount: 60, isImportant: true);
        yield return coins;
        yield return Money("Gem", "PickupGem");
        yield return Money("Crown", "PickupGem");
        yield return Money("Token", "PickupCoin");
        yield return new CurrencyData
        {
            Name = "Tickets",
            SortOrder = Next(),
            IsTicket = true,
            MakeIcon = IconOf("Tickets"),
            Model3d = ModelOf("Tickets"),
            LootData = Shiny,
            SoundGetCurrency = Sound("PickupGem"),
            HighlightAsUnique = true,
        };
        yield return Key("KeySilver");
        yield return Key("KeyGold");
        foreach (var (name, _, sound, pool) in Wares)
            yield return Ware(name, sound, pool, isCarried: name == "Wool");
        yield return Unseen("Xp", isXp: true);
        yield return Unseen("BallistaXp", isBallistaXp: true);
        yield return Unseen("BattleEnergy", isEnergy: true, startValue: 5);
        // Nobody has any: whoever finds one has found coins.
        yield return new CurrencyData
        {
            Name = "Nugget",
            ShouldHideInUI = true,
            ConvertOnPickup = true,
            ConvertToCurrency = coins,
            ConversionRate = 4,
            MakeIcon = IconOf("Nugget"),
            Model3d = ModelOf("Nugget"),
            LootData = Loose,
        };
    }

    /// <param name="size">Height on a back.</param>
    /// <param name="fluff">What stays behind when it flies from there.</param>
    private static LootData Bulky(string name, float size, Template? fluff = null) => new()
    {
        Name = name,
        LootDropData = Leap(height: 1.1f, seconds: 0.45f),
        LootDropOnSpendData = Leap(height: 1.2f, seconds: 0.35f) with { TossAside = 0.8f },
        LootDropOnGroundData = OnGround(height: 2),
        LootFlyToResourceData = ToCounter(spacing: 0.1f),
        SizeInStack = size,
        FvxDestroyFromStack = fluff,
    };

    /// <summary>Small things follow each other faster and lie closer.</summary>
    private static LootData Small(string name, LootFlyToResourceData toCounter) => new()
    {
        Name = name,
        LootDropData = Leap(height: 2, seconds: 0.4f) with { SpawnDelayInSequence = 0.05f },
        LootDropOnSpendData = Leap(height: 1.4f, seconds: 0.3f) with { TossAside = -0.8f },
        LootDropOnGroundData = OnGround(height: 2.4f),
        LootFlyToResourceData = toCounter,
        SizeInStack = 0.14f,
    };

    /// <summary>Quick at first and slower at its height, from where it dashes to its goal.</summary>
    private static LootDropData Leap(float height, float seconds) => new()
    {
        CurveUpMult = height,
        DurationDrop = seconds,
        DurationDropRandom = 0.05f,
        DropCurveEase = Ease.OutQuad,
        RandomWidthMultiplier = 0.3f,
        ScaleCurve = Pop.At,
        // All roll forwards, as fast as each other: a row of them stays a row.
        XRotationRandom = (420, 420),
        YRotationRandom = (0, 0),
        ZRotationRandom = (0, 0),
    };

    private static LootDropOnGroundData OnGround(float height) => new()
    {
        LootDropData = new() { CurveUpMult = height, CurveForwardMult = 1.5f, DropCurveEase = Ease.OutSine, ScaleCurve = PopAndStay.At },
        DurationFlyToGround = 0.15f,
        // Paving is so high.
        GroundOffsetY = 0.05f,
        // Also who stands still gets it: he has opened a chest, and waits for what is in it.
        MinMoveCharacterNormalizeSpeed = -1,
    };

    private static LootFlyToResourceData ToCounter(float spacing) => new()
    {
        DurationDrop = 0.6f,
        DropCurveEase = Ease.InOutSine,
        ScaleCurve = ToIcon.At,
        SpendDelayInSequence = spacing,
    };

    /// <summary>Has a place of its own on the screen, outside the panel of goods.</summary>
    private CurrencyData Unseen(string name, bool isXp = false, bool isBallistaXp = false, bool isEnergy = false,
        int startValue = 0) => new()
        {
            Name = name,
            ShouldHideInUI = true,
            IsXp = isXp,
            IsBallistaXp = isBallistaXp,
            IsBattleEnergy = isEnergy,
            StartValue = startValue,
            MakeIcon = IconOf(name),
            Model3d = ModelOf(name),
            LootData = Flat,
        };

    /// <param name="isImportant">The player always sees how much he has. Much of that would be a wall of numbers.</param>
    private CurrencyData Money(string name, string sound, int poolCount = 20, bool isImportant = false) => new()
    {
        Name = name,
        SortOrder = Next(),
        SortOrderForDebug = 1,
        IsImportant = isImportant,
        MakeIcon = IconOf(name),
        Model3d = ModelOf(name),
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
        Model3d = ModelOf(name),
        LootData = Shiny,
        SoundGetCurrency = Sound("PickupGem"),
    };

    /// <param name="isCarried">On the hero's back, from where it is found to a place close by.</param>
    private CurrencyData Ware(string name, string sound, int poolCount, bool isCarried) => new()
    {
        Name = name,
        ShouldPlayerStack = isCarried,
        SortOrder = Next(),
        MakeIcon = IconOf(name),
        Model3d = ModelOf(name),
        LootData = isCarried ? Soft : Loose,
        SoundGetCurrency = Sound(sound),
        SoundSpendCurrency = Sound("DropGoods"),
        PoolCount = poolCount,
        PoolCreateAtStartCount = poolCount / 5,
    };

    private static Template ModelOf(string name) =>
        // Piles never rest for long: each piece that came or went would have all standing shadows drawn again.
        new(name, () => new SceneObject { Components = { new MeshRenderer(Models[name]()) { Roams = true }, LootClips.Animator() } });

    private SoundFxData Sound(string name) => Assets.Get<SoundFxData>(SoundList.Folder + name);
}
