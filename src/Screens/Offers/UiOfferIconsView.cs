using Engine.Scenes;
using Engine.Ui;
using Libs.OpenUI;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The offers that run, at the edge of the screen.</summary>
public sealed class UiOfferIconsView : UiView
{
    public UiCollection<UiButtonOfferView> Collection { get; set; } = null!;
}

/// <summary>Leads to the window of an offer.</summary>
public sealed class UiButtonOfferView : UiView
{
    public string Id { get; set; } = "";

    public Button Button { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public SceneObject RootTimer { get; set; } = null!;

    public Text TextDiscountCountdown { get; set; } = null!;

    /// <summary>Has the clip "show".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;
}
