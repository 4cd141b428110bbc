using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Marks a window. While it is open, arrow keys and gamepad move between its buttons instead of moving the hero, and
/// Escape closes it. The window opened last has the focus.
/// </summary>
public sealed class FocusScope : SceneComponent
{
    /// <summary>
    /// Pressed by Escape or the gamepad's cancel button. If it is null, they press the default button.
    /// </summary>
    public Button? Cancel { get; set; }

    /// <summary>
    /// Whether arrow keys and gamepad still move the hero, unless another window takes them. For windows that don't
    /// need an answer.
    /// </summary>
    public bool AllowsWalking { get; init; }

    /// <summary>The control that has the focus while no other window is in front of this one.</summary>
    internal Selectable? Focused
    {
        get;
        set
        {
            field = value;
            HasHadFocus |= value is not null;
        }
    }

    /// <summary>Whether any of its controls has had the focus since the window opened.</summary>
    internal bool HasHadFocus { get; private set; }

    /// <summary>Whether the window is fading out.</summary>
    internal bool IsClosing => Object.GetInParents<FadeGroup>() is { Interactable: false };

    protected override void OnEnabled()
    {
        var isNewWindow = Loop.Module<FocusNavigator>().Add(this);
        if (isNewWindow)
            Loop.Module<Canvases>().ClickDelays.IgnoreClicks();
        else
            Loop.Module<Canvases>().ClickDelays.IgnoreRepeatedClicks();
    }

    protected override void OnDisabled()
    {
        Loop.Module<FocusNavigator>().Remove(this);
        Focused = null;
        HasHadFocus = false;
        Loop.Module<Canvases>().ClickDelays.IgnoreRepeatedClicks();
    }
}
