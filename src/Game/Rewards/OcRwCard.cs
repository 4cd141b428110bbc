using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Ui;
using Game.World;

namespace Game.Rewards;

/// <summary>A cart with a load of goods that grows with its level.</summary>
public class OcRwCard : ObjectComponent
{
    private RwCardLevelView? _rwCardLevelViewCache;

    /// <summary>The goods, by level.</summary>
    public IReadOnlyList<CurrencyData> Rewards { get; init; } = [];

    /// <summary>Standing here shows the offer.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    public TriggerZone? ActivateTriggerZone { get; init; }

    /// <summary>Shown again whenever the load is taken.</summary>
    public UiHelper? RootFXHarvest { get; init; }

    /// <summary>How much higher than usual the goods leap.</summary>
    public const float CurrencyCurveMultiplier = 1.5f;

    public UiRewardedResourcesZoneView? UiRewardedResourcesZoneView { get; init; }

    public UiRewardedResourcesButtonView? UiRewardedResourcesButtonView { get; init; }

    /// <summary>Until the next load.</summary>
    public Image? ImageProgress { get; init; }

    public Tween? CooldownTween { get; set; }

    /// <summary>The one of the two views that is in use.</summary>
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
