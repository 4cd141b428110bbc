namespace Game.UiViews.Views;

/// <summary>The cart's offer, taken with a button.</summary>
public class UiRewardedResourcesButtonView : UiRewardedResourcesBase;
