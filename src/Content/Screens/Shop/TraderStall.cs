using Content.Models;
using Content.Theme;
using Content.Units;

namespace Content.Screens;

/// <summary>An object on the counter.</summary>
/// <param name="Position">Position of its base on the screen, relative to the centre of the lower edge.</param>
internal sealed record Ware(SceneObject Object, Vector2 Position, Vector2 Size);

/// <summary>The trader behind his counter, as a live image that fills the screen.</summary>
internal sealed class TraderStall
{
    /// <summary>Canvas units per world unit, at the counter.</summary>
    private const float UnitsPerMetre = 283;

    /// <summary>Height of the counter above the lower edge of the screen, in canvas units.</summary>
    private const float CounterTop = 440;

    private const float GroundY = 0.08f;
    private const float CounterY = 0.97f;

    /// <summary>Position on the screen, relative to the centre of the lower edge.</summary>
    public static readonly Vector2 GiftsPosition = new(0, CounterTop - 44);

    /// <inheritdoc cref="GiftsPosition"/>
    public static readonly Vector2 PursePosition = new(555, 110);

    /// <inheritdoc cref="GiftsPosition"/>
    public static readonly Vector2 WordsPosition = new(172, 655);

    private readonly SceneObject _trader = Figures.Trader.Build().Put(0, 0.48f, 0, 0, 1.12f);
    private readonly SceneObject _gift = Pictures.Put(Presents.Gift, 0, 1.08f, 0.34f, 20, 0.52f);

    public TraderStall() => Wares = new Dictionary<string, Ware>
    {
        ["chest_free"] = Chest(-1.2f, 0.95f, 14, Props.ChestBox, Props.ChestLid,
            Goods.Coin, Goods.Gem, Goods.Coin, Goods.Coin, Goods.Gem),
        ["chest_silver"] = Chest(1.06f, 0.5f, -8, Props.SilverChestBox, Props.SilverChestLid,
            Goods.Gem, Goods.Coin, Goods.Gem),
        ["chest_gold"] = Chest(1.68f, 0.5f, -16, Props.GoldChestBox, Props.GoldChestLid,
            Goods.Gem, Goods.Gem, Goods.Gem, Goods.Coin),
        ["chest_gift"] = new(_gift, new(0, CounterTop + 64), new(180, 170)),
    };

    /// <summary>The objects on the counter, by the ids of their chests in the tables.</summary>
    public IReadOnlyDictionary<string, Ware> Wares { get; }

    public Image Picture()
    {
        var stall = new SceneObject("Stall")
        {
            Children =
            {
                _trader,
                Pictures.Put(Goods.Coin, -1.62f, 0.02f, 1.5f, 30, 0.55f),
                Pictures.Put(Goods.Coin, -1.82f, 0.02f, 1.75f, -15, 0.55f),
            },
        };
        foreach (var ware in Wares.Values)
            stall.Children.Add(ware.Object);
        stall.Put(0, GroundY, 0);
        var stage = new LiveStage(static () =>
            [
                Pictures.Put(PersonScenes.Knoll(1.5f, 1.7f), y: GroundY), Pictures.Put(Stalls.TradersStall, y: GroundY),
                Pictures.Put(TradersWares.All, y: GroundY),
            ], stall);

        var picture = new ModelPicture(stage.Furnish, 1920, 1080)
        {
            IsLive = true,
            Yaw = 0,
            Pitch = 7,
            Frame = new(4.6f, 2.75f),
        };
        return new Image(picture) { CatchesPointer = false }.Sized(1920, 1080).At(Side.Bottom).And(stage);
    }

    /// <summary>Lets the trader hold out a gift if there is one. Otherwise he waves.</summary>
    public void ShowGift(bool isAvailable)
    {
        _gift.Active = isAvailable;
        var animator = _trader.Get<StateAnimator>()!;
        animator.SetBool(FigureAnimator.Stack, isAvailable);
        animator.SetBool(FigureAnimator.Waving, !isAvailable);
    }

    public void Greet() => _trader.Get<StateAnimator>()!.SetTrigger(FigureAnimator.Greet);

    /// <param name="x">
    /// Distance to the right of the middle of the screen, in world units. The stall faces the camera, so its own x axis points
    /// to the left.
    /// </param>
    private static Ware Chest(float x, float size, float turn, Mesh box, Mesh lid, params Mesh[] treasure) => new(
        Pictures.Chest(box, lid, treasure).Put(-x, CounterY, 0.58f, turn, size),
        new(x * UnitsPerMetre, CounterTop), new Vector2(1.15f, 0.95f) * size * UnitsPerMetre);
}
