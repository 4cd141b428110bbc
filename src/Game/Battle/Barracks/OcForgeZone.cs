using Game.Entities;
using Game.Goods;
using Game.World;

namespace Game.Battle;

/// <summary>The hero pays in, and soldiers come out.</summary>
public class OcForgeZone : ObjectComponent
{
    /// <summary>Where the hero pays in.</summary>
    public TriggerZone? ResourceTriggerZone { get; init; }

    /// <summary>Shown while the forge works.</summary>
    public SceneObject? WorkIndicator { get; init; }

    /// <summary>What lies in it.</summary>
    public Text? TextAmount { get; init; }

    /// <summary>What fills it up.</summary>
    public UiCurrencyView? Price { get; init; }

    /// <summary>The price of one turn.</summary>
    public CurrencyAmount? CurrencyRequired { get; init; }

    public CurrencyAmount? CurrencyCurrent { get; set; }

    public override void Init() => Entity.AddForgeZone(this, newCanProduce: true);
}
