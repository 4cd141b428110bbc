/*
 * Shows the rating window with four stars lit and a reward of five gems, without the reward button
 * and the thanks.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class RatingWindow : ScreenExhibit<UiRateUsView>
{
    protected override void Fill(UiRateUsView view)
    {
        view.UiCurrencyViewBase.Set(GameData.GetIcon("Gem"), "+5");
        view.ButtonReward.Object.Active = false;
        view.TextThank.Object.Active = false;
        for (var i = 0; i < view.Stars.Count; i++)
            view.Stars[i].Lit.Object.Active = i < 4;
    }
}
