using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// Moves the camera to the place where goods can be found, and returns to the windows from which the player came.
/// </summary>
public sealed class SourceVisits(
    GoodsSearch search,
    ITargetIndicatorsController indicators,
    ICameraHighlightController cameraHighlight,
    ICurrencyController currencies,
    ILocalizationProvider localization,
    GameLoop loop)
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

        button.Text.Value = localization.Get(TextFor(missing.Id),
            (missing.Amount - currencies.GetAmount(missing.Id)).ToFormatMissing(),
            localization.Get($"currency_caption_{missing.Id}"));
        button.ShowSource = () => Show(missing);
    }

    /// <summary>
    /// Returns the key of the button's text. For currencies from islands, the text says so, since the camera can only show the
    /// pier.
    /// </summary>
    public static string TextFor(string currencyId) =>
        currencyId is GameData.CROWN or GameData.TOKEN ? "ui_missing_from_islands" : "ui_craft_missing";

    public void Show(CurrencyAmount needed)
    {
        if (_cameraMove is { HasEnded: false } || search.FindNextStep(needed, current: null) is not { } place)
            return;

        // There may be several: the window of an item is open in front of the hero's.
        var windows = loop.Stage.FindAll<UiViewCanvasGroup>()
            .FindAll(static view => view.IsShow() && view.Object.GetInChildren<HidesUiBehind>() is not null);
        windows.ForEach(static window => window.Hide());
        var arrow = indicators.CreateIndicatorByArrowType(MissionArrowType.Common, place, 0);
        arrow.IsShown = true;
        _cameraMove = cameraHighlight.MoveCameraToTarget(place, () =>
        {
            arrow.Object.Destroy();

            // A window that was opened again meanwhile, for example by a reward, and that the player has closed stays closed.
            windows.FindAll(static window => window.FadeGroup.Interactable).ForEach(static window => window.Show(true));
        }, isAsked: true).EndWith(place.Object);
    }
}
