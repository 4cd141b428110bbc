using Game.Goods;

namespace Game.Trade;

/// <summary>Services for market stalls, the market hall and their customers.</summary>
public sealed class TradeInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ShopDisplay>();
        Container.Bind<ShelfLayout>();
        Container.Bind<TraderOrders>();
        Container.Bind<CounterOrders>();
        Container.Bind<ExchangeService>();
    }
}
