/*
 * Provides templates for two kinds of reward cell, one for currencies and one for items. Each
 * consists of a fixed empty cell and a Content box over it, which holds the reward and its caption
 * and is the part that the animator moves.
 */
using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Cells for rewards. They appear one after another.</summary>
internal static class Slots
{
    private static readonly RoundedBox Empty = new() { Radius = 18, Fill = Tone.Faint.WithAlpha(0.2f) };

    public static Template<SlotItemCurrencyView> CurrencyTemplate(float size) => new("Gain", () =>
    {
        var view = new SlotItemCurrencyView { ZindleAnimator = Motions.Pop() };
        // The animator is on Content and not on the view, so the empty cell keeps still while the
        // reward pops up.
        return view.Sized(size, size).With(EmptyCell(), view.Content = new Box().Stretched().And(view.ZindleAnimator).With(
            view.RootRarityNormal = new Box().Stretched().Object,
            view.RootRarityUnique = RewardEffects.Light(size * 1.55f).At(Side.Center).Object,
            view.CurrencyView = Cells.Good(size), Caption(view, size)).Object).Object;
    });

    public static Template<SlotItemView> ItemTemplate(float size) => new("Find", () =>
    {
        var view = new SlotItemView { ZindleAnimator = Motions.Pop() };
        return view.Sized(size, size).With(EmptyCell(), view.Content = new Box().Stretched().And(view.ZindleAnimator)
            .With(view.UiInventoryCell = Cells.Item(new UiInventoryCellSlot(), size), Caption(view, size)).Object).Object;
    });

    private static Text Caption(SlotView slot, float size)
    {
        // The caption hangs below the cell, 26 high and ending 1 under its edge, so a layout must
        // leave 27 free there.
        slot.Caption = Elements.Centred(Labels.Plain("", 22)).Sized(size, 26).At(Side.Bottom, 0, -27);
        return slot.Caption;
    }

    /// <summary>An empty cell. It is visible until the reward appears, since a gap would look like a mistake.</summary>
    private static Image EmptyCell() => new Image(Empty) { CatchesPointer = false }.Stretched(14);
}
