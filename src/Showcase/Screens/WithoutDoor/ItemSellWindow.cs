/*
 * Sets up a level 2 market with four offers, each paid in regular coins, and opens the selling
 * window on it. The steps sell the goods of the first row, close the window and show it again.
 */
using Game.Buildings;
using Game.Trade;

namespace Showcase.Screens;

/// <summary>A market that buys whole stocks. The player has none of one of the goods.</summary>
public sealed class ItemSellWindow : UnusedWindow<UiItemSellView, UiItemSellViewPresenter>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Sell all wood", () => View.CollectionUiItemSellItems.GetItems()[0].ButtonExchange.Click()),
        new("Close", () => View.ButtonClose.Click()),
        new("Open", () => Presenter.ShowWithAnimation()),
    ];

    protected override IEnumerable<BuildingView> Buildings()
    {
        yield return Building("BuildingScales", 2, new OcResourceExchanger
        {
            ResourceExchangeData = [Offer("Wood", 1.5f), Offer("Stone", 2), Offer("Plank", 9), Offer("Crown", 100)],
        });
    }

    /// <summary>
    /// The rate is coins per unit sold: at 1.5, ten pieces of wood bring 15. Both currencies must
    /// exist in the game data.
    /// </summary>
    private ResourceExchangeData Offer(string goods, float rate) =>
        new(GameData.GetCurrencyData(goods)!, GameData.GetCurrencyData("RegularCoins")!, rate);
}
