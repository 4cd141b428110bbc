using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>The offer of a helper, then the time that he still works.</summary>
public class UiBotHiringView : UiView;
