/*
 * Two reward screens that put their parts straight on a darkened background instead of into a
 * window. FoundDesign shows what was won in a row of cells, and TreasureDesign shows an open chest
 * with a button for more coins. In both, the light is added before the things it shines behind.
 */
using Content.Models;
using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>What the player has got: no sheet, only light.</summary>
public sealed class FoundDesign : Design
{
    /// <summary>
    /// The number given to an item cell has to fit its icon: 2 goes with Epic and 1 with Rare, as
    /// in the Ranks of EquipmentDesign. Four cells of 240 with three gaps of 30 make the row 1050
    /// wide.
    /// </summary>
    protected override SceneComponent Make() => new Box().Stretched().With(
        Buttons.Background(0.68f),
        Shines.Light(1600).At(Side.Center, 0, 40),
        Shines.Confetti().At(Side.Center, 0, 60),
        Panels.Ribbon(Tone.Reward, 640, Labels.Bright(In("All yours!", "Alles deins!"), 58)).At(Side.Center, 0, 270),
        new Row { Spacing = 30, Alignment = Side.Center }.Fitting().At(Side.Center, 0, 50).With(
            Cells.Item(2, GameData.GetIconItems("Helmet_Epic")!, "1", size: 240), Cells.Item(1, GameData.GetIconItems("Sword_Rare")!, "1", size: 240),
            Cells.Good(Coin, "340", 240), Cells.Good(Gem, "8", 240)),
        Buttons.Of(Tone.Buy, Labels.Bright(In("Take it", "Nehmen"), 46)).Sized(380, 116).At(Side.Center, 0, -220));
}

/// <summary>Something good for an advertisement or a ticket.</summary>
public sealed class TreasureDesign : Design
{
    protected override SceneComponent Make()
    {
        // Goods.Coin and Goods.Gem are models that fill the chest, one for each time they are
        // named, whereas the plain Coin further down is the flat icon from the sample data.
        var chest = Pictures.Group(620, 560, 24, 18, Pictures.Chest(Props.SilverChestBox, Props.SilverChestLid, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Coin,
            Goods.Coin, Goods.Gem, Goods.Coin, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Coin));
        return new Box().Stretched().With(
            Buttons.Background(0.68f),
            Shines.Light(1700).At(Side.Center, 0, 110),
            Pictures.Thing(chest, 560).At(Side.Center, 0, 160),
            Panels.Ribbon(Tone.Reward, 860, Labels.Bright(In("A chest washed ashore!", "Eine Truhe am Strand!"), 52)).At(Side.Center, 0, -130),
            Buttons.Of(Tone.Reward, Labels.Sign(Signs.Play, 62), Labels.Icon(Coin, 76), Labels.Number("+600", 56)).Sized(480, 128).At(Side.Center, 0, -290),
            Buttons.Close().Sized(84, 84).At(Side.Center, 470, 380));
    }
}
