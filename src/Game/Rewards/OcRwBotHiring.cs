using Game.Entities;
using Game.World;

namespace Game.Rewards;

/// <summary>A post at which a helper can be hired for a while.</summary>
public class OcRwBotHiring : ObjectComponent
{
    private RwBotHiringLevelView? _rwBotHiringLevelView;

    /// <summary>Standing here shows the offer.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    public TriggerZone? ActivateTriggerZone { get; init; }

    public UiBotHiringView? UiBotHiringView { get; init; }

    public UiRewardedCastlebotInfoView? UiRewardedCastlebotInfoView { get; init; }

    /// <summary>Runs from 0 to 1 while the helper works.</summary>
    public Tween? ActivateTweenTimer { get; set; }

    /// <summary>He is paid for the moment.</summary>
    public bool IsAtWork { get; set; }

    /// <summary>Keeps the offer up to date.</summary>
    public IDisposable? UpdateUiOfferDisposable { get; set; }

    public override void Init()
    {
        Entity.AddRwBotHiring(this);
        if (UiRewardedCastlebotInfoView is not null)
            UiRewardedCastlebotInfoView.Object.Active = false;
    }

    public RwBotHiringLevelView? GetRwBotHiringLevelView() =>
        _rwBotHiringLevelView ??= Object.GetInChildren<RwBotHiringLevelView>(withInactive: true);
}
