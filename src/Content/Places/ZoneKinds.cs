using Content.Models;
using Content.Theme;
using Game.Battle;
using Game.Buildings;
using Game.Goods;
using Game.World;

namespace Content.Places;

/// <summary>
/// Creates the zones on which the hero stands to do something: a round stone with an icon of what happens there. Its ring is
/// red where he pays a price, and golden where he delivers goods.
/// </summary>
public static class ZoneKinds
{
    /// <summary>Default width and depth, in world units.</summary>
    public const float Size = 2.2f;

    /// <summary>Size of the icon, in UI units.</summary>
    private const float IconSize = 170;

    /// <summary>Height of the icon above the edge of the stone, in UI units.</summary>
    private const float IconHeight = 30;

    /// <summary>Size of the coin beside the basket where goods are sold, in UI units.</summary>
    private const float CoinSize = 100;

    /// <summary>Models that are shown instead of an icon, and their rotations.</summary>
    private static readonly Dictionary<VectorIcon, (Func<Mesh> Model, Vector3 Turn)> ObjectModels = new()
    {
        [UiIcons.Bag] = (static () => Tools.Basket, new(90, 0, 0)),
        [UiIcons.Hammer] = (static () => Tools.Hammer, new(0, 0, -35)),
        [UiIcons.Gift] = (static () => Presents.Gift, default),
        [UiIcons.Star] = (static () => Goods.StarBadge, default),
    };

    /// <summary>The trodden ground of a squad.</summary>
    private static readonly RoundedBox ParadeBox = new() { Radius = 240, Fill = Color.Hex("#E3B77E").WithAlpha(0.3f) };

    /// <summary>The border of that ground. It looks like the string around a building site.</summary>
    private static readonly RoundedBox ParadeBorder = new()
    {
        Radius = 60,
        Fill = Color.White.WithAlpha(0),
        BorderWidth = 12,
        BorderColor = Color.White.WithAlpha(0.7f),
    };

    private static readonly Template<UiCurrencyView> PriceLine = new("Price", static () =>
    {
        var line = WorldBoards.Line();
        line.ImageProgress = new Image(Tone.Buy.Bar) { CatchesPointer = false };
        return line.With(WorldBoards.Track().With(line.ImageProgress.Stretched(3))).Object;
    });

    /// <summary>Creates a zone in which the hero pays for a building or its next level.</summary>
    /// <param name="building">Building that is paid for, if any.</param>
    /// <param name="purpose">Key of a text that says what the player gets, if it isn't a building.</param>
    public static TriggerZone Pay(string name = "Pay zone", BuildingView? building = null, string? purpose = null)
    {
        var canvas = new CanvasBuild
        {
            CollectionCurrencyView = new() { CollectionTemplate = PriceLine },
            ButtonPay = new Button { IsDefaultButton = true },
            CollectionCanvasResourcesMarketInfo = PriceHints.Sources(),
            CollectionUiCanvasResourcesButton = PriceHints.Offers(),
        };
        var stone = new ZoneStone(Size, Tone.Buy)
        {
            StandSeconds = ZoneStone.PaymentSeconds,
            StoneMesh = SteppingStone.Toll,
            IsPrice = true,
        };
        return stone.Build(name, canvas, new PricePlate(canvas, stone, building, purpose));
    }

    /// <summary>Creates a zone in which the hero takes the goods that a building has produced.</summary>
    public static TriggerZone Collect(string name = "Collect zone", float size = Size)
    {
        var plate = new PilePlate();
        return new ZoneStone(size, Tone.Reward).Build(name, new CanvasCollect { View = plate.View }, plate);
    }

    /// <summary>
    /// Creates a zone in which the hero uses a machine by standing there until the ring is full. This is free, or costs an
    /// advertisement or a ticket during the cooldown.
    /// </summary>
    public static TriggerZone Machine(string name)
    {
        var stone = new ZoneStone(Size, Tone.Reward) { IsNarrow = true };
        var plate = new MachinePlate(stone.TimerRing);
        return stone.Build(name, new CanvasMachine { View = plate.View }, plate);
    }

