using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The kitchen's window while a dish is being cooked, and when it is done.</summary>
public sealed class CraftWindow : ScreenExhibit<UiCraftView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Something is missing", () => ShowWaiting(false)),
        new ExhibitStep("Done", () => Show(View.CollectionItemCraft.GetItems()[0], left: 0), 0.3f),
    ];

    protected override void Fill(UiCraftView view)
    {
        view.TextCaptionBuilding.Value = Samples.Text("building_caption_BuildingKitchen");
        view.IconBuilding.Picture = GameData.GetIcon("BuildingKitchen");
        Show(Add("Stew", ("Fish", 32, 15), ("Cherry", 86, 6)), left: 84);
        Show(Add("Bread", ("Pear", 18, 12), ("Wood", 40, 20)), left: null);
        Show(Add("Cake", ("Cherry", 7, 20), ("Bread", 6, 4)), left: null);
        ShowWaiting(true);
    }

    private void ShowWaiting(bool value)
    {
        var waiting = View.CollectionItemCraft.GetItems()[2];
        Samples.ShowMissing(waiting.ButtonMissing, 13, "Cherry");
        waiting.ButtonCraft.Object.Active = waiting.ButtonMissing.Object.Active = !(waiting.ButtonLocked.Active = value);
    }

    private ItemCraft Add(string dish, params ReadOnlySpan<(string Good, int Owned, int Needed)> needs)
    {
        var item = View.CollectionItemCraft.AddItem();
        item.UiCurrencyResourceOut.Set(GameData.GetCurrencyData(dish), 4);
        foreach (var (good, owned, needed) in needs)
        {
            var need = item.CollectionCurrencyView.AddItem();
            need.Set(GameData.GetCurrencyData(good), owned);
            need.TextMaximum!.Value = $"{needed}";
            need.TextAmount.Color = owned >= needed ? View.ColorEnough : View.ColorNotEnough;
            item.ButtonCraft.Interactable = item.ButtonCraft.Interactable && owned >= needed;
        }

        return item;
    }

    /// <param name="left">Remaining time in seconds, or null if the dish isn't being made.</param>
    private static void Show(ItemCraft item, int? left)
    {
        item.ButtonCraft.Object.Active = item.ButtonUpgradeOverlay.Active = left is null;
        item.UiTimerSpeedUp.Object.Active = left > 0;
        item.RootStateDone.Active = item.ButtonClaim.Object.Active = item.RootInputDone.Active = left <= 0;
        if (left > 0)
            item.UiTimerSpeedUp.UpdateTimer(left.Value, 180);
    }
}
