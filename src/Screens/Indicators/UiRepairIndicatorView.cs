using Game.Ui;

namespace Game.UiViews;

/// <summary>How soon something has grown again.</summary>
public sealed class UiRepairIndicatorView : UiView
{
    /// <summary>Nobody cares from farther away.</summary>
    public const float MaxDistance = 3;

    public FadeGroup FadeGroup { get; set; } = null!;

    public Image ImageFill { get; set; } = null!;

    public Vector3 WorldPosition { get; set; }

    public SceneObject? TargetGo { get; set; }

    /// <summary>Something stands before it.</summary>
    public bool IsCovered { get; set; }

    public Tween? Tween { get; set; }
}
