/*
 * Adds a caption, an icon and 240 regular coins to what GiftExhibit fills in, and tells that base
 * class which two buttons of the view take the payment.
 */
using Game.Rewards;
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The contents of a chest that was washed ashore.</summary>
public sealed class ChestOffer : GiftExhibit<UiChestReward>
{
    protected override (ButtonRewardSmart Watch, Button Ticket) PaymentButtons => (View.ButtonReward, View.ButtonTickets);

    protected override void Fill(UiChestReward view)
    {
        base.Fill(view);
        view.Caption.Value = Samples.Text("rw_chest_caption");
        view.Icon.Picture = GameData.GetIcon("ChestWood");
        view.UiCurrencyView.Set(GameData.GetCurrencyData(GameData.REGULAR_COINS), 240);
    }
}
