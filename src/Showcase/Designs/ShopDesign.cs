/*
 * Builds the picture of the shop: a scrolling column inside a stall window, with the bundle offer
 * on top and a heading before each row of tiles. Make assembles the column first and then wraps it
 * in the window. Offer draws the wide bundle card, Tile draws one thing for sale with whatever
 * price part it is given, and Heap makes the gem pictures. All amounts and prices are fixed text.
 */
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>The stall where chests, gems, tickets and coins are sold.</summary>
public sealed class ShopDesign : Design
{
    /// <summary>
    /// Used by the rows and by the tiles inside them, so both heights change together.
    /// </summary>
    private const float TileHeight = 316;

    protected override SceneComponent Make()
    {
        var list = new Column { Spacing = 16, Stretches = true, Padding = new Margins(6, 6, 26, 20) }.With(
            Offer(),
            Lists.Heading(Labels.Plain(In("Chests and gifts", "Truhen und Geschenke"), 36)),
            new Row { Spacing = 20 }.High(TileHeight).With(
                Tile(Tone.Ranks[0].Tile, Icon("ChestWood"), In("Wooden chest", "Holztruhe"), Sketch.Word(In("Free", "Gratis"), 290)),
                Tile(Tone.Ranks[1].Tile, Icon("ChestSilver"), In("Silver chest", "Silbertruhe"), Sketch.Pay(Good("KeySilver"), "1/3", width: 290)),
                Tile(Tone.Ranks[3].Tile, Icon("ChestGold"), In("Golden chest", "Goldene Truhe"), Sketch.Pay(Gem, "120", width: 290), true),
                Tile(Panels.TileBox, Icon("Gift"), In("A small gift", "Kleines Geschenk"), Sketch.Wait("3:41:08", 290))),
            Lists.Heading(Labels.Plain(In("Gems", "Edelsteine"), 36)),
            new Row { Spacing = 20 }.High(TileHeight).With(
                Tile(Panels.TileBox, Heap(3), "50", Sketch.Word("1.99 €", 290)),
                Tile(Panels.TileBox, Heap(9), "160", Sketch.Word("4.99 €", 290)),
                Tile(Panels.TileBox, Heap(22), "700", Sketch.Word("17.99 €", 290))));
        // The negative margins let the list reach 4 units past the left and right edges of its
        // area and 22 past the lower one.
        return new Box().Stretched().With(
            Buttons.Background(),
            Purse,
            Windows.Stall(Labels.Bright(In("Shop", "Laden"), 50), Buttons.Close(),
                new Box().Stretched(new Margins(-4, -4, 30, -22)).With(Fields.List(new ScrollView().With(list)))).At(Side.Center, 0, -38));
    }

    /// <summary>
    /// The count is the number of gems in the picture, not the amount sold: 3, 9 and 22 gems stand
    /// for 50, 160 and 700.
    /// </summary>
    private static ModelPicture Heap(int count) => Pictures.Group(300, 260, 20, 24, Pictures.Heap(Goods.Gem, count, 0.34f));

    /// <summary>
    /// A tile has a fixed height but grows in width, so the tiles of a row share its space. The
    /// price can be a button, a wait or another part, because it is only placed in a strip along
    /// the bottom.
    /// </summary>
    private static Button Tile(RoundedBox box, Picture picture, string name, UiPart price, bool isBest = false)
    {
        var body = new Image(box);
        var face = new Box().Stretched();
        // The rays have to be added before the picture and the name to come first among the
        // children. The mask cuts them off at the margins, as they are 520 units wide and high.
        // With changes the face in place, so its result can be dropped.
        if (isBest)
            face.With(new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask()).With(
                new Rays { Color = Color.White.WithAlpha(0.75f) }.Sized(520, 520).At(Side.Center, 0, 22)));
        face.With(
            Pictures.Thing(picture, 178).At(Side.Center, 0, 22),
            Labels.Bright(name, 32).Along(Side.Top, 50, new Margins(12, 12, 12, 0)),
            new Box().Along(Side.Bottom, Prices.Height, new Margins(20, 20, 0, 20)).With(price));
        // Body and face are each used twice: the button keeps a reference to them, and And and
        // With put them into the tree. Leaving out either use would break the link between the
        // button and what is shown.
        return new Button { Body = body, Face = face.RectOf() }.High(TileHeight).Growing().And(body).With(face);
    }

    private static Image Offer()
    {
        var chest = Pictures.Group(420, 320, 24, 16, Pictures.Chest(Props.ChestBox, Props.ChestLid, Goods.Gem, Goods.Coin,
            Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Gem, Goods.Coin));
        // The text starts 440 units from the left to clear the chest: a picture of 300 centred at
        // 230 ends at 380.
        return new Image(Panels.FeastBox).High(244).With(
            new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask()).With(Shines.Light(640).At(Side.Left, Side.Center, 230, 6)),
            Pictures.Thing(chest, 300).At(Side.Left, Side.Center, 230, 20),
            Sketch.Discount("50%", 128).At(Side.TopLeft, Side.Center, 66, -58),
            new Column { Spacing = 12, Alignment = Side.TopLeft }.Along(Side.Left, 640, new Margins(440, 0, 22, 0)).With(
                Labels.Bright(In("A warden's first chest", "Die erste Truhe der Wacht"), 42).High(54),
                new Row { Spacing = 18, Alignment = Side.Left }.With(
                    Sketch.Good(Gem, "60", 124), Sketch.Item(1, GameData.GetIconItems("Sword_Rare")!, "1", size: 124), Sketch.Good(Ticket, "5", 124))),
            Sketch.Wait("23:12:40", 290).At(Side.TopRight, -36, -26),
            Sketch.Word("4.99 €", 330, 48).Sized(330, 108).At(Side.BottomRight, -36, 32));
    }
}
