/*
 * Shows a price of three goods in which coins are covered while wood and stone are short, along
 * with two ways to get more wood. ShowTicket switches the reward part on for the extra step and
 * off in Fill.
 */
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>A price of which the player can pay only one part.</summary>
public sealed class NotEnoughPrice : ScreenExhibit<UiPopupNotEnoughRwView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("With a ticket", () => ShowTicket(true), 0.3f),
    ];

    protected override void Fill(UiPopupNotEnoughRwView view)
    {
        foreach (var (good, missing) in new[] { (GameData.REGULAR_COINS, 0), ("Wood", 50), ("Stone", 20) })
        {
            var item = view.CollectionUiItemNotEnoughPrice.AddItem();
            item.Icon.Picture = GameData.GetCurrencyData(good)?.Icon;
            item.TextAmount.Value = $"{missing}";
            // A missing amount of 0 shows the check mark instead of the number; 50 or 20 shows the
            // number instead.
            item.RootIconCheck.Active = missing == 0;
            item.TextAmount.Object.Active = missing > 0;
        }

        var wood = GameData.GetCurrencyData("Wood")?.Icon;
        view.UiCurrencyViewForRewards.Set(wood, "+20");
        // Gems cover all 50 of the missing wood, whereas the reward above gives only 20 of it.
        view.UiCurrencyViewForGems.Set(wood, "+50");
        view.TextGemsCount.Value = "8";
        ShowTicket(false);
    }

    private void ShowTicket(bool isVisible)
    {
        View.RootRewards.Active = isVisible;
        View.ButtonRewardSmart.Object.Active = false;
    }
}
