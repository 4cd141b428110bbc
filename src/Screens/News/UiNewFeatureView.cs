using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Presents a feature that was unlocked. The icon can fly to the button that opens the feature.</summary>
public sealed class UiNewFeatureView : UiViewCanvasGroup
{
    public Image Icon { get; set; } = null!;

    public Text Caption { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>The icon that flies. Before that, its position depends on the text next to it.</summary>
    public RectTransform Item { get; set; } = null!;

    /// <summary>Target of the flight.</summary>
    public RectTransform Magnet { get; set; } = null!;

    /// <summary>Everything except the icon. Hidden during the flight.</summary>
    public IReadOnlyList<SceneObject> Surroundings { get; set; } = [];

    /// <summary>Needs the clips "close" and "fly".</summary>
    public ZindleAnimator Animator { get; set; } = null!;

    public void AnimationClose(Action complete) => Animator.PlayFor("close", complete);

    public void PlayFlyToMagnetInventor(Vector3 target, Action complete)
    {
        ShowSurroundings(false);
        Magnet.Position = target;
        Animator.PlayFor("fly", complete);
    }

    public void Reset()
    {
        Item.LocalScale = Vector3.One;
        ShowSurroundings(true);
    }

    private void ShowSurroundings(bool areVisible)
    {
        foreach (var sceneObject in Surroundings)
            sceneObject.Active = areVisible;
    }
}
