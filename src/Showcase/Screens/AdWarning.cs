/*
 * Fills the ad warning with samples: a text made with the number 3, a slider at 0.6 and 40 regular
 * coins.
 */
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class AdWarning : ScreenExhibit<UiAdWarningView>
{
    protected override void Fill(UiAdWarningView view)
    {
        view.TextCaptionWarning.Value = Samples.Text("ui_ad_warning", 3);
        view.ImageSlider.Value = 0.6f;
        view.Reward.Set(Samples.GameData.GetCurrencyData(GameData.REGULAR_COINS), 40);
    }
}
