using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>Shows what the hero can sell here, and for how much.</summary>
public sealed class UiResourcesDisposeView : UiViewCanvasGroup
{
    /// <summary>List entries by currency id.</summary>
    public Dictionary<string, UiCurrencySellItem> Currencies { get; } = [];

    /// <summary>Shown when the hero has nothing to sell.</summary>
    public SceneObject RootIsEmpty { get; set; } = null!;

    public SceneObject RootInventory { get; set; } = null!;

    /// <summary>Shown instead of the prices when the market has a window for them.</summary>
    public SceneObject RootFullUIFromLevel { get; set; } = null!;

    public Text TextCurrencyExchangeCount { get; set; } = null!;

    public Image ImageCurrencyExchange { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionCurrencyViewIsInventory { get; set; } = null!;

    public UiCollection<UiCurrencySellItem> CollectionUiCurrencySellItem { get; set; } = null!;

    public IReadOnlyList<Picture> IconsFullUiList { get; init; } = [];

    public Tween? CurrencyExchangeCountPunchScaleTween { get; set; }

    public long CurrentExchangeCount { get; set; }
}