    /// <summary>Creates a zone that opens a window or starts what its icon shows.</summary>
    /// <param name="standSeconds">Seconds that the hero has to stand there first, for actions that can't be undone.</param>
    /// <param name="board">Information for a hero who stands there.</param>
    public static TriggerZone Of(VectorIcon icon, Tone tone, string name, float size = Size, float standSeconds = 0,
        Box? board = null) =>
        new ZoneStone(size, tone) { StandSeconds = standSeconds }
            .Build(name, new CanvasTriggerZone(), new VisitorPlate(MakeIcon(icon), board ?? new Box()));

    /// <summary>Creates a zone in which the hero delivers goods.</summary>
    /// <param name="board">Information for a hero who stands there.</param>
    /// <param name="isSale">Whether he gets coins for them.</param>
    public static TriggerZone Deliver(string name, Box board, bool isSale)
    {
        var button = new Button { IsDefaultButton = true };
        var canvas = new CanvasDelivery { Lot = LotLine.Build(button), ButtonPay = button };
        var icon = MakeIcon(UiIcons.Bag);
        if (isSale)
            icon.With(Labels.Icon(ModelIcons.Of(Goods.Coin), CoinSize).At(Side.BottomRight, CoinSize / 2, 0));

        var stone = new ZoneStone(Size, Tone.Reward) { StandSeconds = ZoneStone.ActionSeconds, StoneMesh = SteppingStone.Trade };
        return stone.Build(name, canvas, new VisitorPlate(icon, board, canvas, stone.Sign));
    }

    /// <summary>Creates the icon: a picture of the object if there is a model of it, otherwise a symbol.</summary>
    private static Image MakeIcon(VectorIcon icon)
    {
        var image = ObjectModels.TryGetValue(icon, out var model)
            ? Labels.Icon(ModelIcons.Of(model.Model(), model.Turn), IconSize)
            : Labels.Icon(icon, IconSize * 0.85f);
        return image.At(Side.Bottom, 0, IconHeight);
    }

    /// <summary>
    /// Creates the muster ground of a squad, which is wider than the squad. It isn't interactive. The ground is only trodden
    /// once the barracks exist, and only its border is visible while they are for sale.
    /// </summary>
    public static SceneObject Parade(string name, float width, float depth)
    {
        var troddenGround = new Image(ParadeBox) { CatchesPointer = false }.Stretched();
        var border = new Image(ParadeBorder) { CatchesPointer = false }.Stretched().Hidden();
        var ground = Canvas.InWorld(name, width / Canvas.WorldScale, depth / Canvas.WorldScale, troddenGround, border)
            .And(new CanvasTriggerZone { LockSceneObject = border.Object }, new Trodden(troddenGround));
        ground.Transform.LocalPosition = new Vector3(0, ZoneStone.Lift, 0);
        ground.Transform.LocalEulerAngles = new Vector3(90, 0, 0);
        return new SceneObject(name) { Components = { new AvoidedArea { Radius = width / 2 } }, Children = { ground.Object } };
    }

    /// <summary>Creates an invisible zone that detects the hero from further away.</summary>
    public static TriggerZone Range(float width, float depth, string name = "Range") =>
        ZoneStone.Area(name, new TriggerZone { StopToActivate = false }, new Vector2(width, depth));

    private sealed class Trodden(Image ground) : SceneComponent
    {
        private BuildingView? _barracks;

        protected override void OnUpdate()
        {
            _barracks ??= Object.GetInParents<BuildingView>();

            // The ground is hidden at the lower edge of the screen, where the squad itself isn't visible.
            ground.Enabled = _barracks is not { Level: 0 }
                && Loop.Module<MainCamera>().View.WorldToScreen(Transform.Position) is { Y: > 0, Z: > 0 };
        }
    }
}
