using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Opacity and interactivity of everything below its object. Nested groups combine.</summary>
public sealed class FadeGroup : SceneComponent, IHasAlpha
{
    private ClickDelay _clickDelay;

    public float Alpha { get; set; } = 1;

    /// <summary>
    /// Fades the group as a single image, so that overlapping elements don't show through each other. While fading,
    /// this needs a texture as large as the screen: use it for windows, not for many small elements. Only works on
    /// screen canvases.
    /// </summary>
    public bool FadesAsImage { get; set; }

    public bool Interactable { get; set; } = true;

    /// <summary>If false, the pointer reaches what is behind the group.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>
    /// Whether the group has appeared a moment ago, so that a click was probably aimed at what was there before.
    /// </summary>
    internal bool HasJustAppeared => Loop.Module<Canvases>().ClickDelays.IsRunning(_clickDelay);

    /// <summary>Shows or hides the group without a transition, since half-transparent text is hard to read.</summary>
    public void Show(bool isShown)
    {
        if (isShown && !BlocksPointer && IsRunning)
            _clickDelay = Loop.Module<Canvases>().ClickDelays.StartForNewButton();

        Alpha = isShown ? 1 : 0;
        Interactable = isShown;
        BlocksPointer = isShown;
    }
}
