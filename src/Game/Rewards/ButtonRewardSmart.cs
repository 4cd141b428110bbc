using Game.Online;

namespace Game.Rewards;

/// <summary>A button that starts a rewarded advertisement. If none is available, it waits for one.</summary>
public sealed class ButtonRewardSmart : ButtonSmartBase
{
    /// <summary>Null where screens are only displayed, without a game.</summary>
    [Inject]
    private readonly IAdController? _adController = null;

    /// <summary>The place that requests the advertisement, as named in the class of the same name.</summary>
    public string AdPlacement { get; set; } = "";

    /// <summary>
    /// Shown instead of the advertisement icon if there are no advertisements and the player takes a short break instead.
    /// </summary>
    public SceneObject? RootIconRest { get; set; }

    public override bool CanActivate() => _adController?.IsRewardedAvailable(AdPlacement) == true;

    protected override bool HasIcon => _adController?.IsRewardedFree(AdPlacement) != true;

    protected override void ShowIcon(bool isVisible)
    {
        var isRest = RootIconRest is not null && _adController?.HasInterstitials != true;
        base.ShowIcon(isVisible && !isRest);
        RootIconRest?.Active = isVisible && isRest;
    }

    protected override bool CheckAdditionalCondition()
    {
        if (AdPlacement.Length > 0)
            return true;

        Log.Error($"ButtonRewardSmart error : AdPlacement is not set path in hierarchy = {Object.Path}", this);
        return false;
    }
}
