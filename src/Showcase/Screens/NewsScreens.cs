/*
 * Shows two announcements: a new feature with its icon, and a list of received items and
 * currencies. The first can also play its closing animation and fly away; the second is refilled
 * by each step through Show, which Fill uses as well.
 */
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class NewFeatureScreen : ScreenExhibit<UiNewFeatureView>
{
    /// <summary>
    /// The flight starts only in the callback of the closing animation. It heads for a point 400
    /// units below the view, and View.Reset is handed over as its callback.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Fly to its button", () => View.AnimationClose(() =>
            View.PlayFlyToMagnetInventor(View.Transform.Position - new Vector3(0, 400, 0), View.Reset)), 1.5f),
    ];

    protected override void Fill(UiNewFeatureView view)
    {
        view.Icon.Picture = GameData.GetIcon("ChestSilver");
        view.Caption.Value = Samples.Text("feature_shop");
    }
}

public sealed class ReceivedScreen : ScreenExhibit<UiCharItemReceivedInfoView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("One thing", () => Show(["Axe_Normal"], [])),
        new ExhibitStep("More than a row", () => Show(["Sword_Rare", "Helmet_Epic", "Boots_Legendary", "Armor_Normal"],
            [GameData.REGULAR_COINS, "Gem", "Wood", GameData.CROWN, GameData.TOKEN])),
    ];

    protected override void Fill(UiCharItemReceivedInfoView view) =>
        Show(["Helmet_Epic", "Sword_Rare"], [GameData.REGULAR_COINS, "Gem"]);

    private void Show(string[] items, string[] currencies)
    {
        // Both lists are emptied first, because Fill and the steps reuse the same view and their
        // entries would otherwise add up.
        View.CollectionSlotInventoryCells.Clear();
        View.CollectionSlotCurrency.Clear();
        foreach (var id in items)
        {
            var cell = View.CollectionSlotInventoryCells.AddItem().UiInventoryCell;
            cell.Icon.Picture = GameData.GetIconItems(id);
            cell.Amount.Value = "1";
            // The rarity is the part after the underscore: "Axe_Normal" gives "Normal". An id
            // without an underscore would throw here.
            cell.SetRarity(id.Split('_')[1], GameData);
        }

        foreach (var id in currencies)
        {
            var slot = View.CollectionSlotCurrency.AddItem();
            slot.SetRarity(isUnique: id == GameData.CROWN);
            slot.CurrencyView.Set(GameData.GetCurrencyData(id), 340);
        }
    }
}
