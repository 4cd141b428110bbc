using Engine.Loop;

namespace Engine.Drawing;

/// <summary>The drawable area of the window. Positions are in pixels from its bottom left corner, with y up.</summary>
public sealed class Screen : LoopModule
{
    /// <summary>Raised after the size, the density or full-screen mode has changed.</summary>
    public event Action? Changed;

    /// <summary>In pixels. Without a window, this is the size that the game is designed for.</summary>
    public Vector2 Size { get; private set; } = new(1920, 1080);

    /// <summary>Pixels per point of the desktop: 2 on a high-density screen.</summary>
    public float Density { get; private set; } = 1;

    /// <summary>Maximum number of frames per second; 0 for the refresh rate of the monitor.</summary>
    public int FrameCap { get; set; }

    /// <summary>The window follows this value.</summary>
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

    public bool ShowsOutlines { get; set; } = true;

    /// <summary>Whether anything in the world casts shadows. Off for slow machines.</summary>
    public bool ShowsShadows { get; set; } = true;

    public float Aspect => Size.X / Size.Y;

    public void Set(Vector2 size, float density)
    {
        size = Vector2.Max(size, Vector2.One);
        if (size == Size && density == Density)
            return;

        Size = size;
        Density = density;
        Changed?.Invoke();
    }
}
