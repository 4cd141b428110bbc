using System.Numerics;
using Content.Theme;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.Buildings;
using Game.Models.GameZones;
using Game.UiViews;
using Libs.OpenUI;

namespace Content.Places;

/// <summary>
/// The places to stand on. All look alike: a rounded plate on the ground with a frame, and on it a picture of what
/// happens there.
/// </summary>
public static class ZoneKinds
{
    /// <summary>Width and depth of the usual zone, in units of the world.</summary>
    public const float Size = 2.2f;

    /// <summary>Seconds in which a ring closes: whoever only stops for a moment buys nothing.</summary>
    private const float Consideration = 0.7f;

    /// <summary>The plate lies this much above the ground, which is never quite even, and above flat stones.</summary>
    private const float Lift = 0.09f;

    private const float Height = 3;

    /// <summary>
    /// A zone reaches this much out towards the player: there the hero's body hides the plate before his feet are on
    /// it.
    /// </summary>
    private const float Apron = 0.5f;

    /// <summary>How far what is written stands out above the far edge of its plate.</summary>
    private const float WritingHeight = 0.6f;

    /// <summary>The same for the picture of a building and its star.</summary>
    private const float PictureHeight = 1.4f;

    /// <summary>The hero stands in the middle of it, and hides what is nearer.</summary>
    private const float RingSize = 460;

    private static readonly RoundedBox RingBox = new() { Radius = RingSize / 2, Fill = Color.White, Rim = 44 };

    private static readonly RoundedBox PlateBox = new() { Radius = 84, Fill = Color.Hex("#20376F").WithAlpha(0.7f) };
    private static readonly RoundedBox FrameBox = new() { Radius = 84, Fill = Color.White, Rim = 24 };

    /// <summary>Chalk on the grass: there is nothing to read on it.</summary>
    private static readonly RoundedBox ParadeBox = new()
    {
        Radius = 84,
        Fill = Color.White.WithAlpha(0.06f),
        Rim = 18,
        RimColor = Color.White.WithAlpha(0.5f),
    };

    private static readonly Template<UiCurrencyView> PriceRow = new("Price", () =>
    {
        var view = new UiCurrencyView();
        return view.And(new Row { Spacing = 14, Alignment = Side.Center }).With(
            view.Icon = new Image { CatchesPointer = false }.Sized(128, 128),
            view.TextAmount = Labels.Number("", 104)).Object;
    });

    /// <summary>Takes the price of a building or of its next level.</summary>
    /// <param name="picture">What one gets.</param>
    public static TriggerZone Pay(string name = "Pay zone", Picture? picture = null, BuildingView? building = null)
    {
        var rows = new UiCollection<UiCurrencyView> { CollectionTemplate = PriceRow };
        var (sources, offers) = (PriceHints.Sources(), PriceHints.Offers());
        var writing = new CanvasBuild
        {
            CollectionCurrencyView = rows,
            CollectionCanvasResourcesMarketInfo = sources,
            CollectionUiCanvasResourcesButton = offers,
        };
        ShownWhole? view = null;
        var zone = Make(name, Size, Tone.Buy, writing, frame => new PricePlate(rows, frame, picture, building,
            PriceHints.Over(sources, offers, () => view?.IsInUse == true)));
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
    public static TriggerZone Of(Sign sign, Tone tone, string name, float size = Size) => Make(name, size, tone,
        new CanvasTriggerZone(), _ => Labels.Sign(sign, 330, tone.Light).At(Side.Center));

    /// <summary>Shows where a squad lines up, with a padlock as long as it has no barracks. Nothing happens there.</summary>
    public static SceneObject Parade(string name, float width, float depth)
    {
        var padlock = Labels.Sign(Signs.Lock, 150).At(Side.Center);
        var ground = Canvas.InWorld(name, width / Canvas.WorldScale, depth / Canvas.WorldScale,
            new Image(ParadeBox) { CatchesPointer = false }.Stretched(), padlock)
            .And(new CanvasTriggerZone { LockSceneObject = padlock.Object });
        (ground.Transform.LocalPosition, ground.Transform.LocalEulerAngles) = (new Vector3(0, Lift, 0), new Vector3(90, 0, 0));
        return new SceneObject(name) { Components = { new SparedGround { Radius = width / 2 } }, Children = { ground.Object } };
    }

    /// <summary>Without a mark: it notices the hero from further off.</summary>
    public static TriggerZone Range(float width, float depth, string name = "Range") => Box(name, width, depth,
        new TriggerZone { StopToActivate = false });

    /// <param name="write">Gets the frame, whose share of the tone's colour shows a progress.</param>
    private static TriggerZone Make(string name, float size, Tone tone, CanvasTriggerZone writing,
        Func<Image, SceneComponent> write) => Make(name, size, tone, _ => writing, write);

    private static TriggerZone Make(string name, float size, Tone tone, Func<Image, CanvasTriggerZone> sign,
        Func<Image, SceneComponent> write)
    {
        var units = size / Canvas.WorldScale;
        var plate = new Image(PlateBox) { CatchesPointer = false }.Stretched(10);
        var frame = new Image(FrameBox)
        {
            Color = tone.Color,
            FillStyle = FillStyle.Clock,
            Fill = 0,
            CatchesPointer = false,
        }.Stretched();
        var fade = new FadeGroup();
        var writing = sign(frame);
        var ring = writing is CanvasBuild
            ? new Image(RingBox)
            {
                Color = tone.Light,
                RestColor = Tone.Ink.WithAlpha(0.4f),
                FillStyle = FillStyle.Clock,
                CatchesPointer = false,
            }.Sized(RingSize, RingSize).At(Side.Center)
            : null;
        var ground = Canvas.InWorld("Plate", units, units, plate, frame);
        if (ring is not null)
            ground.With(ring);
        ground.Transform.LocalPosition = new Vector3(0, Lift, Apron / 2);
        ground.Transform.LocalEulerAngles = new Vector3(90, 0, 0);
        var content = write(frame);
        var text = content as PlateText;
        var sheet = Canvas.InWorld("Writing", units, units, content).And(writing, fade);
        var zone = Box(name, size, size + Apron, new TriggerZone
        {
            CanvasTriggerZone = writing,
            UseStopToActivateTimer = writing is CanvasBuild,
            StopToActivateTime = Consideration,
        });
        var (height, rim) = text switch
        {
            PricePlate => (PictureHeight, 0.05f),
            null => (0, 0.15f),
            _ => (WritingHeight, 0.25f),
        };
        var view = new ShownWhole(size / 2, height, rim, fade);
        ground.And(view, new ZoneFrame(zone, tone, plate, frame, ring, text, sheet.Transform, view));
        zone.Object.Add(new SparedGround { Radius = size / 2 });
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
}
