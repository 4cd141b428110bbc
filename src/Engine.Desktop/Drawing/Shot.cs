namespace Engine.Desktop.Drawing;

/// <summary>What all shares that is drawn into one picture.</summary>
internal readonly struct Shot
{
    /// <summary>A pixel of the shadow map may be as wide as this part of the picture's height.</summary>
    private const float CoarsePixel = 0.0028f;

    /// <summary>
    /// The same for a unit of the world. Larger ones are seen in pictures of a few things, which may cost more than twice as
    /// much. No camera that follows the player comes so close.
    /// </summary>
    private const float CloseUnit = 0.15f;

    public Shot(in CameraView view, Daylight light, double time)
    {
        (View, Light, Time) = (view, light, time);
        var habits = GraphicsDriver.Habits;
        WideView = habits.HasRoomAround
            ? view.ViewProjection * Matrix4x4.CreateScale(1 / 3f, 1 / 3f, 1) : view.ViewProjection;
        Lit = SunView.Fit(view, light.ToSun);
        IsClose = view.PixelsPerUnit() > CloseUnit * view.ScreenSize.Y
            && Lit.Size / habits.CloseShadowPixels * view.PixelsPerUnit() > CoarsePixel * view.ScreenSize.Y;
        CloseSun = Lit.Align(habits.CloseShadowPixels).Matrix;
    }

    public CameraView View { get; }

    public Daylight Light { get; }

    public double Time { get; }

    /// <summary>Fills only the middle of a viewport that has <see cref="DrawingHabits.HasRoomAround"/>.</summary>
    public Matrix4x4 WideView { get; }

    /// <summary>What the sun has to see.</summary>
    public SunArea Lit { get; }

    /// <summary>The pixels of the usual shadow map would show.</summary>
    public bool IsClose { get; }

    /// <summary>The view of the sun that fills the other map.</summary>
    public Matrix4x4 CloseSun { get; }
}
