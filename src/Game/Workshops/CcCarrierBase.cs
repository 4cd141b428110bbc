using Game.Entities;
using Game.Goods;
using Game.Trade;
using Game.Ui;

namespace Game.Workshops;

/// <summary>A worker who carries goods for the holm, and says over his head why he doesn't.</summary>
public abstract class CcCarrierBase : ObjectComponent
{
    /// <summary>The ids of what he may carry; empty for everything.</summary>
    public IReadOnlyList<string> AllowedResources { get; set; } = [];

    /// <summary>There is none of what he is to fetch.</summary>
    public UiStockErrorView? UiStockErrorView { get; init; }

    /// <summary>There is no room for what he carries.</summary>
    public UiStorageErrorView? UiStorageErrorView { get; init; }

    public void Construct(ILocalizationSetter localizationSetter)
    {
        if (UiStorageErrorView is { } full)
            localizationSetter.InitLocalizable(full);
    }

    public override void Init()
    {
        Entity.AddBotCanvasParent(
            [.. new UiViewCanvasParent?[] { UiStockErrorView, UiStorageErrorView }.OfType<UiViewCanvasParent>()]);
        ShowWhyIdle(isFull: false, missing: null);
    }

    public bool MayCarry(string currencyId) => AllowedResources.Count == 0 || AllowedResources.Contains(currencyId);

    /// <param name="missing">Shown unless there is no room anyway.</param>
    public void ShowWhyIdle(bool isFull, CurrencyData? missing)
    {
        if (UiStorageErrorView is { } storage && storage.Object.Active != isFull)
            storage.Show(isFull);
        if (UiStockErrorView is not { } stock)
            return;
        if (missing is not null)
            stock.Icon.Picture = missing.Icon;
        var isMissing = missing is not null && !isFull;
        if (stock.Object.Active != isMissing)
            stock.Show(isMissing);
    }
}
