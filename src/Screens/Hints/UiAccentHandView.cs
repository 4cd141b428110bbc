using Game.Ui;

namespace Game.UiViews;

/// <summary>Points at a button that the player should click next. The hero can still walk.</summary>
public sealed class UiAccentHandView : UiView
{
    /// <summary>Has the position and size of the button.</summary>
    public RectTransform Hand { get; set; } = null!;

    /// <summary>Explains what the button is for.</summary>
    public Text Caption { get; set; } = null!;

    /// <summary>Covers the whole screen, so that a click anywhere continues.</summary>
    public Button ButtonClose { get; set; } = null!;

    public void PointTo(RectTransform target) =>
        (Hand.Position, Hand.SizeDelta) = (target.GetHintPosition(Side.Center), target.Size);
}
