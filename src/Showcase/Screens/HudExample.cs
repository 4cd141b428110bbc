using System.Numerics;
using Content.Levels;
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Showcase.Levels;
using Showcase.Widgets;

namespace Showcase.Screens;

/// <summary>How the screen looks while nothing is open: the picture is the game, the rest stands at its edges.</summary>
public sealed class HudExample : UiExhibit
{
    private readonly HolmView _holm = new();
    private readonly Slider _level = Bars.Progress(Tone.Reward, 330, 46,
        Labels.Number("40/100", 28).Stretched(new Margins(40, 0, 0, 0)));
    private readonly Text _coins = Labels.Number("12.3K", 34);

    public override string Group => "Screens";

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Gain", () =>
        {
            _level.FillTo(0.85f, 1);
            Change.Value(12300L, 12950L, 0.3f, amount => _coins.Value = $"{amount / 100 / 10f}K");
            _coins.Transform.PunchScale(0.2f, 0.3f);
        });
    }

    protected override void Prepare(Scene scene)
    {
        _holm.Build(scene);
        scene.Add(PricePlate(Goods.Wood, "40", 0.35f, new Vector2(-3.2f, -16.2f)).Object);
        scene.Add(PricePlate(Goods.Coin, "250", 0.8f, new Vector2(7.2f, -15.5f)).Object);
        scene.Add(Wish(Goods.Apple, "3", new Vector2(2.8f, -9)).Object);
    }

    protected override SceneComponent Make()
    {
        _level.Fill = 0.4f;
        return new SafeArea().With(
            Sticks.Floating(),
            TopLeft().At(Side.TopLeft, 34, -28),
            Resources().At(Side.TopRight, -134, -28),
            Buttons.WithSign(Tone.Neutral, Signs.Gear, 80).At(Side.TopRight, -28, -22),
            BottomBar().At(Side.Bottom, 0, 26));
    }

    private Column TopLeft() => new Column { Spacing = 20 }.Fitting().With(
        new Box().Sized(380, 76).With(
            _level.At(Side.Right),
            Labels.Icon(Portraits.Of(Goods.StarBadge), 92).At(Side.Left, -6, 0).With(Labels.Number("7", 38).Stretched())),
        Panels.Card(new Row { Spacing = 14, Padding = new Margins(14, 10), Alignment = Side.Left }.Stretched().With(
            Panels.Slot(84, Labels.Icon(Portraits.Of(Goods.Wood), 76).At(Side.Center)),
            new Column { Spacing = 6, Alignment = Side.Left }.Growing().With(
                Labels.Plain("Bring 20 logs", 26),
                Bars.Progress(Tone.Buy, 230, 32, Labels.Number("12/20", 22).Stretched()).With().Filled(0.6f)),
            Buttons.WithSign(Tone.Neutral, Signs.Search, 66))).Sized(450, 108));

    private Row Resources() => new Row { Spacing = 40 }.Fitting().With(
        Panels.Counter(Labels.Icon(Portraits.Of(Goods.Wood), 74), Labels.Number("86", 34), 150),
        Panels.Counter(Labels.Icon(Portraits.Of(Goods.Stone), 74), Labels.Number("140", 34), 160),
        Panels.Counter(Labels.Icon(Portraits.Of(Goods.Ticket), 74), Labels.Number("3", 34), 130),
        Panels.Counter(Labels.Icon(Portraits.Of(Goods.Gem), 74), Labels.Number("25", 34), 150),
        Panels.Counter(Labels.Icon(Portraits.Of(Goods.Coin), 74), _coins, 200));

    private static Row BottomBar() => new Row { Spacing = 22 }.Fitting().With(
        Door(Portraits.Of(Castle.Keep[1]), "Castle").With(Badges.Affordable().At(Side.TopRight, Side.Center, -10, -10)),
        Door(Portraits.Of(Tools.Axe, new Vector3(0, 0, 40)), "Tools"),
        Door(Portraits.Of(Stalls.Stall[1]), "Shop").With(Badges.Notice().At(Side.TopRight, Side.Center, -10, -10)),
        Door(Portraits.Of(Tools.Basket, new Vector3(90, 0, 0)), "Bag"));

    /// <summary>A button that opens a window: its model with a word below.</summary>
    private static Button Door(Picture picture, string name)
    {
        var button = Buttons.Of(Tone.Neutral).Sized(136, 136);
        return button.With(
            Labels.Icon(picture, 116).At(Side.Center, 0, 18),
            Labels.Bright(name, 28).Sized(130, 36).At(Side.Bottom, 0, 12));
    }

    private static Canvas PricePlate(Mesh goods, string amount, float paid, Vector2 place)
    {
        var ring = new Image(new RoundedBox { Radius = 60, Fill = Color.White, Rim = 26 })
        {
            Color = Tone.Buy.Color,
            RestColor = Color.White.WithAlpha(0.85f),
            FillStyle = FillStyle.Clock,
            Fill = paid,
        };
        return Lay(Canvas.InWorld("Price", 500, 500, new Image(Panels.ShadeBox).Stretched(8), ring.Stretched(),
            Labels.Icon(Portraits.Of(goods), 270).At(Side.Top, 0, -50),
            Labels.Number(amount, 150).Sized(420, 170).At(Side.Bottom, 0, 50)), place, 90, 0.04f);
    }

    private static Canvas Wish(Mesh goods, string amount, Vector2 place) => Lay(Canvas.InWorld("Wish", 400, 200,
        Panels.Bubble(Labels.Icon(Portraits.Of(goods), 150), Labels.Number(amount, 110)).At(Side.Bottom)), place, 40, 3);

    private static Canvas Lay(Canvas canvas, Vector2 place, float pitch, float height)
    {
        canvas.Transform.Position = HomeHolm.Landscape.OnGround(place) + new Vector3(0, height, 0);
        canvas.Transform.EulerAngles = new Vector3(pitch, 0, 0);
        return canvas;
    }
}
