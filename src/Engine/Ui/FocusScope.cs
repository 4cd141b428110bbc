using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Marks a window. While it is open, arrows and pad move from button to button in it rather than the hero, and
/// Escape leaves it. The one that was opened last has the keys.
/// </summary>
public sealed class FocusScope : SceneComponent
{
    /// <summary>Clicked by Escape or the pad's cancelling button.</summary>
    public Button? Cancel { get; set; }

    /// <summary>It asks for nothing: meanwhile arrows and pad move the hero, unless another window wants them.</summary>
    public bool LetsWalk { get; init; }

    protected override void OnEnabled()
    {
        Loop.Module<FocusNavigator>().Scopes.Add(this);
        Loop.Module<Canvases>().Settle();
    }

    protected override void OnDisabled()
    {
        Loop.Module<FocusNavigator>().Scopes.Remove(this);
        Loop.Module<Canvases>().Settle();
    }
}
