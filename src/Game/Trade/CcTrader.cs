/*
 * Lets a customer queue at trade tents: Init registers the component on its entity, and SetData
 * hands the tents to the base class as the shops to choose from.
 */
namespace Game.Trade;

/// <summary>A customer of the market stalls.</summary>
public class CcTrader : CcCustomer
{
    public TraderOrders Orders { get; private set; } = null!;

    public OcProductionTraderBot? Data { get; private set; }

    /// <summary>
    /// Null whenever the last ChooseShop found no tent with a free place.
    /// </summary>
    public OcTradeTent? TradeTent => Shop as OcTradeTent;

    public void Construct(TraderOrders traderOrders) => Orders = traderOrders;

    public override void Init() => Entity.AddCharacterTrader(this);

    public void SetData(OcProductionTraderBot data, Transform spawnPoint, IReadOnlyList<OcTradeTent> tradeTents)
    {
        Data = data;
        SetData(spawnPoint, tradeTents);
    }
}
