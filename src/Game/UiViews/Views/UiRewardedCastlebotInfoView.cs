using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>Who the hired helper is.</summary>
public class UiRewardedCastlebotInfoView : UiView;
