using System.Numerics;
using Engine.Ui;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A hand that points at a button.</summary>
public sealed class UiAccentHandView : UiView
{
    /// <summary>Lies over the button, which stays bright while all around it is dimmed.</summary>
    public RectTransform Hand { get; set; } = null!;

    /// <summary>Why the player should go there.</summary>
    public Text Caption { get; set; } = null!;

    /// <summary>The whole screen.</summary>
    public Button ButtonClose { get; set; } = null!;

    public void PointTo(RectTransform target) =>
        (Hand.Position, Hand.SizeDelta) = (target.TransformPoint(new Vector3(target.Rect.Center, 0)), target.Size);
}
