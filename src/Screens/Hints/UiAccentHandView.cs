using Game.Ui;

namespace Game.UiViews;

/// <summary>Points at a button that the player should click next. The hero can still walk.</summary>
public sealed class UiAccentHandView : UiView
{
    private RectTransform? _target;

    /// <summary>Explains what the button is for.</summary>
    public Text Caption { get; set; } = null!;

    /// <summary>Contains the caption.</summary>
    public SceneObject RootCaption { get; set; } = null!;

    /// <summary>Covers the button at which the hand points. The world beside it can still be clicked.</summary>
    public Button ButtonClose { get; set; } = null!;

    public void PointTo(RectTransform target) => _target = target;

    // Done in each frame, since the button moves when the size of the screen changes.
    protected override void OnLateUpdate()
    {
        if (_target is not null)
        {
            ButtonClose.Rect.Position = _target.GetHintPosition(Side.Center);
            ButtonClose.Rect.SizeDelta = _target.Size;
        }
    }
}
