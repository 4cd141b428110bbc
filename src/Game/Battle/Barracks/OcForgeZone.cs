using Game.Entities;
using Game.Goods;
using Game.Tables;
using Game.World;

namespace Game.Battle;

/// <summary>Marks a building as a forge. The hero fills it with a currency, which is used to upgrade soldiers.</summary>
public class OcForgeZone : ObjectComponent
{
    /// <summary>The hero fills the forge in this zone.</summary>
    public TriggerZone? ResourceTriggerZone { get; init; }

    /// <summary>Visible while the forge can upgrade soldiers.</summary>
    public SceneObject? WorkIndicator { get; init; }

    /// <summary>Shows the current amount.</summary>
    public Text? TextAmount { get; init; }

    /// <summary>Shows the amount that is needed to fill the forge.</summary>
    public UiCurrencyView? Price { get; init; }

    /// <summary>Capacity of the forge.</summary>
    public CurrencyAmount? CurrencyRequired { get; init; }

    public CurrencyAmount? CurrencyCurrent { get; set; }

    public override void Init() => Entity.AddForgeZone(this, newCanProduce: true);
}
