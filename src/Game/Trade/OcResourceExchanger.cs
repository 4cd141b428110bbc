using Game.Buildings;
using Game.Goods;
using Game.Saves;

namespace Game.Trade;

/// <summary>The market. It keeps its level wherever it is built anew.</summary>
public class OcResourceExchanger : OcWindowZoneBase
{
    private IGameDataController _gameDataController = null!;

    /// <summary>What its window offers, from the top.</summary>
    public IReadOnlyList<ResourceExchangeData> ResourceExchangeData { get; init; } = [];

    public void Construct(IGameDataController gameDataController) => _gameDataController = gameDataController;

    public override void Init()
    {
        base.Init();
        Entity.AddResourceExchanger(this);
    }

    protected override void Remember(int level) => _gameDataController.CurrentGameData.LastMarketLevel = level;
}

/// <param name="Rate">How much of the target one of the source brings.</param>
public sealed record ResourceExchangeData(CurrencyData SourceCurrency, CurrencyData TargetCurrency, float Rate = 1);
