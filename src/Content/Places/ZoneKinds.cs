using Content.Models;
using Content.Theme;
using Game.Buildings;
using Game.Goods;
using Game.Ui;
using Game.World;

namespace Content.Places;

/// <summary>
/// The places to stand on: a round stone in the ground, with a red ring where a price is paid and a golden one where goods
/// are taken, and over it a picture of what happens there.
/// </summary>
public static class ZoneKinds
{
    /// <summary>Width and depth of the usual zone, in units of the world.</summary>
    public const float Size = 2.2f;

    /// <summary>The picture of what happens here, and how far it stands over the edge of its stone.</summary>
    private const float MarkSize = 170, MarkHeight = 30;

    /// <summary>Beside the basket of who sells.</summary>
    private const float CoinSize = 100;

    /// <summary>On the ground of a squad.</summary>
    private const float PadlockSize = 260;

    private static readonly Dictionary<Sign, (Func<Mesh> Model, Vector3 Turn)> Things = new()
    {
        [Signs.Bag] = (static () => Tools.Basket, new(90, 0, 0)),
        [Signs.Hammer] = (static () => Tools.Hammer, new(0, 0, -35)),
        [Signs.Gift] = (static () => Presents.Gift, default),
        [Signs.Star] = (static () => Goods.StarBadge, default),
    };

    /// <summary>Ground that many feet have trodden: there is nothing to read on it.</summary>
    private static readonly RoundedBox ParadeBox = new() { Radius = 240, Fill = Color.Hex("#E3B77E").WithAlpha(0.3f) };

    private static readonly Template<UiCurrencyView> PriceLine = new("Price", static () =>
    {
        var line = Tags.Line();
        return line.With(Tags.Track().With((line.ImageProgress = new Image(Tone.Buy.Bar) { CatchesPointer = false }).Stretched(3)))
            .Object;
    });

    /// <summary>Takes the price of a building or of its next level.</summary>
    /// <param name="building">What one pays for.</param>
    public static TriggerZone Pay(string name = "Pay zone", BuildingView? building = null)
    {
        var writing = new CanvasBuild
        {
            CollectionCurrencyView = new() { CollectionTemplate = PriceLine },
            ButtonPay = new Button { IsAnswer = true },
            Advice = new UiView(),
            CollectionCanvasResourcesMarketInfo = PriceHints.Sources(),
            CollectionUiCanvasResourcesButton = PriceHints.Offers(),
        };
        var stone = new ZoneStone(Size, Tone.Buy) { Reading = ZoneStone.Price, Look = SteppingStone.Toll, NeedsBothFeet = true };
        return stone.Build(name, writing, new PricePlate(writing, stone, building));
    }

    /// <summary>Gives out what a building has piled up.</summary>
    public static TriggerZone Collect(string name = "Collect zone", float size = Size)
    {
        var plate = new PilePlate();
        return new ZoneStone(size, Tone.Reward).Build(name, new CanvasCollect { View = plate.View }, plate);
    }

    /// <summary>The hero stands here until its frame is full. Free, or for a film or a ticket while it rests.</summary>
    public static TriggerZone Machine(string name)
    {
        var stone = new ZoneStone(Size, Tone.Reward);
        var plate = new MachinePlate(stone.Frame);
        return stone.Build(name, new CanvasMachine { View = plate.View }, plate);
    }

    /// <summary>Opens a window, or starts what the sign says.</summary>
    /// <param name="reading">Seconds in which a ring closes first, where there is no way back.</param>
    public static TriggerZone Of(Sign sign, Tone tone, string name, float size = Size, float reading = 0) =>
        new ZoneStone(size, tone) { Reading = reading }
            .Build(name, new CanvasTriggerZone(), new VisitorPlate(Mark(sign), new Box()));

    /// <summary>Takes the hero's goods.</summary>
    /// <param name="board">What whoever stands there needs to know.</param>
    /// <param name="isSale">They bring coins.</param>
    public static TriggerZone Deliver(string name, Box board, bool isSale)
    {
        var button = new Button { IsAnswer = true };
        var writing = new CanvasDelivery { Lot = LotLine.Build(button), ButtonPay = button };
        var mark = Mark(Signs.Bag);
        if (isSale)
            mark.With(Labels.Icon(Portraits.Of(Goods.Coin), CoinSize).At(Side.BottomRight, CoinSize / 2, 0));
        return new ZoneStone(Size, Tone.Reward) { Reading = ZoneStone.Matter, Look = SteppingStone.Trade }
            .Build(name, writing, new VisitorPlate(mark, board, writing));
    }

    /// <summary>Things are shown as they are, and only what is no thing has a sign.</summary>
    private static Image Mark(Sign sign) => (Things.TryGetValue(sign, out var thing)
            ? Labels.Icon(Portraits.Of(thing.Model(), thing.Turn), MarkSize) : Labels.Sign(sign, MarkSize * 0.85f))
        .At(Side.Bottom, 0, MarkHeight);

    /// <summary>
    /// Shows where a squad lines up; it is wider than the squad. Nothing happens there, and nobody has trodden the ground
    /// while there are no barracks: a padlock lies on it as long as they are for sale.
    /// </summary>
    public static SceneObject Parade(string name, float width, float depth)
    {
        var trodden = new Image(ParadeBox) { CatchesPointer = false }.Stretched();
        var padlock = Labels.Sign(Signs.Lock, PadlockSize).At(Side.Center).Hidden();
        var ground = Canvas.InWorld(name, width / Canvas.WorldScale, depth / Canvas.WorldScale, trodden, padlock)
            .And(new CanvasTriggerZone { LockSceneObject = padlock.Object }, new Trodden(trodden));
        ground.Transform.LocalPosition = new Vector3(0, ZoneStone.Lift, 0);
        ground.Transform.LocalEulerAngles = new Vector3(90, 0, 0);
        return new SceneObject(name) { Components = { new SparedGround { Radius = width / 2 } }, Children = { ground.Object } };
    }

    /// <summary>Without a mark: it notices the hero from further off.</summary>
    public static TriggerZone Range(float width, float depth, string name = "Range") =>
        ZoneStone.Area(name, new TriggerZone { StopToActivate = false }, new Vector2(width, depth));

    private sealed class Trodden(Image ground) : SceneComponent
    {
        private BuildingView? _barracks;

        /// <summary>At the lower edge of the picture it would be a plate without people.</summary>
        protected override void OnUpdate() => ground.Enabled =
            (_barracks ??= Object.GetInParents<BuildingView>()) is not { Level: 0 }
            && Loop.Module<MainCamera>().View.WorldToScreen(Transform.Position) is { Y: > 0, Z: > 0 };
    }
}
