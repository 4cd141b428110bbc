using Game.Ui;

namespace Game.UiViews;

/// <summary>Leads the eye to a button. He may walk on meanwhile.</summary>
public sealed class UiAccentHandView : UiView
{
    /// <summary>Lies over the button.</summary>
    public RectTransform Hand { get; set; } = null!;

    /// <summary>Why the player should go there.</summary>
    public Text Caption { get; set; } = null!;

    /// <summary>All of the picture: wherever he clicks, he is led on.</summary>
    public Button ButtonClose { get; set; } = null!;

    public void PointTo(RectTransform target) =>
        (Hand.Position, Hand.SizeDelta) = (target.TransformPoint(new Vector3(target.Rect.Center, 0)), target.Size);
}
