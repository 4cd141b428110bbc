using Game.Entities;
using Game.World;

namespace Game.Rewards;

/// <summary>A post where a porter can be hired for a limited time.</summary>
public class OcRwBotHiring : ObjectComponent
{
    private RwBotHiringLevelView? _rwBotHiringLevelView;

    /// <summary>Shows information about the porter while the hero is in this zone.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    public TriggerZone? ActivateTriggerZone { get; init; }

    public UiBotHiringView? UiBotHiringView { get; init; }

    public UiRewardedCastlebotInfoView? UiRewardedCastlebotInfoView { get; init; }

    /// <summary>Runs from 0 to 1 while the porter is hired.</summary>
    public Tween? ActivateTweenTimer { get; set; }

    /// <summary>Whether the porter is hired now.</summary>
    public bool IsAtWork { get; set; }

    /// <summary>Timer that updates the price on the sign.</summary>
    public IDisposable? UpdateUiOfferDisposable { get; set; }

    public override void Init()
    {
        Entity.AddRwBotHiring(this);
        UiRewardedCastlebotInfoView?.Object.Active = false;
    }

    public RwBotHiringLevelView? GetRwBotHiringLevelView() =>
        _rwBotHiringLevelView ??= Object.GetInChildren<RwBotHiringLevelView>(withInactive: true);
}
