using Content.Theme;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Three alike make one better.</summary>
internal static class MergeScreen
{
    private const int MostInputs = 3;

    private static readonly RoundedBox HoleBox = new()
    {
        Radius = 28,
        Fill = Tone.Plum.WithAlpha(0.5f),
        Rim = 5,
        RimColor = Color.White.WithAlpha(0.8f),
    };

    public static UiCharacterItemMergeView Merge()
    {
        var view = new UiCharacterItemMergeView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        var cells = HeroScreens.Grid();
        view.CollectionInventoryCells = new()
        {
            CollectionTemplate = new("Thing", static () => Cells.Own(HeroScreens.BagCell).Object),
            CollectionRoot = cells.Object,
        };
        var inputs = new Row { Spacing = 22, Alignment = Side.Center };
        for (var i = 0; i < MostInputs; i++)
        {
            var slot = Slot(180, Signs.Plus);
            slot.And(slot.Button = new Button { GreysWhenLocked = false }, new Image { Color = Color.Clear });
            view.Slots.Add(slot);
            inputs.With(slot);
        }

        return view.Stretched().And(view.FadeGroup, view.CollectionInventoryCells).With(
            Buttons.Background(),
            new Box().Sized(720, 872).At(Side.Center, -580, -38).With(
                Shines.Sunrise(900).At(Side.Center, 0, 210),
                view.ReadyRoot = new Box().Stretched().With(
                    Shines.Light(1000).At(Side.Center, 0, 210),
                    view.ButtonMerge = Buttons.Of(Tone.Buy, Labels.Sign(Signs.Plus, 50),
                        Labels.Bright("", 44).Says(view, "ui_merge_caption")).Sized(440, 108).At(Side.Bottom, 0, 60)).Object,
                (view.SlotResult = Slot(280, Signs.Help)).At(Side.Center, 0, 210),
                Labels.Sign(Signs.ArrowUp, 84, Tone.Reward.Color).At(Side.Center, 0, 16),
                inputs.Fitting().At(Side.Center, 0, -132)),
            view.Body = Windows.Beside(Labels.Bright("", 50).Says(view, "ui_merge_caption"),
                view.ButtonClose = Buttons.Close(), [],
                Lists.Scrolling(new ScrollView().With(cells)).Stretched(new Margins(0, 0, 0, 64)),
                Pieces.Centred(Labels.Plain("", 26, Tone.Faint).Says(view, "ui_merge_refund"), wraps: true)
                    .Along(Side.Bottom, 52)).RectOf());
    }

    private static SlotItemMergeView Slot(float size, Sign sign)
    {
        var view = new SlotItemMergeView();
        return view.Sized(size, size).With(
            view.SlotMergeBg = new Image(HoleBox) { CatchesPointer = false }.Stretched()
                .With(Labels.Sign(sign, size * 0.42f, Color.White.WithAlpha(0.7f)).At(Side.Center)).Object,
            (view.UiInventoryCell = Cells.Item(new UiInventoryCellSlot(), size)).At(Side.Center));
    }
}
