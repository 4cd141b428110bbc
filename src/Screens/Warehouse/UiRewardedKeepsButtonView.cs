using Game.Ui;

namespace Game.UiViews;

/// <summary>Calls the player to a full pile.</summary>
public sealed class UiRewardedKeepsButtonView : UiView
{
    private PartSwitch? _switch;

    public Button ButtonSelect { get; set; } = null!;

    /// <summary>It appears and leaves to be seen.</summary>
    public bool IsWanted
    {
        get;
        set => (_switch ??= new PartSwitch(ButtonSelect.Object)).Set(field = value);
    }
}
