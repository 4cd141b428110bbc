using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Three alike make one better, which the hero has in his hands already.</summary>
internal static class MergeScreen
{
    private const int MostInputs = 3;

    /// <summary>What becomes of them lies at the right of its plate, and they at the left.</summary>
    private const float PlateHeight = 366, ResultX = 250, InputsX = -186, ButtonY = -90;

    private const float BagCell = 168;

    /// <summary>With all that he has.</summary>
    private static readonly Shelf Shelf = new(236);

    private static readonly RoundedBox HoleBox = new()
    {
        Radius = 28,
        Fill = Tone.Plum.WithAlpha(0.3f),
        Rim = 5,
        RimColor = Color.White.WithAlpha(0.8f),
    };

    public static UiCharacterItemMergeView Merge()
    {
        var view = new UiCharacterItemMergeView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        var cells = Shelf.Line();
        view.CollectionInventoryCells = new()
        {
            CollectionTemplate = new("Thing", static () => Cells.Own(BagCell).Object),
            CollectionRoot = cells.Object,
        };
        // He looks at it.
        var place = new SceneObject("Hero") { Transform = { LocalEulerAngles = new(0, -24, 0) } };
        view.SpawnPointPlayerMain = place.Transform;
        return view.Stretched().And(view.FadeGroup, view.CollectionInventoryCells).With(
            Buttons.Background(),
            Shelf.Behind(Stages.Before(place)),
            view.Body = Shelf.Window(Labels.Bright("", 50).Says(view, "ui_merge_caption"), view.ButtonClose = Buttons.Close())
                .With(
                    Shelf.Beside(
                        Feast(view).Along(Side.Top, PlateHeight),
                        Panels.Shade().And(Panels.Line(0, new Margins(20, 20, 4, 6))).Fitting().At(Side.Bottom)
                            .With(Labels.Bright("", 28).Says(view, "ui_merge_refund"))),
                    Shelf.Holding(Shelf.Many(cells))).RectOf());
    }

    private static Box Feast(UiCharacterItemMergeView view)
    {
        var inputs = new Row { Spacing = 16, Alignment = Side.Center };
        for (var i = 0; i < MostInputs; i++)
        {
            var slot = Input(136);
            view.Slots.Add(slot);
            inputs.With(slot);
        }

        return new Box().With(
            view.SlotResult = Result(),
            inputs.Fitting().At(Side.Center, InputsX, 74),
            Labels.Sign(Signs.ArrowRight, 76, Tone.Reward.Color).At(Side.Center, 78, 74),
            view.ReadyRoot = new Image(Panels.GlowBox) { CatchesPointer = false }.Sized(456, 124)
                .At(Side.Center, InputsX, ButtonY).And(Motions.Breathing()).Object,
            view.ButtonMerge = Buttons.Of(Tone.Buy, Labels.Sign(Signs.Plus, 50),
                Labels.Bright("", 46).Says(view, "ui_merge_caption")).Sized(440, 108).At(Side.Center, InputsX, ButtonY),
            view.FeastRoot = new Box().At(Side.Center, ResultX, 0).With(Shines.Confetti(1500), Shines.Confetti(800)).Hidden().Object);
    }

    /// <summary>As large as it deserves, in the colour of its rank.</summary>
    private static SlotItemMergeView Result()
    {
        var view = new SlotItemMergeView();
        var cell = view.UiInventoryCell = new UiInventoryCellSlot();
        return view.Stretched().With(
            view.SlotMergeBg = new Image(Panels.FeastBox) { CatchesPointer = false }.Stretched()
                .With(Labels.Sign(Signs.Help, 190, Color.White.WithAlpha(0.7f)).At(Side.Center, ResultX, 0)).Object,
            cell.Stretched().With(
                cell.Frame = new Image { CatchesPointer = false }.Stretched(),
                ItemScreens.Light(ResultX),
                cell.Icon = new Image { CatchesPointer = false, Drop = 12 }.Sized(320, 320).At(Side.Center, ResultX, 6),
                cell.Amount = Labels.Number("", 44).At(Side.BottomRight, -40, 34)));
    }

    /// <summary>A press takes the thing back out.</summary>
    private static SlotItemMergeView Input(float size)
    {
        var view = new SlotItemMergeView { Button = new Button { GreysWhenLocked = false } };
        return view.Sized(size, size).And(view.Button, new Image { Color = Color.Clear }).With(
            view.SlotMergeBg = new Image(HoleBox) { CatchesPointer = false }.Stretched()
                .With(Labels.Sign(Signs.Plus, size * 0.42f, Color.White.WithAlpha(0.7f)).At(Side.Center)).Object,
            (view.UiInventoryCell = Cells.Item(new UiInventoryCellSlot(), size)).At(Side.Center));
    }
}
