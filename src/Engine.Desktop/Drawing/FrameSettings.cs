namespace Engine.Desktop.Drawing;

/// <summary>The values that all passes of a frame share.</summary>
internal readonly struct FrameSettings
{
    /// <summary>
    /// Size on the screen from which single pixels of the shadow map are visible, as a fraction of the frame's height.
    /// </summary>
    private const float VisiblePixel = 0.0028f;

    /// <summary>
    /// Size of a world unit on the screen from which a view counts as a close-up, as a fraction of the frame's height.
    /// Close-ups show only a few objects, so they may take more than twice as long. Cameras that follow the player never
    /// come this close.
    /// </summary>
    private const float CloseUpUnit = 0.15f;

    public FrameSettings(in CameraView view, Daylight light, double time)
    {
        View = view;
        Light = light;
        Time = time;
        var settings = GraphicsDriver.Settings;
        WideView = settings.EnlargesViewport
            ? view.ViewProjection * Matrix4x4.CreateScale(1 / 3f, 1 / 3f, 1)
            : view.ViewProjection;
        ShadowArea = SunView.Fit(view, light.ToSun);

        var shadowPixel = ShadowArea.Size / settings.CloseShadowPixels * view.PixelsPerUnit();
        IsClose = view.PixelsPerUnit() > CloseUpUnit * view.ScreenSize.Y && shadowPixel > VisiblePixel * view.ScreenSize.Y;
        CloseSunView = ShadowArea.Align(settings.CloseShadowPixels).Matrix;
    }

    public CameraView View { get; }

    public Daylight Light { get; }

    public double Time { get; }

    /// <summary>
    /// View for a viewport that is enlarged by <see cref="RenderSettings.EnlargesViewport"/>, of which it fills the middle.
    /// </summary>
    public Matrix4x4 WideView { get; }

    /// <summary>The part of the sun's view that needs shadows.</summary>
    public SunArea ShadowArea { get; }

    /// <summary>Whether this is a close-up, in which single pixels of the normal shadow map would be visible.</summary>
    public bool IsClose { get; }

    /// <summary>The sun's view for the shadow map of close-ups.</summary>
    public Matrix4x4 CloseSunView { get; }
}
