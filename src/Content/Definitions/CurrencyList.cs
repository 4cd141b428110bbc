using Content.Clips;
using Content.Effects;
using Content.Models;
using Game.Tables;

namespace Content.Definitions;

/// <summary>Everything that is counted: goods, money, keys and experience. Values and prices are in the tables.</summary>
internal sealed class CurrencyList(Assets assets) : DefinitionList<CurrencyData>(assets, "Game/Currency")
{
    /// <summary>Goods that are harvested or made, and sold: model, sound, and number of pieces in the object pool.</summary>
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

    /// <summary>The models that lie on the ground, are carried, and are shown in icons.</summary>
    public static readonly IReadOnlyDictionary<string, Func<Mesh>> Models = new Dictionary<string, Func<Mesh>>(
        Wares.Select(static ware => KeyValuePair.Create(ware.Name, ware.Model)))
    {
        [GameData.REGULAR_COINS] = static () => Goods.Coin,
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

    /// <summary>Size of a piece that appears out of nothing and shrinks when it is taken.</summary>
    private static readonly Curve Pop = new() { { 0, 0.2f }, { 0.3f, 0.8f }, { 0.8f, 0.8f }, { 1, 0.5f } };

    /// <summary>Size of a piece that stays visible where it lands.</summary>
    private static readonly Curve PopAndStay = new() { { 0, 0.7f }, { 0.2f, 1.3f }, { 0.45f, 1 } };

    /// <summary>Size of a piece that flies to a counter. It ends as large as the icon there.</summary>
    private static readonly Curve ToIcon = new() { { 0, 0.4f }, { 0.25f, 1.35f }, { 0.5f, 1 }, { 1, 0.4f } };

    /// <summary>Flight and stacking of hard goods.</summary>
    private static readonly LootData Hard = Bulky("Loose", size: 0.32f);

    /// <summary>Flight and stacking of soft goods, which take up less height in a stack.</summary>
    private static readonly LootData Soft = Bulky("Soft", size: 0.2f, fluff: WorldEffects.Shear);

    private static readonly LootData Shiny = Small("Shiny", ToCounter(spacing: 0.06f));

    /// <summary>
    /// Flight of flat pieces. They only rotate like a wheel, since a flat star or bolt would be invisible from the side.
    /// </summary>
    private static readonly LootData Flat = Small("Flat", ToCounter(spacing: 0.06f) with
    {
        XRotationRandom = (0, 0),
        YRotationRandom = (0, 0),
        ZRotationRandom = (90, 180),
    });

    public static CurrencyData Get(Assets assets, string id) => assets.Get<CurrencyData>("Game/Currency/" + id);

    protected override IEnumerable<CurrencyData> Make()
    {
        var coins = Money(GameData.REGULAR_COINS, "PickupCoin", poolCount: 60, isImportant: true);
        yield return coins;
        foreach (var (name, _, sound, pool) in Wares)
            yield return Ware(name, sound, pool, isCarried: name == "Wool");

        yield return Money("Gem", "PickupGem");
        yield return Money("Crown", "PickupGem");
        yield return Money("Token", "PickupCoin");
        yield return new CurrencyData
        {
            Name = "Tickets",
            SortOrder = TakeSortIndex(),
            IsTicket = true,
            MakeIcon = IconOf("Tickets"),
            Model3d = ModelOf("Tickets"),
            LootData = Shiny,
            SoundGetCurrency = Sound("PickupGem"),
            HighlightAsUnique = true,
        };

        yield return Key("KeySilver");
        yield return Key("KeyGold");
        yield return Unlisted("Xp", isXp: true);
        yield return Unlisted("BallistaXp", isBallistaXp: true);
        yield return Unlisted("BattleEnergy", isEnergy: true, startValue: 5);

        // Nuggets turn into coins when they are picked up, so the player never has any.
        yield return new CurrencyData
        {
            Name = "Nugget",
            ShouldHideInUI = true,
            ConvertOnPickup = true,
            ConvertToCurrency = coins,
            ConversionRate = 4,
            MakeIcon = IconOf("Nugget"),
            Model3d = ModelOf("Nugget"),
            LootData = Hard,
        };
    }

    /// <param name="size">Height in the stack on the hero's back.</param>
    /// <param name="fluff">Effect that stays behind when a piece leaves the stack.</param>
    private static LootData Bulky(string name, float size, Template? fluff = null) => new()
    {
        Name = name,
        LootDropData = DropData(height: 1.1f, seconds: 0.45f),
        LootDropOnSpendData = DropData(height: 1.2f, seconds: 0.35f) with { TossAside = 0.8f },
        LootDropOnGroundData = OnGroundData(height: 2),
        LootFlyToResourceData = ToCounter(spacing: 0.1f),
        SizeInStack = size,
        FvxDestroyFromStack = fluff,
    };

    /// <summary>Returns the flight of small items, which follow each other faster and lie closer together.</summary>
    private static LootData Small(string name, LootFlyToResourceData toCounter) => new()
    {
        Name = name,
        LootDropData = DropData(height: 2, seconds: 0.4f) with { SpawnDelayInSequence = 0.05f, SpendDelayInSequence = 0.06f },
        LootDropOnSpendData = DropData(height: 1.4f, seconds: 0.3f) with { TossAside = -0.8f },
        // Small items are easily overlooked, so the hero picks them up from farther away.
        LootDropOnGroundData = OnGroundData(height: 2.4f) with { DropRadius = 4 },
        LootFlyToResourceData = toCounter,
        SizeInStack = 0.14f,
    };

    /// <summary>Returns an arc on which a piece is fast at first, slower at the highest point, and then fast again.</summary>
    private static LootDropData DropData(float height, float seconds) => new()
    {
        CurveUpMult = height,
        DurationDrop = seconds,
        DurationDropRandom = 0.05f,
        DropCurveEase = Ease.OutQuad,
        RandomWidthMultiplier = 0.3f,
        ScaleCurve = Pop.At,
        // All pieces rotate forwards at the same speed, so that a row of them stays a row.
        XRotationRandom = (420, 420),
        YRotationRandom = (0, 0),
        ZRotationRandom = (0, 0),
    };

    private static LootDropOnGroundData OnGroundData(float height) => new()
    {
        LootDropData = new()
        {
            CurveUpMult = height,
            CurveForwardMult = 1.5f,
            DropCurveEase = Ease.OutSine,
            ScaleCurve = PopAndStay.At,
        },
        DurationFlyToGround = 0.15f,
        // The delay is random, so that the items fly to the hero one after the other, and the player sees each of them.
        LootStartDelay = 0.7f,
        LootStartDelayRandom = 0.6f,
        // Height of paving above the ground.
        GroundOffsetY = 0.05f,
        // Negative, so that heroes who stand still collect them too, for example in front of a chest that they have opened.
        MinMoveCharacterNormalizeSpeed = -1,
    };

    private static LootFlyToResourceData ToCounter(float spacing) => new()
    {
        DurationDrop = 0.6f,
        DropCurveEase = Ease.InOutSine,
        ScaleCurve = ToIcon.At,
        SpendDelayInSequence = spacing,
    };

    /// <summary>A currency that isn't listed in the panel of goods, but has its own display.</summary>
    private CurrencyData Unlisted(string name, bool isXp = false, bool isBallistaXp = false, bool isEnergy = false,
        int startValue = 0) => new()
        {
            Name = name,
            ShouldHideInUI = true,
            IsXp = isXp,
            IsBallistaXp = isBallistaXp,
            IsBattleEnergy = isEnergy,
            StartValue = startValue,
            MakeIcon = IconOf(name),
            IconBg = isEnergy ? Assets.Find<Picture>(Icons.Folder + "Provisions") : null,
            Model3d = ModelOf(name),
            LootData = Flat,
            // The larger the building, the more stars fly.
            ItemFlyRate = 4,
            MaxFlyItems = 12,
        };

    /// <param name="isImportant">
    /// Whether the amount is always visible. If too many are, they fill the screen with numbers.
    /// </param>
    private CurrencyData Money(string name, string sound, int poolCount = 20, bool isImportant = false) => new()
    {
        Name = name,
        SortOrder = TakeSortIndex(),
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
        SortOrder = TakeSortIndex(),
        IsKey = true,
        MakeIcon = IconOf(name),
        Model3d = ModelOf(name),
        LootData = Shiny,
        SoundGetCurrency = Sound("PickupGem"),
    };

    /// <param name="isCarried">Whether the hero carries it on his back to a place nearby.</param>
    private CurrencyData Ware(string name, string sound, int poolCount, bool isCarried) => new()
    {
        Name = name,
        ShouldPlayerStack = isCarried,
        SortOrder = TakeSortIndex(),
        MakeIcon = IconOf(name),
        Model3d = ModelOf(name),
        LootData = isCarried ? Soft : Hard,
        SoundGetCurrency = Sound(sound),
        SoundSpendCurrency = Sound("DropGoods"),
        PoolCount = poolCount,
        PoolCreateAtStartCount = poolCount / 5,
    };

    private static Template ModelOf(string name) => new(name, () => new SceneObject
    {
        Components =
        {
            // Pieces in piles change often. If they were static, each change would redraw all static shadows.
            new MeshRenderer(Models[name]()) { IsDynamic = true },
            LootClips.Animator(),
        },
    });

    private SoundFxData Sound(string name) => Assets.Get<SoundFxData>(SoundList.Folder + name);
}
