using Content.Models;
using Content.Theme;
using Game.Ui;
using Game.Workshops;

namespace Content.Screens;

/// <summary>The signs above a kitchen.</summary>
internal static class KitchenSigns
{
    /// <summary>
    /// The sign above a kitchen. From top to bottom: the button that opens the recipes, and the progress of the current
    /// dish.
    /// </summary>
    public static UiCraftProgressView Craft()
    {
        var view = new UiCraftProgressView { UiTimeUpdate = new UiTimeUpdate() };
        var doneSign = new Box().Sized(WorldBoards.Width, 130).At(Side.Bottom).With(WorldBoards.Board(
            WorldBoards.Line(view.IconDone = new Image { CatchesPointer = false },
                Labels.Icon(UiIcons.Check, 84, Tone.Buy.Light).InPlaceOfNumber()))
            .At(Side.Bottom).And(Motions.Pop()));
        view.AttentionState = new AttentionState { AttentionRoot = doneSign.Object };
        return view.Sized(WorldBoards.Width, 320).And(view.AttentionState).With(
            doneSign,
            view.UiTimeUpdate.Sized(WorldBoards.Width, 130).And(Motions.Pop()).At(Side.Bottom).With(WorldBoards.Timed(
                view.UiTimeUpdate.ImageSlider = new Image(Tone.Neutral.Bar),
                (view.IconCurrency = new Image { CatchesPointer = false }).Sized(WorldBoards.CellHeight, WorldBoards.CellHeight),
                view.UiTimeUpdate.TextTimer = Labels.Number("", 58)).At(Side.Bottom)),
            RecipesButton(view));
    }

    /// <summary>The button that opens the recipes. Its text depends on what the kitchen is doing.</summary>
    private static Button RecipesButton(UiCraftProgressView view)
    {
        var cookText = Word("ui_craft_start");
        var hurryText = Word("ui_popupSpeedUp_caption");
        var readyText = Word("ui_craft_done");
        var dish = Labels.Icon(ModelIcons.Of(Goods.Stew), 96);
        view.ButtonCraft = Buttons.Of(Tone.Buy, dish, cookText, hurryText, readyText)
            .Sized(WorldBoards.Width, 140).At(Side.Top).And(Motions.Pop(), new RunsEachFrame(ShowCurrentText));
        return view.ButtonCraft;

        Text Word(string key) => Labels.Bright("", 60).Localized(view, key);

        void ShowCurrentText()
        {
            readyText.Object.Active = view.AttentionState.GetAttentionState() != EAttentionState.None;
            hurryText.Object.Active = !readyText.Object.Active && view.UiTimeUpdate.Object.Active;

            // The board below already shows the current dish.
            var isIdle = !readyText.Object.Active && !hurryText.Object.Active;
            cookText.Object.Active = isIdle;
            dish.Object.Active = isIdle;
        }
    }

    private sealed class RunsEachFrame(Action action) : SceneComponent
    {
        protected override void OnLateUpdate() => action();
    }
}
