using Game.Buildings;
using Game.Goods;
using Game.Saves;

namespace Game.Trade;

/// <summary>The market building. If it is built again elsewhere, it starts at the level that it had before.</summary>
public class OcResourceExchanger : OcWindowZoneBase
{
    private IGameDataController _gameDataController = null!;

    /// <summary>The exchanges in its window, from top to bottom.</summary>
    public IReadOnlyList<ResourceExchangeData> ResourceExchangeData { get; init; } = [];

    public void Construct(IGameDataController gameDataController) => _gameDataController = gameDataController;

    public override void Init()
    {
        base.Init();
        Entity.AddResourceExchanger(this);
    }

    protected override void Remember(int level) => _gameDataController.CurrentGameData.LastMarketLevel = level;
}

/// <param name="Rate">Amount of the target currency for one unit of the source currency.</param>
public sealed record ResourceExchangeData(CurrencyData SourceCurrency, CurrencyData TargetCurrency, float Rate = 1);
