using Game.Ui;

namespace Game.UiViews;

/// <summary>A label that tells what the hero lacks for an action.</summary>
public sealed class UiRequiredLevelIndicatorView : UiView
{
    /// <summary>Seconds for which the label stays after the hero's last attempt.</summary>
    public const float Seconds = 2.8f;

    public const float RiseSeconds = 0.6f;

    /// <summary>Distance that the label rises, in world units.</summary>
    public const float OffsetY = 2;

    public Text TextRequiredLevel { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Vector3 WorldPosition { get; set; }

    /// <summary>Progress of the label's upward movement, from 0 to 1.</summary>
    public float Progress { get; set; }

    public TimedCall? Removal { get; set; }
}
