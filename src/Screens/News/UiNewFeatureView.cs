using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Something new that opens to the player. Its picture can fly to where it will be found.</summary>
public sealed class UiNewFeatureView : UiViewCanvasGroup
{
    public Image Icon { get; set; } = null!;

    public Text Caption { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>What flies. At rest its surroundings say where it is.</summary>
    public RectTransform Item { get; set; } = null!;

    /// <summary>Where to.</summary>
    public RectTransform Magnet { get; set; } = null!;

    /// <summary>Everything around it, hidden during the flight.</summary>
    public IReadOnlyList<SceneObject> HiddenRoots { get; set; } = [];

    /// <summary>Has the clips "close" and "fly".</summary>
    public ZindleAnimator Animator { get; set; } = null!;

    public void AnimationClose(Action complete) => Animator.PlayFor("close", complete);

    public void PlayFlyToMagnetInventor(Vector3 target, Action complete)
    {
        ShowAround(false);
        Magnet.Position = target;
        Animator.PlayFor("fly", complete);
    }

    public void Reset()
    {
        Item.LocalScale = Vector3.One;
        ShowAround(true);
    }

    private void ShowAround(bool value)
    {
        foreach (var root in HiddenRoots)
            root.Active = value;
    }
}
