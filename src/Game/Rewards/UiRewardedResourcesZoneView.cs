namespace Game.Rewards;

/// <summary>Sign of a cart whose goods are taken by standing in a zone.</summary>
public sealed class UiRewardedResourcesZoneView : UiRewardedResourcesBase;
