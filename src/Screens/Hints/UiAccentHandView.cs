using Game.Ui;

namespace Game.UiViews;

/// <summary>Points at a button that the player should click next. The hero can still walk.</summary>
public sealed class UiAccentHandView : UiView
{
    /// <summary>Explains what the button is for.</summary>
    public Text Caption { get; set; } = null!;

    /// <summary>Covers the button that it points at. The world beside it can still be clicked.</summary>
    public Button ButtonClose { get; set; } = null!;

    public void PointTo(RectTransform target)
    {
        var area = ButtonClose.Rect;
        (area.Position, area.SizeDelta) = (target.GetHintPosition(Side.Center), target.Size);
    }
}
