/*
 * Shows two popups with fixed sample texts, one for shortening a timer and one for a lack of
 * currency. The first can switch between its tickets button and its reward button.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class SpeedUpWindow : ScreenExhibit<UiTimerSpeedUpPopupView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("With a ticket", () => ShowPayment(isTicket: true), 0.3f),
        new ExhibitStep("Without", () => ShowPayment(isTicket: false), 0.3f),
    ];

    protected override void Fill(UiTimerSpeedUpPopupView view)
    {
        view.TextTimer.Value = "04:32";
        view.ImageSlider.Fill = 0.46f;
        view.TextSkipCountCurrency.Value = "-04:32";
        view.TextSkipCountRw.Value = "-04:00";
        view.UiCurrencyViewButtonCurrencyClaim.Set(GameData.GetCurrencyData("Gem"), 6);
        // Starts in the same state as the step "Without", so just one of the two buttons is
        // visible from the beginning.
        ShowPayment(isTicket: false);
    }

    /// <summary>
    /// Uses the View property because the steps call this too; it is already set when Fill runs.
    /// </summary>
    private void ShowPayment(bool isTicket)
    {
        View.ButtonTicketsClaim.Object.Active = isTicket;
        View.ButtonRewardClaim.Object.Active = !isTicket;
    }
}

public sealed class NotEnoughWindow : ScreenExhibit<UiOfferNotEnoughView>
{
    protected override void Fill(UiOfferNotEnoughView view) => view.TextCurrencyNeedCount.Value = "1.5K";
}
