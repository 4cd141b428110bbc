/*
 * Builds the merge window: a shelf with the player's items, and above it an area with three input
 * slots, an arrow and the slot for the result. Merge creates the view and the frame, MergeArea
 * fills the upper part, and both slot kinds come from Slot. What belongs to choosing items and
 * what celebrates the result have separate roots, so that the view can switch between them, while
 * the result slot stays outside both. The flight of the inputs depends on an object name and on a
 * marker component that are set in different methods.
 */
using Content.Theme;
using Game.UiViews;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>The window in which three items are merged into a better one. The hero already holds the result.</summary>
internal static class MergeScreen
{
    /// <summary>
    /// Three slots of 136 with two gaps of 16 are 440 wide, the same as the merge button below
    /// them. Another count needs new positions too.
    /// </summary>
    private const int MaxInputs = 3;

    /// <summary>
    /// Leaves 43 above and below the result slot, which is 280 high.
    /// </summary>
    private const float PlateHeight = 366;

    /// <summary>Horizontal position of the result, which is at the right.</summary>
    private const float ResultX = 250;

    /// <summary>Horizontal position of the items to merge, which are at the left.</summary>
    private const float InputsX = -186;

    /// <summary>
    /// Shared by the hint and the merge button, which take the same place. The button's area of 440
    /// by 108 is larger than the hint's 430 by 100 and is added after it.
    /// </summary>
    private const float ButtonY = -90;

    private const float CellSize = 168;

    /// <summary>The shelf with the inventory.</summary>
    private static readonly ShelfWindow Shelf = new(236);

    public static UiCharacterItemMergeView Merge()
    {
        var view = new UiCharacterItemMergeView { FadeGroup = new FadeGroup() };
        var cells = ShelfWindow.EntryRow();
        view.CollectionInventoryCells = new()
        {
            CollectionTemplate = new("Thing", static () => Cells.ItemButton(CellSize).Object),
            CollectionRoot = cells.Object,
        };

        // The hero looks at the result.
        var spawnPoint = new SceneObject("Hero") { Transform = { LocalEulerAngles = new(0, -24, 0) } };
        view.SpawnPointPlayerMain = spawnPoint.Transform;
        return view.Stretched().And(view.FadeGroup, view.CollectionInventoryCells).With(
            Buttons.Background(),
            Shelf.BehindShelf(PersonScenes.BesideWindow(spawnPoint)),
            view.Body =
                Shelf.Window(Labels.Bright("", 50).Localized(view, "ui_merge_caption"), view.ButtonClose = Buttons.Close())
                .With(
                    Shelf.Details(
                        MergeArea(view).Along(Side.Top, PlateHeight),
                        Panels.Shade().And(Panels.Row(0, new Margins(20, 20, 4, 6))).Fitting().At(Side.Bottom)
                            .With(Labels.Bright("", 28).Localized(view, "ui_merge_refund"))),
                    Shelf.ShelfContent(ShelfWindow.ScrollingRow(cells))).RectOf());
    }

    private static Image MergeArea(UiCharacterItemMergeView view)
    {
        var inputs = new Row { Spacing = 16, Alignment = Side.Center };
        for (var i = 0; i < MaxInputs; i++)
        {
            var slot = InputSlot();
            // The list and the row are filled in the same order, so an index in Slots matches a
            // position in the row.
            view.Slots.Add(slot);
            inputs.With(slot);
        }

        // The inputs reach from -406 to 34 and the result starts at 250 - 140 = 110. The arrow, 64
        // wide around 76, fits in the gap of 76 between them.
        var choice = new Box().Stretched().With(
            inputs.Fitting().At(Side.Center, InputsX, 74),
            Labels.Icon(UiIcons.ArrowRight, 64, Tone.Buy.Color).At(Side.Center, 76, 74),
            Elements.Centred(Labels.Plain("", 32, Tone.Faint).Localized(view, "ui_merge_hint"), wraps: true).Sized(430, 100)
                .At(Side.Center, InputsX, ButtonY),
            view.ReadyRoot = new Box().Sized(440, 108).At(Side.Center, InputsX, ButtonY).With(
                new Image(Panels.GlowBox) { CatchesPointer = false }.Stretched(-8).And(Motions.Breathing()),
                view.ButtonMerge = Buttons.Of(Tone.Buy, Labels.Icon(UiIcons.Plus, 50),
                    Labels.Bright("", 46).Localized(view, "ui_merge_caption")).Stretched()).Object);
        view.ChoiceRoot = choice.Object;
        // PointPath must equal the name given to SlotResult below, which is a direct child of the
        // image that carries this animator. Renaming just one of them leaves the magnet without
        // its target. InBack makes the items draw back a little before they fly.
        view.AnimatorAreaMerge = Motions.Of(new()
        {
            {
                "mergeResult", new()
                {
                    Duration = 0.45f,
                    Ease = Ease.InBack,
                    Nodes = { new MagnetNode { PointPath = "Result" } },
                }
            },
        });

        // The confetti starts hidden. SlotResult is a sibling of both roots, so it stays visible
        // whichever of them is hidden.
        return new Image(Panels.SheetBox).And(view.AnimatorAreaMerge).With(
            choice,
            view.ResultRoot =
                new Box().At(Side.Center).With(RewardEffects.Confetti(1500), RewardEffects.Confetti(800)).Hidden().Object,
            view.SlotResult = Slot(280, UiIcons.Help).At(Side.Center, ResultX, 0).Named("Result"));
    }

    /// <summary>A slot for the result or for one of the items to merge.</summary>
    private static SlotItemMergeView Slot(float size, VectorIcon emptyIcon)
    {
        var view = new SlotItemMergeView();
        // The item cell lies over the empty background, whose icon scales with the slot: about 118
        // for the result and 57 for an input.
        return view.Sized(size, size).With(
            view.SlotMergeBg = Cells.Empty(size: size).Stretched()
                .With(Labels.Icon(emptyIcon, size * 0.42f, Tone.Faint).At(Side.Center)).Object,
            (view.UiInventoryCell = Cells.Item(new UiInventoryCellSlot(), size)).At(Side.Center));
    }

    /// <summary>A slot for one of the items to merge. A click removes the item.</summary>
    private static SlotItemMergeView InputSlot()
    {
        var view = Slot(136, UiIcons.Plus);
        // Only the inner cell is marked for the magnet, so the slot and its empty background stay
        // where they are.
        view.UiInventoryCell.And(new ZindleMagnetizedItem());
        // The transparent image gives the button an area that catches the pointer without covering
        // the item.
        return view.And(view.Button = new Button { GreysWhenLocked = false }, new Image { Color = Color.Clear });
    }
}
