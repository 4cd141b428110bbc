namespace Game.Trade;

/// <summary>A customer of the stalls.</summary>
public class CcTrader : CcCustomer
{
    /// <summary>Knows what there is to buy.</summary>
    public TraderOrders Orders { get; private set; } = null!;

    public OcProductionTraderBot? Data { get; private set; }

    public OcTradeTent? TradeTent => Shop as OcTradeTent;

    public void Construct(TraderOrders orders) => Orders = orders;

    public override void Init() => Entity.AddCharacterTrader(this);

    public void SetData(OcProductionTraderBot data, Transform spawnPoint, IReadOnlyList<OcTradeTent> tradeTents)
    {
        Data = data;
        SetData(spawnPoint, tradeTents);
    }
}
