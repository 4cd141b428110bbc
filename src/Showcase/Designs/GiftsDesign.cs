/*
 * Draws a week of gifts, with a progress track on top, six day cards in a grid and a large card
 * for the seventh day beside them. Make passes each card its state by hand, and Day turns that
 * state into colours, sizes and captions. The samples stand on day 3, and the track, the opened
 * chest and the card states have to tell the same story.
 */
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Libs.OpenUI;

namespace Showcase.Designs;

/// <summary>A gift for every day of the week.</summary>
public sealed class GiftsDesign : Design
{
    private enum State { Taken, Ready, Later }

    /// <summary>
    /// The icons are looked up anew at each read, and other classes of the project can use the same
    /// pages.
    /// </summary>
    internal static Picture[] Pages => [Icon("Gift"), Portraits.Of(Goods.StarBadge)];

    protected override SceneComponent Make()
    {
        // Three columns of 324 with two gaps of 18 are 1008 wide, and two rows of 282 with one gap
        // are 582 high. The card of the last day is 582 high too, so it lines up with the grid
        // only as long as both change together.
        var days = new GridLayout { CellSize = new(324, 282), Spacing = new(18, 18), Constraint = GridConstraint.FixedColumns, ConstraintCount = 3 };
        days.With(
            Day(1, State.Taken, Coin, "100"), Day(2, State.Taken, Gem, "3"), Day(3, State.Ready, Good("KeySilver"), "1"),
            Day(4, State.Later, Good("Token"), "8"), Day(5, State.Later, Ticket, "1"), Day(6, State.Later, Icon("CoinsMedium"), "300"));
        return new Box().Stretched().With(
            Buttons.Background(),
            Sketch.Large(Labels.Bright(In("Gifts of the week", "Geschenke der Woche"), 50), Pages, 0,
                [EAttentionState.None, EAttentionState.Simple],
                Track().Along(Side.Top, 150, new Margins(0, 0, 8, 0)),
                days.Stretched(new Margins(0, 0, 172, 0)),
                Last().Sized(484, 582).At(Side.BottomRight, 0, 6)));
    }

    /// <summary>Chests wait on the way through the week.</summary>
    private static Box Track() => new Box().With(
        Bars.Progress(Tone.Reward, 920, 44).Filled(0.5f).At(Side.Left, 84, -6),
        new Image(Tone.Ranks[3].Cell) { CatchesPointer = false }.Sized(112, 112).At(Side.Left, 0, -4).With(Labels.Number("3", 64).Stretched(new Margins(0, 0, 0, 6))),
        Stop("ChestWood", "2", 380, true), Stop("ChestSilver", "4", 680, false), Stop("ChestGold", "6", 990, false),
        Sketch.Until(In("Next gift in 5:12:40", "Nächstes Geschenk in 5:12:40")).At(Side.Right, 0, -6));

    /// <summary>
    /// An opened chest shows the tick in place of its day. On the track, the bar starts at 84 and
    /// is half of 920 full, so it ends at 544, between the opened chest at 380 and the next at 680.
    /// </summary>
    private static Box Stop(string chest, string day, float x, bool isOpen) => new Box().Sized(130, 130).At(Side.Left, Side.Center, x, 4).With(
        Pictures.Thing(Icon(chest), 122),
        isOpen ? Prices.Done(54).At(Side.BottomRight, 2, 0)
            : new Image(Tone.Neutral.Plate) { CatchesPointer = false }.Sized(54, 48).At(Side.BottomRight, 2, 0).With(Labels.Number(day, 32).Stretched()));

    /// <summary>
    /// The amount is shown only for later days: a taken gift gets a tick and the ready one a call
    /// to take it, so their amounts are passed but not drawn.
    /// </summary>
    private static Button Day(int day, State state, Picture gift, string amount)
    {
        var isReady = state == State.Ready;
        var body = new Image(isReady ? Tone.Ranks[3].Tile : Panels.CardBox);
        if (state == State.Taken)
            body.Color = Color.Hex("#E9DDC8");
        var face = new Box().Stretched();
        // The rays are larger than the card, so a mask inside its rim cuts them off. They are
        // added first to lie behind caption and gift.
        if (isReady)
            face.With(new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask()).With(
                new Rays { Color = Color.White.WithAlpha(0.8f) }.Sized(560, 560)));
        var caption = In($"Day {day}", $"Tag {day}");
        face.With(isReady ? Labels.Bright(caption, 32).Along(Side.Top, 44, new Margins(0, 0, 12, 0))
            : Labels.Plain(caption, 30, Tone.Faint).Aligned(Side.Center).Along(Side.Top, 44, new Margins(0, 0, 12, 0)));
        if (state == State.Taken)
        {
            // A taken gift is drawn as a bare image because it needs its own faded colour.
            face.With(new Image(gift) { CatchesPointer = false, Color = Color.White.WithAlpha(0.4f) }.Sized(140, 140).At(Side.Center, 0, 0),
                Prices.Done(84).At(Side.Center, 0, -8));
        }
        else
        {
            face.With(Pictures.Thing(gift, isReady ? 122 : 150).At(Side.Center, 0, isReady ? 30 : 6),
                isReady ? Sketch.Word(In("Take it", "Nehmen"), 250).Sized(250, 80).At(Side.Bottom, 0, 20) : Labels.Number(amount, 40).Sized(200, 50).At(Side.Bottom, 0, 24));
        }

        // Body sits on the button's own object while face is its child, and the button is told of
        // both so that it can treat them separately.
        return new Button { Body = body, Face = face.RectOf() }.And(body).With(face);
    }

    private static Image Last()
    {
        var chest = Pictures.Group(520, 460, 22, 16, Pictures.Chest(Props.ChestBox, Props.ChestLid, Goods.GoldKey, Goods.Coin, Goods.Gem, Goods.Coin,
            Goods.GoldKey, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Coin));
        // The light is 900 wide on a card of 484, so it needs the same kind of mask as the rays in
        // Day.
        return new Image(Panels.FeastBox).With(
            new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask()).With(Shines.Light(900).At(Side.Center, 0, 60)),
            Labels.Bright(In("Day 7", "Tag 7"), 44).Along(Side.Top, 60, new Margins(0, 0, 18, 0)),
            Pictures.Thing(chest, 400).At(Side.Center, 0, 46),
            new Row { Spacing = 14, Alignment = Side.Center }.Along(Side.Bottom, 126, new Margins(0, 0, 0, 32)).With(
                Sketch.Good(Good("KeyGold"), "1", 124), Sketch.Good(Gem, "10", 124), Sketch.Good(Coin, "500", 124)));
    }
}
