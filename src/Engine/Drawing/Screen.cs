using Engine.Loop;

namespace Engine.Drawing;

/// <summary>The drawable area. Screen points count pixels from its bottom left corner, y up.</summary>
public sealed class Screen : LoopModule
{
    /// <summary>Raised after the size, the density or the wish for a full screen has changed.</summary>
    public event Action? Changed;

    /// <summary>Without a window the screen has the size for which the game is drawn.</summary>
    public Vector2 Size { get; private set; } = new(1920, 1080);

    /// <summary>Pixels for each point of the desktop: 2 on a high-density screen.</summary>
    public float Density { get; private set; } = 1;

    /// <summary>Frames a second that the window draws at most; 0 for as many as the screen shows.</summary>
    public int FrameCap { get; set; } = 30;

    /// <summary>The window follows it.</summary>
    public bool IsFullScreen
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Changed?.Invoke();
        }
    }

    /// <summary>Off, materials with an outline are drawn without it.</summary>
    public bool ShowsOutlines { get; set; } = true;

    /// <summary>Off, nothing in the world throws a shadow: for weak machines.</summary>
    public bool ShowsShadows { get; set; } = true;

    public float Aspect => Size.X / Size.Y;

    public void Set(Vector2 size, float density)
    {
        size = Vector2.Max(size, Vector2.One);
        if (size == Size && density == Density)
            return;
        (Size, Density) = (size, density);
        Changed?.Invoke();
    }
}
