namespace Game.Rewards;

/// <summary>Sign of a cart whose goods are taken with a button.</summary>
public sealed class UiRewardedResourcesButtonView : UiRewardedResourcesBase
{
    public Button Button { get; set; } = null!;
}
