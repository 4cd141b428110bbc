using Content.Buildings;
using Content.Definitions;
using Content.Models;
using Content.Screens;
using Content.Theme;
using Content.Units;

namespace Content;

/// <summary>Icons by name. Each is rendered from the model of the object.</summary>
internal static class Icons
{
    public const string Folder = "Icons/";
    public const string ItemFolder = "Items/";

    private const int Size = 128;

    /// <summary>Size of the pictures of chests and special offers, in pixels. They fill half the screen.</summary>
    private const int LargeSize = 512;

    public static void AddTo(Assets assets)
    {
        AddTo(assets, Subjects(), Size);
        AddTo(assets, LargeSubjects(), LargeSize);
        assets.Add<Picture>(Folder + "BallistaBolt", static () => IslandHelpScreens.Bolt);
        foreach (var (name, make) in EquipmentIcons())
        {
            assets.Add<Picture>(ItemFolder + name, make);
            assets.Add(Folder + name, () => assets.Get<Picture>(ItemFolder + name));
        }
    }

    private static void AddTo(Assets assets, IEnumerable<(string Name, Func<SceneObject> Subject)> pictures, int size)
    {
        foreach (var (name, subject) in pictures)
            assets.Add<Picture>(Folder + name, () => new ModelPicture(subject, size, size));
    }

    private static IEnumerable<(string Name, Func<SceneObject> Subject)> Subjects() =>
    [
        .. CurrencyList.Models.Select(static good => (good.Key, ModelOf(good.Value))),
        .. HeapsOf("Coins", Goods.Coin), .. HeapsOf("Gems", Goods.Gem), .. HeapsOf("Tickets", Goods.Ticket),
        ("Provisions", CreateProvisions),

        .. HomeLooks.InOrder.Select(static look => (look.Id, ModelOf(look.Icon))),

        .. Figures.Heroes.Select(static hero => (hero.Key, Person(hero.Value))),
        .. Troop.All.Select(static troop => (troop.Soldier, Person(troop.Figure))),
        ("EnemyRaider", Person(Figures.Raider)), ("EnemyHunter", Person(Figures.Hunter)),
        ("EnemyBrute", Person(Figures.Brute)), ("EnemyDuellist", Person(Figures.Brute)),
        ("EnemyCaptain", Person(Figures.Captain)), ("EnemyKing", Person(Figures.King)),
        ("EnemyTowerArcher", Person(Figures.Hunter)), ("BotBuyer", Person(Figures.Buyer)),
        ("BotMarketBuyer", Person(Figures.MarketBuyer)), ("BotSeller", Person(Figures.Seller)),
        ("BotPorter", Person(Figures.Porter)), ("BotWoodcutter", Person(Figures.Woodcutter)),
        ("BotQuarrier", Person(Figures.Quarrier)), ("BotShepherd", Person(Figures.Shepherd)),
        ("BotFisher", Person(Figures.Angler)),

        ("Oak", ModelOf(() => Trees.Oak[0])), ("RockVein", ModelOf(() => Nature.Vein[0])),
        ("Upgrade", ModelOf(() => Tools.Hammer)), ("NoAds", ModelOf(() => Props.Lamp)),
        ("Gift", ModelOf(() => Presents.Gift)), ("Flower", ModelOf(() => Goods.FlowerBadge)),
        (GoodsCart.Id, ModelOf(() => Props.Cart)), (PorterPost.Id, ModelOf(() => Props.PorterPost)),

        // Names that the missions table uses.
        ("pf_ui_house_outlined", ModelOf(() => Houses.House[1])),
        ("pf_ui_icon_star_xp_outlined", ModelOf(() => Goods.StarBadge)),
        ("pf_ui_icon_tree_outlined", ModelOf(() => Trees.Pine[0])),
    ];

    private static IEnumerable<(string Name, Func<SceneObject> Subject)> LargeSubjects() =>
    [
        ("ChestWood", () => Pictures.Chest(Props.ChestBox, Props.ChestLid)),
        ("ChestSilver", () => Pictures.Chest(Props.SilverChestBox, Props.SilverChestLid)),
        ("ChestGold", () => Pictures.Chest(Props.GoldChestBox, Props.GoldChestLid)),
        ("OfferTreasure", () => Pictures.Chest(Props.ChestBox, Props.ChestLid,
            [.. Enumerable.Range(0, 14).Select(static i => i % 2 == 0 ? Goods.Gem : Goods.Coin)])),
        ("OfferKnight", Figures.Knight.Build), ("OfferLamp", ModelOf(() => Props.Lamp)),
    ];

