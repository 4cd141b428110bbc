/*
 * Draws the window of a single sword, with its picture on the left, strength and bonuses on the
 * right and the buttons for it along the bottom. Make lays out the three areas, and Bonus builds
 * each line of the bonus list. Everything shown is sample text, and the item's rank is repeated in
 * several places that must agree.
 */
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>One thing from the bag, and what can be done with it.</summary>
public sealed class ItemDesign : Design
{
    protected override SceneComponent Make()
    {
        // The sword is of rank 2, which appears here as "Epic" and below as Tone.Ranks[2] and the
        // word on the badge. To show another rank, change them all.
        var sword = GameData.GetIconItems("Sword_Epic")!;
        // Both upper areas end 142 above the bottom, which leaves 26 over the button row of 116.
        // The picture is 400 wide and the bonuses start at 428. Four buttons and three gaps of 20
        // need 1086 of the window's 1180, so little room is left for longer words.
        return new Box().Stretched().With(
            Buttons.Background(),
            Purse,
            Windows.Of(1180, 860, Labels.Bright(In("Sword", "Schwert"), 50), Buttons.Close(),
                new Image(Tone.Ranks[2].Tile) { CatchesPointer = false }.Along(Side.Left, 400, new Margins(0, 0, 0, 142)).With(
                    new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask()).With(new Rays { Color = Color.White.WithAlpha(0.6f) }.Sized(900, 900).At(Side.Center, 0, 40)),
                    Badges.Word(Tone.Ranks[2], Labels.Bright(In("Epic", "Episch"), 32)).At(Side.Top, 0, -24),
                    Pictures.Thing(sword, 330).At(Side.Center, 0, 44),
                    Labels.Bright(In("Level 12/20", "Stufe 12/20"), 42).Along(Side.Bottom, 56, new Margins(20, 20, 0, 36))),
                new Column { Spacing = 12, Stretches = true }.Stretched(new Margins(428, 0, 4, 142)).With(
                    new Row { Spacing = 18, Alignment = Side.Left }.High(96).With(
                        Labels.Sign(Signs.Sword, 92, Tone.Neutral.Color), Labels.Plain("48", 72),
                        Labels.Paragraph(In("For whoever threatens the holm.", "Für alle, die den Holm bedrohen."), 28).Growing()),
                    Bonus(0, In("More damage of this item", "Mehr Schaden mit diesem Ding"), "5%"),
                    Bonus(1, In("Faster strikes", "Schnellere Hiebe"), "8%"),
                    Bonus(2, In("Stronger soldiers", "Stärkere Soldaten"), "12"),
                    Bonus(3, In("More damage", "Mehr Schaden"), "20%", isLocked: true)),
                new Row { Spacing = 20, Alignment = Side.Center }.Along(Side.Bottom, 116).With(
                    Buttons.Of(Tone.Neutral, Labels.Bright(In("Take off", "Ablegen"), 38)).Sized(240, 104),
                    Buttons.Of(Tone.Buy, Labels.Sign(Signs.ArrowUp, 56), Labels.Icon(Coin, 66), Labels.Number("340/12.3K", 44)).Sized(460, 116),
                    Buttons.Of(Tone.Buy, Labels.Sign(Signs.ArrowUp, 48), Labels.Bright("Max", 38)).Sized(210, 104),
                    Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Hammer, 60)).Sized(116, 104))).At(Side.Center, 0, -38));
    }

    /// <summary>
    /// The rank only picks the colour of the small plate; isLocked is passed separately and swaps
    /// tick for lock, darkens the card and makes the text faint. In Make the bonuses 0 to 2 are
    /// open and 3 is locked, which fits an item of rank 2. A null tone leaves the label its usual
    /// colour.
    /// </summary>
    private static Image Bonus(int rank, string text, string gain, bool isLocked = false) =>
        new Image(Panels.CardBox) { Color = isLocked ? Color.Hex("#E2D7CB") : Color.White }.High(98).With(new Row { Spacing = 18, Padding = new Margins(18, 24, 4, 10), Alignment = Side.Left }.Stretched().With(
            new Image(Tone.Ranks[rank].Plate) { CatchesPointer = false }.Sized(60, 60).With(Labels.Sign(isLocked ? Signs.Lock : Signs.Check, 40)),
            Labels.Plain($"{text} {gain}", 34, isLocked ? Tone.Faint : null).Growing()));
}
