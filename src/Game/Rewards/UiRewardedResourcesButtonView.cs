namespace Game.Rewards;

/// <summary>The cart's offer, taken with a button.</summary>
public sealed class UiRewardedResourcesButtonView : UiRewardedResourcesBase
{
    public Button Button { get; set; } = null!;
}
