using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// While enabled, hides all UI behind this screen: the screens below it and the canvases in the world. The 3D world
/// itself stays visible.
/// </summary>
public sealed class HidesUiBehind : SceneComponent
{
    public bool BlursWorld { get; init; }

    internal SceneObject Screen => ScreenOf(Object);

    /// <summary>Whether its canvas is enabled. Otherwise, it doesn't hide anything.</summary>
    internal bool IsDrawn => Screen.Parent?.Get<Canvas>() is { Enabled: true };

    /// <summary>
    /// Whether the screen is neither transparent, as windows are until they are laid out, nor locked, as windows are
    /// when they fade out. In both cases it doesn't hide anything.
    /// </summary>
    internal bool IsVisible => IsDrawn && Object.GetInParents<FadeGroup>() is not ({ Alpha: 0 } or { Interactable: false });

    /// <summary>Whether it is open and has faded in far enough to replace what is behind it.</summary>
    internal bool ReplacesUiBehind =>
        IsDrawn && Object.GetInParents<FadeGroup>() is null or { Alpha: > 0.5f, Interactable: true };

    /// <returns>The direct child of the canvas that contains the part.</returns>
    internal static SceneObject ScreenOf(SceneObject part)
    {
        while (part.Parent is { } parent && parent.Get<Canvas>() is null)
            part = parent;
        return part;
    }

    protected override void OnEnabled() => Loop.Module<Canvases>().Add(this);

    protected override void OnDisabled() => Loop.Module<Canvases>().Remove(this);
}
