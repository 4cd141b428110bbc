using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>
/// Moves the camera to the place where goods can be found, and returns to the window from which the player came.
/// </summary>
public sealed class SourceVisits(IResourceTargetProvider sources, ITargetIndicatorsController indicators,
    ICameraHighlightController cameraHighlight, ICurrencyController currencies, ILocalizationProvider localization)
{
    private Tween? _cameraMove;

    /// <summary>
    /// Shows the button if the player can't pay the price. It names the last currency that is missing, since prices begin with
    /// coins, and players know where those come from.
    /// </summary>
    public void Offer(UiMissingButton button, IEnumerable<CurrencyAmount> price)
    {
        var missing = price.LastOrDefault(amount => !currencies.HasCurrency(amount));
        button.Object.Active = missing is not null;
        if (missing is null)
            return;
        button.CurrencyId = missing.Id;
        button.Text.Value = localization.Get("ui_craft_missing", (missing.Amount - currencies.GetAmount(missing.Id)).ToFormatNumber(),
            localization.Get($"currency_caption_{missing.Id}"));
        button.Visit ??= button.Button.Clicked
            .Subscribe(_ => Show(button.CurrencyId, button.Object.GetInParents<UiViewCanvasGroup>()!)).EndWith(button);
    }

    /// <param name="window">Hidden until the camera has returned.</param>
    public void Show(string currencyId, UiView window)
    {
        if (_cameraMove is { HasEnded: false } || sources.GetResourceTransformForCurrency(currencyId) is not { } place)
            return;
        window.Hide();
        var arrow = indicators.CreateIndicatorByArrowType(MissionArrowType.Common, place, 0);
        _cameraMove = cameraHighlight.MoveCameraToTarget(place, () =>
        {
            arrow.Object.Destroy();
            window.Show(true);
        }, isAsked: true).EndWith(place.Object);
    }
}
