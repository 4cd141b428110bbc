using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Fades and locks everything below its object at once. Groups inside each other work together.</summary>
public sealed class FadeGroup : SceneComponent, IHasAlpha
{
    private (double, long) _noticed;

    public float Alpha { get; set; } = 1;

    /// <summary>
    /// On the screen, everything fades as one picture, and nothing shows through what lies on it. That takes a picture
    /// as large as the screen while it fades: right for windows, dear for many small signs.
    /// </summary>
    public bool IsOnePicture { get; init; }

    /// <summary>Buttons and the like react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Otherwise the pointer passes through as if nothing were there.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Nobody can have meant it yet.</summary>
    internal bool HasJustCome => Loop.Module<Canvases>().IsBefore(_noticed);

    /// <summary>At once: half faded writing is hard to read. It can be pressed only while it is to be seen.</summary>
    public void Show(bool isShown)
    {
        if (isShown && !BlocksPointer && IsRunning)
            _noticed = Loop.Module<Canvases>().Notice();
        Alpha = isShown ? 1 : 0;
        BlocksPointer = Interactable = isShown;
    }
}
