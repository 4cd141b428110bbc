/*
 * Builds the picture of a limited bundle: a chest on the left, three goods listed on the right,
 * and the old price struck through next to the new one. Make composes the whole tree and calls
 * Product for each row of goods and Old for the crossed-out price. Prices, times and amounts are
 * fixed text, so none of them is computed from another.
 */
using Content.Models;
using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>A bundle that is cheaper for a while.</summary>
public sealed class OfferDesign : Design
{
    protected override SceneComponent Make()
    {
        // Chest receives six gems and six coins to show; that number is separate from the 60 gems
        // written in the list below.
        var chest = Pictures.Group(760, 700, 24, 16, Pictures.Chest(Props.ChestBox, Props.ChestLid, Goods.Gem, Goods.Coin, Goods.Gem,
            Goods.Coin, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Coin, Goods.Gem));
        return new Box().Stretched().With(
            Buttons.Background(0.66f),
            Shines.Light(1700).At(Side.Center, -260, 20),
            new Image(Panels.FeastBox).Sized(1280, 760).At(Side.Center, 0, -10).With(
                new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask()).With(Shines.Light(1250).At(Side.Left, Side.Center, 340, 20)),
                Pictures.Thing(chest, 640).At(Side.Left, Side.Center, 330, 40),
                Sketch.Discount("50%", 220).At(Side.TopLeft, Side.Center, 110, -170),
                Sketch.Wait("23:12:40", 320).At(Side.BottomLeft, Side.Bottom, 330, 40),
                new Column { Spacing = 16, Stretches = true }.Along(Side.Right, 540, new Margins(0, 56, 86, 0)).With(
                    Product(Sketch.Good(Gem, "60", 118), In("Gems", "Edelsteine")),
                    Product(Sketch.Item(1, GameData.GetIconItems("Sword_Rare")!, "1", size: 118), In("Steel sword", "Stahlschwert")),
                    Product(Sketch.Good(Ticket, "5", 118), In("Tickets", "Tickets"))),
                Old("7.49 EUR").At(Side.BottomRight, Side.Bottom, -326, 172),
                Sketch.Word("4.99 €", 540, 64).Sized(540, 136).At(Side.BottomRight, -56, 34),
                Panels.Ribbon(Tone.Reward, 860, Labels.Bright(In("A warden's first chest", "Die erste Truhe der Wacht"), 52)).At(Side.Top, Side.Center, 0, -4),
                Buttons.Close().Sized(84, 84).At(Side.TopRight, Side.Center, -12, -12)));
    }

    /// <summary>
    /// The row fixes only its height. Its width comes from the column, which stretches its
    /// children, and the name grows into whatever the cell leaves free.
    /// </summary>
    private static Image Product(UiPart cell, string name) => new Image(Panels.ShadeBox) { CatchesPointer = false }.High(126).With(
        new Row { Spacing = 26, Padding = new Margins(14, 20, 0, 0), Alignment = Side.Left }.Stretched().With(cell, Labels.Bright(name, 42).Growing().Aligned(Side.Left)));

    private static Box Old(string price)
    {
        var line = new Image(new RoundedBox { Radius = 4, Fill = Tone.Danger.Color, Rim = 2, RimColor = Tone.Ink }) { CatchesPointer = false }.Sized(230, 10);
        // Only Z is set, so the line tilts by 9 degrees within the picture plane; X or Y would
        // turn it out of that plane.
        line.Transform.LocalEulerAngles = new System.Numerics.Vector3(0, 0, 9);
        // The line is handed over after the label and is 30 units shorter than the box, so it
        // crosses nearly the whole price.
        return new Box().Sized(260, 56).With(Labels.Number(price, 44).Stretched(), line);
    }
}
