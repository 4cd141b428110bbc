namespace Game.UiViews.Views;

/// <summary>The cart's offer, taken by standing there.</summary>
public class UiRewardedResourcesZoneView : UiRewardedResourcesBase;
