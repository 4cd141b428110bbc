using Game.Rewards;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The offer of a chest that makes the hero harvest faster.</summary>
public sealed class HarvestBoostOffer : GiftExhibit<UiRwChestHarvestBoostView>
{
    protected override (ButtonRewardSmart Watch, Button Ticket) PaymentButtons => (View.ButtonReward, View.ButtonTickets);

    protected override void Fill(UiRwChestHarvestBoostView view)
    {
        base.Fill(view);
        view.IncreaseValueText.Value = "+200 %";
        view.TimerText.Value = "01:30";
    }
}
