using Game.Ui;

namespace Game.UiViews;

/// <summary>A ring that shows how soon an object has regrown.</summary>
public sealed class UiRepairIndicatorView : UiView
{
    /// <summary>Distance to the hero at which the ring has faded out, in world units.</summary>
    public const float MaxDistance = 3;

    public FadeGroup FadeGroup { get; set; } = null!;

    public Image ImageFill { get; set; } = null!;

    public Vector3 WorldPosition { get; set; }

    public SceneObject? TargetGo { get; set; }

    /// <summary>Whether another object hides the place of the ring.</summary>
    public bool IsCovered { get; set; }

    public Tween? Tween { get; set; }
}
