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
    GoodsSearch goodsSearch,
    ITargetIndicatorsController targetIndicators,
    ICameraHighlightController cameraHighlightController,
    ICurrencyController currencyController,
    ILocalizationProvider localizationProvider,
    GameLoop loop)
{
    private Tween? _cameraMove;

    /// <summary>
    /// Shows the button if the player can't pay the price. It names the last currency that is missing, since prices begin with
    /// coins, and players know where those come from.
    /// </summary>
    public void Offer(UiMissingButton button, IEnumerable<CurrencyAmount> price)
    {
        var missingCurrency = price.LastOrDefault(amount => !currencyController.HasCurrency(amount));
        button.Object.Active = missingCurrency is not null;
        if (missingCurrency is null)
            return;

        var missingAmount = missingCurrency.Amount - currencyController.GetAmount(missingCurrency.Id);
        var currencyName = localizationProvider.Get($"currency_caption_{missingCurrency.Id}");
        button.Text.Value =
            localizationProvider.Get(GetTextKey(missingCurrency.Id), missingAmount.ToFormatMissing(), currencyName);
        button.ShowSource = () => Show(missingCurrency);
    }

    /// <summary>
    /// Returns the key of the button's text. For currencies from islands, the text says so, since the camera can only show the
    /// pier.
    /// </summary>
    public static string GetTextKey(string currencyId) =>
        currencyId is GameData.CROWN or GameData.TOKEN ? "ui_missing_from_islands" : "ui_craft_missing";

    public void Show(CurrencyAmount neededCurrency)
    {
        if (_cameraMove is { HasEnded: false } || goodsSearch.FindNextStep(neededCurrency, currentTarget: null) is not { } source)
            return;

        // Several windows may be open: the details of an item are in front of the hero's window.
        var windows = loop.Stage.FindAll<UiViewCanvasGroup>()
            .FindAll(static view => view.IsShow() && view.Object.GetInChildren<HidesUiBehind>() is not null);
        windows.ForEach(static window => window.Hide());

        var arrow = targetIndicators.CreateIndicatorByArrowType(MissionArrowType.Common, source, yOffset: 0);
        arrow.IsShown = true;
        _cameraMove = cameraHighlightController.MoveCameraToTarget(source, () =>
        {
            arrow.Object.Destroy();

            // Something else, such as a reward, may have opened a window again. If the player has closed it, it stays closed.
            windows.FindAll(static window => window.FadeGroup.Interactable).ForEach(static window => window.Show(true));
        }, isAsked: true).EndWith(source.Object);
    }
}
