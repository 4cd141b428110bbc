using Game.Buildings;
using Game.Entities;
using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.Rewards;

/// <summary>A cart with goods, which depend on its level.</summary>
public class OcRwCard : ObjectComponent
{
    /// <summary>Multiplier for the height of the arc in which the goods fall out of the cart.</summary>
    public const float CurrencyCurveMultiplier = 1.5f;

    private RwCardLevelView? _rwCardLevelViewCache;

    /// <summary>The goods for each level.</summary>
    public IReadOnlyList<CurrencyData> Rewards { get; init; } = [];

    /// <summary>Shows the offer while the hero is in this zone.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    public TriggerZone? ActivateTriggerZone { get; init; }

    /// <summary>Effect that is played when the goods are taken.</summary>
    public UiHelper? RootFXHarvest { get; init; }

    public UiRewardedResourcesZoneView? UiRewardedResourcesZoneView { get; init; }

    public UiRewardedResourcesButtonView? UiRewardedResourcesButtonView { get; init; }

    /// <summary>Shows how much of the required time the hero has stood in the zone.</summary>
    public Image? ImageProgress { get; init; }

    public Tween? CooldownTween { get; set; }

    /// <summary>The one of the two views above that is used.</summary>
    public UiRewardedResourcesBase? UiRewardedResourcesBase { get; set; }

    public ERwUiType RwUiType { get; set; }

    public CurrencyAmount? RewardByLevel { get; set; }

    public override void Init() => Entity.AddRwCard(this);

    public RwCardLevelView? GetRwCardLevelView() =>
        _rwCardLevelViewCache ??= Object.GetInChildren<RwCardLevelView>(withInactive: true);

    public void SetRewardByLevel(CurrencyAmount? amount) => RewardByLevel = amount;

    public CurrencyData? GetRewardTypeByLevel(int level)
    {
        if (level == 0)
            Log.Error($"OcRwCard GetRewardByLevel error level = {level}", this);
        else if (Rewards.Count == 0)
            Log.Error("OcRwCard GetRewardByLevel error Rewards is not set", this);
        return Rewards.OfLevel(level);
    }
}
