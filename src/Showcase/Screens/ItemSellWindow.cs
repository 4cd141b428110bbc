using Game.Buildings;
using Game.Tables;
using Game.Trade;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>A market that buys whole stocks. The player has none of one of the goods.</summary>
public sealed class ItemSellWindow : PresenterExhibit<UiItemSellView, UiItemSellViewPresenter>
{
    private OcResourceExchanger _market = null!;

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Sell all wood", () => View.CollectionUiItemSellItems.GetItems()[0].ButtonExchange.Click()),
        new("Close", () => View.ButtonClose.Click()),
        new("Open", Open),
    ];

    protected override void Open() => Presenter.Open(_market.Entity);

    protected override void Bind(Container services) => services.Bind<ExchangeService>();

    protected override IEnumerable<BuildingView> CreateBuildings()
    {
        _market = new OcResourceExchanger
        {
            ResourceExchangeData = [Offer("Wood", 1.5f), Offer("Stone", 2), Offer("Plank", 9), Offer(GameData.CROWN, 100)],
        };
        yield return CreateBuilding("BuildingScales", 2, _market);
    }

    private ResourceExchangeData Offer(string goods, float rate) =>
        new(GameData.GetCurrencyData(goods)!, GameData.GetCurrencyData(GameData.REGULAR_COINS)!, rate);
}
