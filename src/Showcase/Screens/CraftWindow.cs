/*
 * Fills the kitchen's window with three dishes: one that is cooking and two that are not. Add
 * creates a dish with its ingredients, Show sets its state from the remaining time, and
 * ShowLastDish then adjusts the buttons of the last one. The steps find the dishes by index, so
 * the order in Fill matters: 0 is the stew and 2 the cake.
 */
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The kitchen's window while a dish is being cooked, and when it is done.</summary>
public sealed class CraftWindow : ScreenExhibit<UiCraftView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Something is missing", () => ShowLastDish(isWaiting: false)),
        new ExhibitStep("Done", () => Show(View.CollectionItemCraft.GetItems()[0], remainingSeconds: 0), 0.3f),
    ];

    protected override void Fill(UiCraftView view)
    {
        view.TextCaptionBuilding.Value = Samples.Text("building_caption_BuildingKitchen");
        view.IconBuilding.Picture = GameData.GetIcon("BuildingKitchen");
        Show(Add("Stew", ("Fish", 32, 15), ("Cherry", 86, 6)), remainingSeconds: 84);
        Show(Add("Bread", ("Pear", 18, 12), ("Wood", 40, 20)), remainingSeconds: null);
        Show(Add("Cake", ("Cherry", 7, 20), ("Bread", 6, 4)), remainingSeconds: null);
        // Has to come after Show, which has just made the cake's craft button visible; this call
        // hides it again because the kitchen is busy.
        ShowLastDish(isWaiting: true);
    }

    /// <param name="isWaiting">Whether the kitchen is busy. Otherwise, ingredients are missing.</param>
    private void ShowLastDish(bool isWaiting)
    {
        var dish = View.CollectionItemCraft.GetItems()[2];
        // The cake needs 20 cherries and 7 are owned, so 13 are missing. The number is fixed here
        // and has to follow the amounts in Fill.
        Samples.ShowMissing(dish.ButtonMissing, 13, "Cherry");
        dish.ButtonLocked.Active = isWaiting;
        dish.ButtonMissing.Object.Active = !isWaiting;
        dish.ButtonCraft.Object.Active = !isWaiting;
    }

    private ItemCraft Add(string dish, params ReadOnlySpan<(string Good, int Owned, int Needed)> ingredients)
    {
        var item = View.CollectionItemCraft.AddItem();
        item.UiCurrencyResourceOut.Set(GameData.GetCurrencyData(dish), 4);
        foreach (var (good, owned, needed) in ingredients)
        {
            var ingredient = item.CollectionCurrencyView.AddItem();
            ingredient.Set(GameData.GetCurrencyData(good), owned);
            ingredient.TextMaximum!.Value = $"{needed}";
            ingredient.TextAmount.Color = owned >= needed ? View.ColorEnough : View.ColorNotEnough;
            // Carries the earlier result along, so one missing ingredient keeps the button
            // disabled: the cake fails at 7 of 20 cherries, and 6 of 4 breads can't enable it
            // again.
            item.ButtonCraft.Interactable = item.ButtonCraft.Interactable && owned >= needed;
        }

        return item;
    }

    /// <param name="remainingSeconds">Null if the dish isn't being made.</param>
    private static void Show(ItemCraft item, int? remainingSeconds)
    {
        // Comparing null with a number gives false, so an idle dish shows neither the timer nor
        // the done state. Null means idle, 84 shows the timer, and 0 shows the button for
        // claiming.
        var isIdle = remainingSeconds is null;
        item.ButtonUpgradeOverlay.Active = isIdle;
        item.ButtonCraft.Object.Active = isIdle;
        item.UiTimerSpeedUp.Object.Active = remainingSeconds > 0;

        var isDone = remainingSeconds <= 0;
        item.RootInputDone.Active = isDone;
        item.ButtonClaim.Object.Active = isDone;
        item.RootStateDone.Active = isDone;
        if (remainingSeconds > 0)
            item.UiTimerSpeedUp.UpdateTimer(remainingSeconds.Value, 180);
    }
}
