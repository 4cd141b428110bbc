using Game.Ui;

namespace Game.UiViews;

/// <summary>What the hero lacks for this.</summary>
public sealed class UiRequiredLevelIndicatorView : UiView
{
    public Text TextRequiredLevel { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public const float Seconds = 2.8f;

    public const float OffsetY = 2;

    public Vector3 WorldPosition { get; set; }

    /// <summary>The part of its way that is over.</summary>
    public float Progress { get; set; }
}
