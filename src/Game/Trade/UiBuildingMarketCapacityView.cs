using Game.Goods;
using Game.Ui;

namespace Game.Trade;

/// <summary>Lists the goods on the shelves, with their current and maximum amounts.</summary>
public sealed class UiBuildingMarketCapacityView : UiView
{
    private PartSwitch? _switch;

    public UiCollection<UiCurrencyView> CollectionCurrencyView { get; set; } = null!;

    /// <summary>Goods that the shop takes after its next upgrade.</summary>
    public UiCollection<UiCurrencyView> CollectionNeedUpgradeCurrencyView { get; set; } = null!;

    /// <summary>List entries by currency id.</summary>
    public Dictionary<string, UiCurrencyView> Currencies { get; } = [];

    public void ShowAnimated(bool isVisible)
    {
        _switch ??= new PartSwitch(Object);
        _switch.Set(isVisible);
    }
}
