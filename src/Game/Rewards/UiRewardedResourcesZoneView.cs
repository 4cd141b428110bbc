namespace Game.Rewards;

/// <summary>The cart's offer, taken by standing there.</summary>
public sealed class UiRewardedResourcesZoneView : UiRewardedResourcesBase;
