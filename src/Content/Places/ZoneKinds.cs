using System.Numerics;
using Content.Models;
using Content.Theme;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using Engine.Ui;
using Game.Buildings;
using Game.Goods;
using Game.Ui;
using Game.World;

namespace Content.Places;

/// <summary>
/// The places to stand on. All look alike: a round stone in the ground, and over it a picture of what happens there.
/// </summary>
public static class ZoneKinds
{
    /// <summary>Width and depth of the usual zone, in units of the world.</summary>
    public const float Size = 2.2f;

    /// <summary>Seconds in which a ring closes: whoever only stops for a moment buys nothing.</summary>
    private const float Consideration = 1.2f;

    /// <summary>The same where he only brings his goods.</summary>
    private const float Delivery = 0.7f;

    /// <summary>The plate lies this much above the ground, which is never quite even, and above flat stones.</summary>
    private const float Lift = 0.09f;

    private const float Height = 3;

    /// <summary>
    /// A zone reaches this much out towards the player: there the hero's body hides the plate before his feet are on
    /// it.
    /// </summary>
    private const float Apron = 0.5f;

    /// <summary>
    /// And this much more to each side, and twice to the front, where nothing is paid: from the flat camera the hero
    /// seems to stand on the stone before he does.
    /// </summary>
    private const float Leniency = 0.4f;

    /// <summary>
    /// So much of a stone that takes something feels the hero. His body reaches half a unit to each side, and nobody pays with an
    /// elbow over the rim.
    /// </summary>
    private const float Footing = 1;

    /// <summary>How far what is written stands out above the far edge of its stone.</summary>
    private const float WritingHeight = 0.6f;

    /// <summary>Of a picture over the middle of its stone.</summary>
    private const float MarkSize = 170, MarkHeight = 80;

    /// <summary>Share of the zone's width.</summary>
    private const float RingSize = 0.92f;

    /// <summary>Round the whole stone.</summary>
    private const float ClosingSize = 620;

    private static readonly RoundedBox ClosingBox = new() { Radius = ClosingSize / 2, Fill = Color.White, Rim = 44 };

    private static readonly Dictionary<Sign, (Func<Mesh> Model, Vector3 Turn)> Things = new()
    {
        [Signs.Bag] = (static () => Tools.Basket, new(90, 0, 0)),
        [Signs.Hammer] = (static () => Tools.Hammer, new(0, 0, -35)),
        [Signs.Gift] = (static () => Presents.Gift, default),
        [Signs.Star] = (static () => Goods.StarBadge, default),
    };

    /// <summary>Lies round the stone: it fills while something is paid there.</summary>
    private static readonly RoundedBox FrameBox = new() { Radius = float.MaxValue, Fill = Color.White, Rim = 30 };

    /// <summary>Ground that many feet have trodden: there is nothing to read on it.</summary>
    private static readonly RoundedBox ParadeBox = new() { Radius = 240, Fill = Color.Hex("#E3B77E").WithAlpha(0.3f) };

    private static readonly Template<UiCurrencyView> PriceLine = new("Price", static () => Tags.Line().Object);

    /// <summary>Takes the price of a building or of its next level.</summary>
    /// <param name="building">What one pays for.</param>
    public static TriggerZone Pay(string name = "Pay zone", BuildingView? building = null)
    {
        var rows = new UiCollection<UiCurrencyView> { CollectionTemplate = PriceLine };
        var (sources, offers) = (PriceHints.Sources(), PriceHints.Offers());
        var writing = new CanvasBuild
        {
            CollectionCurrencyView = rows,
            CollectionCanvasResourcesMarketInfo = sources,
            CollectionUiCanvasResourcesButton = offers,
        };
        ShownWhole? view = null;
        var zone = Make(name, Size, Tone.Buy, writing, frame => new PricePlate(rows, frame, building,
            PriceHints.Beside(sources, offers, () => view?.IsInUse == true)));
        view = zone.Object.GetInChildren<ShownWhole>();
        return zone;
    }

    /// <summary>Gives out what a building has piled up.</summary>
    public static TriggerZone Collect(string name = "Collect zone", float size = Size)
    {
        var plate = new PilePlate();
        return Make(name, size, Tone.Reward, new CanvasCollect { View = plate.View }, _ => plate);
    }

    /// <summary>The hero stands here until its frame is full. Free, or for a film or a ticket while it rests.</summary>
    public static TriggerZone Machine(string name)
    {
        var (free, film, ticket, loader) = (Mark(Signs.Bolt, Tone.Reward), Mark(Signs.Rest, Tone.Buy),
            Mark(Signs.Ticket, Tone.Ticket), Mark(Signs.Clock, Tone.Neutral));
        var time = Labels.Number("", 100).Sized(420, 120).At(Side.Center, 0, -125);
        var paid = new Box().Stretched().With(film, ticket, loader, time);
        return Make(name, Size, Tone.Reward, frame => new CanvasMachine
        {
            View = new UiCanvasMachineView
            {
                FreeRoot = free.Object,
                RewardedRoot = paid.Object,
                RootIconCurrencyVideo = film.Object,
                RootIconCurrencyTicket = ticket.Object,
                RootLoaderAd = loader.Object,
                TextCooldown = time,
                ImageProgressBarZone = frame,
            },
        }, _ => new Box().Stretched().With(free, paid));

        static UiPart Mark(Sign sign, Tone tone) => Labels.Sign(sign, 230, tone.Light).At(Side.Center, 0, 35);
    }

