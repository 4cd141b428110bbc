using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>What lies on the shelves, and how much still fits.</summary>
public sealed class UiBuildingMarketCapacityView : UiView
{
    private PartSwitch? _switch;

    public UiCollection<UiCurrencyView> CollectionCurrencyView { get; set; } = null!;

    /// <summary>Goods that need a higher level of the building.</summary>
    public UiCollection<UiCurrencyView> CollectionNeedUpgradeCurrencyView { get; set; } = null!;

    /// <summary>The rows, by the id of the currency.</summary>
    public Dictionary<string, UiCurrencyView> Currencies { get; } = [];

    public void ShowAnimated(bool value) => (_switch ??= new PartSwitch(Object)).Set(value);
}
