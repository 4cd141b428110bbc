/*
 * Draws the equipment window with the hero and four worn items on the left, and the bag with a
 * merge button on the right. Make joins the halves built by Hero and Bag, and both get their item
 * icons through Thing. Ranks are plain numbers from 0 to 3 that select the name of the icon as
 * well as the look of the cell.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Libs.OpenUI;

namespace Showcase.Designs;

/// <summary>What the hero wears, and what else lies in his bag.</summary>
public sealed class EquipmentDesign : Design
{
    /// <summary>
    /// The position is the rank and the word is part of the icon's name, so neither order nor
    /// spelling can change freely.
    /// </summary>
    private static readonly string[] Ranks = ["Normal", "Rare", "Epic", "Legendary"];

    /// <summary>
    /// The hero takes 640 and the bag starts at 672, which leaves a gap of 32.
    /// </summary>
    protected override SceneComponent Make() => new Box().Stretched().With(
        Buttons.Background(),
        Purse,
        Sketch.Large(Labels.Bright(In("Equipment", "Ausrüstung"), 50),
            [
                Icon("HeroKnight"),
                Thing("Sword", 1),
                Thing("Axe", 0),
                Portraits.Of(Tools.Basket, new(90, 0, 0)),
            ], 1, [EAttentionState.None, EAttentionState.None, EAttentionState.UpgradeGreen],
            Hero().Along(Side.Left, 640),
            Bag().Stretched(new Margins(672, 0, 0, 0))));

    /// <summary>
    /// Rank 2 of Sword becomes "Sword_Epic". A rank outside 0 to 3 throws at the array, before any
    /// icon is looked up.
    /// </summary>
    private static Picture Thing(string item, int rank) => GameData.GetIconItems($"{item}_{Ranks[rank]}")!;

    private static Image Hero()
    {
        // The lift of 30 raises the sword arm, and passing the buckler changes the pose of the
        // left one.
        var hero = Pictures.Group(640, 720, 14, 9, Stand(Figures.Knight, Tools.Sword, Tools.Buckler, 30),
            Pictures.Put(Stages.Holm(1.15f)));
        // Each worn item names its rank twice, once for the cell and once for the icon, and the
        // two must be equal.
        return Stages.Sky(
            Labels.Icon(hero, 640).At(Side.Center, 0, 36),
            Sketch.Item(2, Thing("Sword", 2), "12", Badges.Affordable()).At(Side.TopLeft, 26, -26),
            Sketch.Item(1, Thing("Boots", 1), "7").At(Side.BottomLeft, 26, 128),
            Sketch.Item(3, Thing("Helmet", 3), "9").At(Side.TopRight, -26, -26),
            Sketch.Item(1, Thing("Armor", 1), "8", Badges.Affordable()).At(Side.BottomRight, -26, 128),
            new Row { Spacing = 20, Alignment = Side.Center }.Along(Side.Bottom, 80, new Margins(20, 20, 0, 22)).With(
                Stat(Signs.Sword, Tone.Neutral, "148"), Stat(Signs.Heart, Tone.Danger, "640")));
    }

    private static Box Stat(Sign sign, Tone tone, string value) => new Box().Sized(220, 70).With(
        Panels.Shade().Stretched(),
        Labels.Sign(sign, 66, tone.Color).At(Side.Left, Side.Center, 36, 0),
        Labels.Number(value, 42).Stretched(new Margins(66, 16, 0, 0)));

    private static Box Bag()
    {
        // Things are listed by falling rank, since the grid keeps the order given. IsBetter is set
        // by hand and fits what Hero wears: the sword of rank 3 beats the worn 2 and the armor of
        // rank 2 beats the worn 1, but the helmet of rank 2 loses to the worn 3.
        var grid = new GridLayout { CellSize = new(Cells.Size), Spacing = new(16, 16), Padding = new Margins(24, 0, 14, 14) };
        (string Item, int Rank, string Level, bool IsBetter)[] things =
        [
            ("Sword", 3, "1", true), ("Armor", 2, "3", true), ("Helmet", 2, "1", false), ("Boots", 1, "6", false), ("Sword", 1, "5", false),
            ("Sword", 1, "5", false), ("Sword", 1, "2", false), ("Armor", 1, "1", false), ("Boots", 0, "4", false), ("Boots", 0, "4", false),
            ("Helmet", 0, "2", false), ("Helmet", 0, "1", false), ("Sword", 0, "3", false), ("Armor", 0, "1", false), ("Boots", 0, "1", false),
            ("Boots", 0, "1", false), ("Sword", 0, "1", false), ("Helmet", 0, "1", false), ("Armor", 0, "1", false), ("Armor", 0, "1", false),
            ("Boots", 0, "1", false), ("Sword", 0, "1", false),
        ];
        foreach (var (item, rank, level, isBetter) in things)
            grid.With(Sketch.Item(rank, Thing(item, rank), level, isBetter ? Badges.Notice() : null));
        // The list ends 124 above the bottom to leave room for the button, which is 104 high, and
        // a gap of 20.
        return new Box().With(
            Lists.Scrolling(new ScrollView().With(grid))
                .Stretched(new Margins(0, 0, 0, 124)),
            Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Plus, 46), Labels.Bright(In("Merge", "Verschmelzen"), 40)).Sized(400, 104)
                .With(Badges.Notice().At(Side.TopRight, Side.Center, -10, -10)).At(Side.Bottom));
    }
}
