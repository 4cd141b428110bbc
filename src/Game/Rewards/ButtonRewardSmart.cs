namespace Game.Rewards;

/// <summary>Gives something for a watched advertisement, and waits until there is one.</summary>
public sealed class ButtonRewardSmart : ButtonSmartBase
{
    /// <summary>Missing where screens are only shown.</summary>
    [Inject]
    private readonly IAdController? _adController = null;

    /// <summary>Where the advertisement is shown, as named in the table of placements.</summary>
    public string AdPlacement { get; set; } = "";

    /// <summary>Takes the place of the other icon where nobody advertises and a moment of rest is enough.</summary>
    public SceneObject? RootIconRest { get; set; }

    public override bool CanActivate() => _adController?.IsRewardedAvailable(AdPlacement) == true;

    protected override bool HasIcon => _adController?.IsRewardedFree(AdPlacement) != true;

    protected override void ShowIcon(bool value)
    {
        var isRest = RootIconRest is not null && _adController?.HasInterstitials != true;
        base.ShowIcon(value && !isRest);
        RootIconRest?.Active = value && isRest;
    }

    protected override bool CheckAdditionalCondition()
    {
        if (AdPlacement.Length > 0)
            return true;
        Log.Error($"ButtonRewardSmart error : AdPlacement is not set path in hierarchy = {Object.Path}", this);
        return false;
    }
}
