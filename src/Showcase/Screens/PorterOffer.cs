/*
 * Shows the porter's offer with a fixed countdown text and its reward button hidden.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class PorterOffer : ScreenExhibit<UiPorterOfferView>
{
    protected override void Fill(UiPorterOfferView view)
    {
        view.TimerText.Value = "03:00";
        view.ButtonReward.Object.Active = false;
    }
}
