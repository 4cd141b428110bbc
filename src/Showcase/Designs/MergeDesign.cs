/*
 * Draws the merge window, with the result, the chosen items and the locked merge button on the
 * left and the bag on the right. Make fills the bag grid first and marks each cell by its state.
 * The left side then repeats the choice by hand: two swords are ticked in the bag, two stand in
 * the row and a hole waits for the third.
 */
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>Three alike make one better.</summary>
public sealed class MergeDesign : Design
{
    /// <summary>
    /// The position is the rank, so a merge result is one entry further: three of "Sword_Rare" lead
    /// to "Sword_Epic".
    /// </summary>
    private static readonly string[] Ranks = ["Normal", "Rare", "Epic", "Legendary"];

    protected override SceneComponent Make()
    {
        // State 0 is an item that could still be added, 1 is one already chosen and 2 is one that
        // does not fit. Only the third sword of rank 1 has state 0, as the chosen two are swords
        // of that rank; its level of 2 instead of 5 does not matter.
        var grid = new GridLayout { CellSize = new(Cells.Size), Spacing = new(16, 16), Padding = new Margins(24, 0, 14, 14) };
        (string Item, int Rank, string Level, int State)[] things =
        [
            ("Sword", 1, "5", 1), ("Sword", 1, "5", 1), ("Sword", 1, "2", 0), ("Sword", 3, "1", 2), ("Armor", 2, "3", 2),
            ("Helmet", 2, "1", 2), ("Boots", 1, "6", 2), ("Armor", 1, "1", 2), ("Boots", 0, "4", 2), ("Boots", 0, "4", 2),
            ("Helmet", 0, "2", 2), ("Helmet", 0, "1", 2), ("Sword", 0, "3", 2), ("Armor", 0, "1", 2), ("Boots", 0, "1", 2),
            ("Boots", 0, "1", 2), ("Sword", 0, "1", 2), ("Helmet", 0, "1", 2), ("Armor", 0, "1", 2), ("Armor", 0, "1", 2),
        ];
        foreach (var (item, rank, level, state) in things)
        {
            var cell = Sketch.Item(rank, Thing(item, rank), level, state == 0 ? Badges.Notice() : null);
            // With changes the cell itself, so its result can be dropped here.
            if (state == 1)
                cell.With(Prices.Done(70).At(Side.Center));
            // The veil goes on last to cover the whole cell, level included.
            grid.With(state == 2 ? cell.With(Cells.Veil()) : cell);
        }

        // The result has rank 2 and the ingredients rank 1, which must stay one step apart. The
        // button is locked because the third place is still empty.
        return new Box().Stretched().With(
            Buttons.Background(),
            Windows.Large(Labels.Bright(In("Merge", "Verschmelzen"), 50), Buttons.Close(),
                new Image(Panels.FeastBox) { CatchesPointer = false }.Along(Side.Left, 640).With(
                    new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask()).With(Shines.Light(900).At(Side.Center, 0, 170)),
                    Sketch.Item(2, Thing("Sword", 2), "1", size: 230).At(Side.Center, 0, 180),
                    Labels.Sign(Signs.ArrowUp, 84, Tone.Reward.Color).At(Side.Center, 0, 4),
                    new Row { Spacing = 22, Alignment = Side.Center }.Fitting().At(Side.Center, 0, -130).With(
                        Sketch.Item(1, Thing("Sword", 1), "5", size: 164), Sketch.Item(1, Thing("Sword", 1), "5", size: 164), Hole()),
                    Locked(Buttons.Of(Tone.Buy, Labels.Sign(Signs.Plus, 50), Labels.Bright(In("Merge", "Verschmelzen"), 44)).Sized(440, 108)).At(Side.Bottom, 0, 34)),
                Lists.Scrolling(new ScrollView().With(grid)).Stretched(new Margins(672, 0, 0, 0))));
    }

    private static Picture Thing(string item, int rank) => GameData.GetIconItems($"{item}_{Ranks[rank]}")!;

    /// <summary>
    /// Returns the same button it was given, so that it can be locked in the middle of the layout.
    /// </summary>
    private static Button Locked(Button button)
    {
        button.Interactable = false;
        return button;
    }

    /// <summary>
    /// Has the same 164 by 164 as the item cells beside it, so the row stays even.
    /// </summary>
    private static Image Hole() => new Image(new RoundedBox { Radius = 28, Fill = Tone.Ink.WithAlpha(0.35f), Rim = 5, RimColor = Color.White.WithAlpha(0.5f) })
    { CatchesPointer = false }.Sized(164, 164).With(Labels.Sign(Signs.Plus, 70, Color.White.WithAlpha(0.7f)).At(Side.Center));
}
