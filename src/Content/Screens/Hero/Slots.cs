using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Gains side by side. They pop in one after the other.</summary>
internal static class Slots
{
    public static Template<SlotItemCurrencyView> Gains(float size) => new("Gain", () =>
    {
        var view = new SlotItemCurrencyView { ZindleAnimator = Motions.Part() };
        return view.Sized(size, size).With(view.Content = new Box().Stretched().And(view.ZindleAnimator).With(
            view.RootRarityNormal = new Box().Stretched().Object,
            view.RootRarityUnique = Shines.Light(size * 1.55f).At(Side.Center).Object,
            view.CurrencyView = Cells.Good(size)).Object).Object;
    });

    public static Template<SlotItemView> Finds(float size) => new("Find", () =>
    {
        var view = new SlotItemView { ZindleAnimator = Motions.Part() };
        return view.Sized(size, size).With(view.Content = new Box().Stretched().And(view.ZindleAnimator)
            .With(view.UiInventoryCell = Cells.Item(new UiInventoryCellSlot(), size)).Object).Object;
    });
}
