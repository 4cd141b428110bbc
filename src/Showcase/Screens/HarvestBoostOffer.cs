using Game.UiViews;

namespace Showcase.Screens;

/// <summary>What a chest of strength offers.</summary>
public sealed class HarvestBoostOffer : ScreenExhibit<UiRwChestHarvestBoostView>
{
    protected override void Fill(UiRwChestHarvestBoostView view)
    {
        (view.IncreaseValueText.Value, view.TimerText.Value) = ("+200 %", "01:30");
        view.ButtonTickets.Object.Active = false;
    }
}
