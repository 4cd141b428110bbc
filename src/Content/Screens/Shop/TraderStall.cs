using Content.Models;
using Content.Theme;
using Content.Units;

namespace Content.Screens;

/// <summary>Something on the counter.</summary>
/// <param name="Place">Of its foot, from the middle of the screen's lower edge.</param>
internal sealed record Ware(SceneObject Thing, Vector2 Place, Vector2 Size);

/// <summary>The trader behind his counter, as large as the screen.</summary>
internal sealed class TraderStall
{
    /// <summary>On the screen, for a metre of the counter.</summary>
    private const float Metre = 283;

    /// <summary>On the screen, above its lower edge.</summary>
    private const float CounterTop = 440;

    private const float Ground = 0.08f;
    private const float Top = 0.97f;

    /// <summary>On the screen, from the middle of its lower edge.</summary>
    public static readonly Vector2 Gifts = new(0, CounterTop - 44), Purse = new(555, 110), Words = new(172, 655);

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

    /// <summary>By the names that they have in the tables.</summary>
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
            stall.Children.Add(ware.Thing);
        stall.Put(0, Ground, 0);
        var stage = new LiveStage(static () =>
            [
                Pictures.Put(Stages.Knoll(1.5f, 1.7f), y: Ground), Pictures.Put(Stalls.TradersStall, y: Ground),
                Pictures.Put(TradersWares.All, y: Ground),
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

    /// <summary>He holds out what he gives away, and otherwise waves.</summary>
    public void HoldOut(bool gift)
    {
        _gift.Active = gift;
        var body = _trader.Get<StateAnimator>()!;
        body.SetBool(FigureAnimator.Stack, gift);
        body.SetBool(FigureAnimator.Waving, !gift);
    }

    private static Ware Chest(float x, float size, float turn, Mesh box, Mesh lid, params Mesh[] treasure) => new(
        Pictures.Chest(box, lid, treasure).Put(-x, Top, 0.58f, turn, size),
        new(x * Metre, CounterTop), new Vector2(1.15f, 0.95f) * size * Metre);
}
