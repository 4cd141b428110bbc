using Game.Models.Currency;
using Game.Models.GameZones;
using Game.UiViews;

namespace Game.ObjectComponents.Buildings;

/// <summary>Here the hero sells what he carries.</summary>
public class OcResourceExchanger : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    public IReadOnlyList<ResourceExchangeData> ResourceExchangeData { get; init; } = [];

    public UiItemSellView? UiItemSellView { get; init; }

    public override void Init()
    {
        base.Init();
        Entity.AddResourceExchanger(this);
    }
}

/// <param name="Rate">How much of the target one of the source brings.</param>
public sealed record ResourceExchangeData(CurrencyData SourceCurrency, CurrencyData TargetCurrency, float Rate = 1);
