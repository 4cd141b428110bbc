using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// While it is there, neither the screens behind its own nor the signs of the world are seen. What lies before it is.
/// </summary>
public sealed class Alone : SceneComponent
{
    /// <summary>The world behind it is out of focus.</summary>
    public bool BlursWorld { get; init; }

    internal SceneObject Screen => ScreenOf(Object);

    /// <summary>A window whose lists still find their places isn't, and hides nothing yet.</summary>
    internal bool IsSeen => Object.GetInParents<FadeGroup>() is not { Alpha: 0 };

    /// <returns>The child of the canvas to which it belongs.</returns>
    internal static SceneObject ScreenOf(SceneObject part)
    {
        while (part.Parent is { } parent && parent.Get<Canvas>() is null)
            part = parent;
        return part;
    }

    protected override void OnEnabled() => Loop.Module<Canvases>().Add(this);

    protected override void OnDisabled() => Loop.Module<Canvases>().Remove(this);
}
