using Game.Buildings;
using Game.Tables;

namespace Game.Trade;

/// <summary>The market building.</summary>
public class OcResourceExchanger : OcWindowZoneBase
{
    /// <summary>The exchanges in its window, from top to bottom.</summary>
    public IReadOnlyList<ResourceExchangeData> ResourceExchangeData { get; init; } = [];

    public override void Init() => Entity.AddResourceExchanger(this);
}

/// <param name="Rate">Amount of the target currency for one unit of the source currency.</param>
public sealed record ResourceExchangeData(CurrencyData SourceCurrency, CurrencyData TargetCurrency, float Rate = 1);