    /// <summary>Opens a window, or starts what the sign says.</summary>
    /// <param name="isFinal">There is no way back, so a ring closes first.</param>
    /// <param name="board">What whoever stands there needs to know.</param>
    public static TriggerZone Of(Sign sign, Tone tone, string name, float size = Size, bool isFinal = false, Box? board = null)
    {
        var picture = Mark(sign).At(Side.Bottom, 0, MarkHeight);
        return Make(name, size, tone, _ => new CanvasTriggerZone(),
            _ => board is null ? picture : new VisitorPlate(picture, board), isMark: board is null, isFinal);
    }

    /// <summary>Things are shown as they are, and only what is no thing has a sign.</summary>
    private static Image Mark(Sign sign) => Things.TryGetValue(sign, out var thing)
        ? Labels.Icon(Portraits.Of(thing.Model(), thing.Turn), MarkSize) : Labels.Sign(sign, MarkSize * 0.85f);

    /// <summary>
    /// Shows where a squad lines up; it is wider than the squad. Nothing happens there, and nobody has trodden the ground
    /// while there are no barracks.
    /// </summary>
    public static SceneObject Parade(string name, float width, float depth)
    {
        var trodden = new Image(ParadeBox) { CatchesPointer = false }.Stretched();
        var ground = Canvas.InWorld(name, width / Canvas.WorldScale, depth / Canvas.WorldScale, trodden)
            .And(new CanvasTriggerZone(), new Trodden(trodden));
        (ground.Transform.LocalPosition, ground.Transform.LocalEulerAngles) = (new Vector3(0, Lift, 0), new Vector3(90, 0, 0));
        return new SceneObject(name) { Components = { new SparedGround { Radius = width / 2 } }, Children = { ground.Object } };
    }

    /// <summary>Without a mark: it notices the hero from further off.</summary>
    public static TriggerZone Range(float width, float depth, string name = "Range") => Box(name, width, depth,
        new TriggerZone { StopToActivate = false });

    /// <param name="write">Gets the frame, whose share of the tone's colour shows a progress.</param>
    private static TriggerZone Make(string name, float size, Tone tone, CanvasTriggerZone writing,
        Func<Image, SceneComponent> write) => Make(name, size, tone, _ => writing, write);

    /// <param name="isMark">Who stands there knows it, and needn't see it.</param>
    private static TriggerZone Make(string name, float size, Tone tone, Func<Image, CanvasTriggerZone> sign,
        Func<Image, SceneComponent> write, bool isMark = false, bool isFinal = false)
    {
        var units = size / Canvas.WorldScale;
        var frame = new Image(FrameBox)
        {
            Color = tone.Color,
            RestColor = Color.Clear,
            FillStyle = FillStyle.Clock,
            Fill = 0,
            CatchesPointer = false,
        }.Stretched();
        var fade = new FadeGroup();
        var writing = sign(frame);
        var isConsidered = isFinal || writing is CanvasBuild;
        var ring = isConsidered
            ? new Image(ClosingBox)
            {
                Color = tone.Light,
                RestColor = Tone.Ink.WithAlpha(0.4f),
                FillStyle = FillStyle.Clock,
                CatchesPointer = false,
            }.Sized(ClosingSize, ClosingSize).At(Side.Center)
            : null;
        var ground = Canvas.InWorld("Ring", units * RingSize, units * RingSize, frame);
        if (ring is not null)
            ground.With(ring);
        ground.Transform.LocalPosition = new Vector3(0, Lift, Apron / 2);
        ground.Transform.LocalEulerAngles = new Vector3(90, 0, 0);
        var stone = new MeshRenderer(SteppingStone.Slab) { CastsShadow = false, Ground = GroundPart.Cover };
        var content = write(frame);
        var text = content as PlateText;
        // As large as usual on a large stone too.
        var sheet = Canvas.InWorld("Writing", Size / Canvas.WorldScale, Size / Canvas.WorldScale, content)
            .And(new FacesCamera(), writing, fade);
        var zone = Box(name, size, size + Apron, new TriggerZone
        {
            CanvasTriggerZone = writing,
            UseStopToActivateTimer = isConsidered,
            StopToActivateTime = writing is CanvasBuild ? Consideration : Delivery,
        });
        if (writing is CanvasBuild)
        {
            zone.BoxCollider!.Size = new Vector3(Footing, Height, Footing + Apron / 2);
            zone.BoxCollider.Center = new Vector3(0, 0, Apron / 4);
        }
        else
        {
            zone.BoxCollider!.Size += new Vector3(2 * Leniency, 0, 2 * Leniency);
            zone.BoxCollider.Center = new Vector3(0, 0, -Leniency);
        }

        var view = new ShownWhole(size / 2, WritingHeight, 0.2f, fade);
        ground.And(view, new ZoneFrame(zone, tone, stone, frame, ring, text, isMark ? content.Object : null, sheet, view));
        zone.Object.Add(new SparedGround { Radius = size / 2 });
        zone.Object.Add(new SceneObject("Stone")
        {
            Transform = { LocalPosition = new Vector3(0, 0, Apron / 2), LocalScale = new Vector3(size / Size, 1, size / Size) },
            Components = { stone },
        });
        zone.Object.Add(ground.Object);
        zone.Object.Add(sheet.Object);
        return zone;
    }

    private static TriggerZone Box(string name, float width, float depth, TriggerZone zone)
    {
        _ = new SceneObject(name)
        {
            Components =
            {
                new BoxCollider { IsTrigger = true, Size = new Vector3(width, Height, depth) },
                zone,
            },
        };
        return zone;
    }

    private sealed class Trodden(Image ground) : SceneComponent
    {
        private BuildingView? _barracks;

        /// <summary>At the lower edge of the picture it would be a plate without people.</summary>
        protected override void OnUpdate() => ground.Enabled = (_barracks ??= Object.GetInParents<BuildingView>()) is not { Level: 0 }
            && Loop.Module<MainCamera>().View.WorldToScreen(Transform.Position) is { Y: > 0, Z: > 0 };
    }
}
