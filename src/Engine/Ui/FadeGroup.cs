using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Fades and locks everything below its object at once. Groups inside each other work together.</summary>
public sealed class FadeGroup : SceneComponent, IHasAlpha
{
    public float Alpha { get; set; } = 1;

    /// <summary>Buttons and the like react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Otherwise the pointer passes through as if nothing were there.</summary>
    public bool BlocksPointer { get; set; } = true;
}
