using Game.Ui;

namespace Game.UiViews;

/// <summary>Points at a button that the player should click next. The hero can still walk.</summary>
public sealed class UiAccentHandView : UiView
{
    /// <summary>Explains what the button is for.</summary>
    public Text Caption { get; set; } = null!;

    /// <summary>Covers the button that it points at. The world beside it can still be clicked.</summary>
    public Button ButtonClose { get; set; } = null!;

    public RectTransform Target { get; set; } = null!;

    // In each frame, since the target moves when the size of the screen changes.
    protected override void OnLateUpdate()
    {
        var area = ButtonClose.Rect;
        (area.Position, area.SizeDelta) = (Target.GetHintPosition(Side.Center), Target.Size);
    }
}
