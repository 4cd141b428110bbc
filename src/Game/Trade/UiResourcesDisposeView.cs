using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>What the hero can sell here, and for how much.</summary>
public sealed class UiResourcesDisposeView : UiViewCanvasGroup
{
    /// <summary>By the id of the currency.</summary>
    public Dictionary<string, UiCurrencySellItem> Currencies { get; } = [];

    /// <summary>Shown when the hero brings nothing.</summary>
    public SceneObject RootIsEmpty { get; set; } = null!;

    public SceneObject RootInventory { get; set; } = null!;

    /// <summary>What he would get for all that he would sell now.</summary>
    public UiCurrencyView Gain { get; set; } = null!;

    /// <summary>Shown in place of all prices once there are too many of them.</summary>
    public SceneObject RootFullUIFromLevel { get; set; } = null!;

    public Text TextCurrencyExchangeCount { get; set; } = null!;

    public Image ImageCurrencyExchange { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionCurrencyViewIsInventory { get; set; } = null!;

    public UiCollection<UiCurrencySellItem> CollectionUiCurrencySellItem { get; set; } = null!;

    public IReadOnlyList<Picture> IconsFullUiList { get; init; } = [];

    public Tween? CurrencyExchangeCountPunchScaleTween { get; set; }

    public long CurrentExchangeCount { get; set; }
}
