using Game.Ui;

namespace Game.UiViews;

/// <summary>A button that tells the player that a pile is full.</summary>
public sealed class UiRewardedKeepsButtonView : UiView
{
    private PartSwitch? _switch;

    public Button ButtonSelect { get; set; } = null!;

    /// <summary>Whether the button is visible. Changes are animated.</summary>
    public bool IsButtonVisible
    {
        get;
        set
        {
            field = value;
            _switch ??= new PartSwitch(ButtonSelect.Object);
            _switch.Set(value);
        }
    }
}