    /// <summary>The kinds of equipment. Tools and weapons have the angle at which they lie in the icon, in degrees.</summary>
    private static IEnumerable<(string Name, StagedModel Model, float? Lean)> Equipment() =>
    [
        ("Sword", Gear.Sword, 42), ("Axe", Gear.Axe, 30), ("Pickaxe", Gear.Pickaxe, -18), ("Scissors", Gear.Scissors, 0),
        ("FishingRod", Gear.StoutRod, 14), ("Helmet", Gear.Helmet, null), ("Armor", Gear.Armor, null),
        ("Boots", Gear.Boots, null),
    ];

    /// <summary>An icon for each grade of each kind of equipment.</summary>
    private static IEnumerable<(string Name, Func<Picture> Make)> EquipmentIcons()
    {
        foreach (var (name, model, lean) in Equipment())
        {
            foreach (var (index, grade) in Grades.All.Index())
                yield return ($"{name}_{grade.Rarity}", () => CreateEquipmentIcon(model, index, lean));
        }
    }

    /// <summary>Equipment icons have twice the resolution, since they are also shown enlarged.</summary>
    /// <param name="lean">Angle of a tool or weapon in degrees, or null for clothes.</param>
    private static Picture CreateEquipmentIcon(StagedModel model, int grade, float? lean)
    {
        const int Pixels = Size * 2;
        return lean is { } angle
            ? Tool(model, grade, Pixels, angle)
            : new ModelPicture(() => Pictures.Put(model[grade]), Pixels, Pixels) { Yaw = 20, Pitch = 12 };
    }

    /// <summary>Renders a long, thin object from its broad side.</summary>
    /// <param name="lean">Angle in degrees. Tools usually lie diagonally in the icon.</param>
    public static Picture Tool(StagedModel model, int grade = 0, int pixels = Size, float lean = 42)
    {
        return new ModelPicture(CreateLeaningTool, pixels, pixels) { Yaw = 75, Pitch = 8 };

        SceneObject CreateLeaningTool()
        {
            var tool = Pictures.Put(model[grade]);
            tool.Transform.LocalEulerAngles = new Vector3(lean, 0, 0);
            return new SceneObject { Children = { tool } };
        }
    }

    private static Func<SceneObject> ModelOf(Func<Mesh> model) => () => Pictures.Put(model());

    /// <summary>Shows a person without weapons or tools. With a long spear, the person would be small.</summary>
    public static Func<SceneObject> Person(Figure figure) => () =>
    {
        var body = figure.Build();
        foreach (var part in new[] { Figure.Hand, Figure.OtherHand })
            Figure.PartOf(body, part).Active = false;
        return body;
    };

    /// <summary>Small, medium and large amounts, for the offers in the shop.</summary>
    private static IEnumerable<(string Name, Func<SceneObject> Subject)> HeapsOf(string name, Mesh mesh) =>
    [
        (name + "Small", () => CreateHeap(mesh, 3)), (name + "Medium", () => CreateHeap(mesh, 8)),
        (name + "Large", () => CreateHeap(mesh, 18)),
    ];

    /// <summary>A barrel with food on top. Without it, the barrel would be hard to see on a dark panel.</summary>
    private static SceneObject CreateProvisions() => new("Provisions")
    {
        Children =
        {
            Pictures.Put(Goods.Energy), Pictures.Put(Goods.Bread, 0.05f, 0, 0.42f, turn: 15, size: 1.1f),
            Pictures.Put(Goods.Apple, -0.3f, 0, 0.36f),
        },
    };

    /// <summary>Lays the pieces in a spiral, with the first one on top.</summary>
    private static SceneObject CreateHeap(Mesh mesh, int count)
    {
        // The golden angle, in radians. It distributes any number of pieces evenly.
        const float AngleStep = 2.4f;
        var heap = new SceneObject("Heap");
        for (var i = 0; i < count; i++)
        {
            var piece = Pictures.Put(mesh);
            var radius = MathF.Sqrt(i);
            var angle = i * AngleStep;
            piece.Transform.LocalPosition = new Vector3(
                MathF.Cos(angle) * radius * 0.16f, MathF.Max(0, 0.5f - radius * 0.12f), MathF.Sin(angle) * radius * 0.16f);
            piece.Transform.LocalEulerAngles = new Vector3(-60, angle * 40, 0);
            heap.Children.Add(piece);
        }

        return heap;
    }
}
