using Engine.Cameras;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>An image that the UI can show. The window creates its texture when it is first drawn.</summary>
public abstract class Picture(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;
}

/// <summary>An image made of pixels, with the top row first.</summary>
public sealed class PixelPicture(int width, int height, uint[] rgba8) : Picture(width, height)
{
    public uint[] Rgba8 { get; } = rgba8;
}

/// <summary>
/// An image of an object on a transparent background, taken by its own camera: once, or in every frame if it is live.
/// </summary>
/// <param name="subject">Called when the picture is first shown, since most windows are never opened.</param>
public sealed class ModelPicture(Func<SceneObject> subject, int width, int height) : Picture(width, height)
{
    private SceneObject? _subject;

    public ModelPicture(SceneObject subject, int width, int height) : this(() => subject, width, height)
    {
    }

    /// <summary>In no scene for icons; a living object for previews that move.</summary>
    public SceneObject Subject => _subject ??= subject();

    public bool IsLive { get; init; }

    /// <summary>Degrees about the Y axis; 0 shows the subject from the front.</summary>
    public float Yaw { get; set; } = 30;

    public float Pitch { get; set; } = 25;

    /// <summary>
    /// Width and height of the area that fills the picture, measured from the subject's feet. Without it,
    /// everything has to fit in, and a long sword makes its owner small.
    /// </summary>
    public Vector2? Frame { get; init; }

    /// <summary>Fraction of the picture that the subject may fill.</summary>
    public float Fill { get; init; } = 0.92f;

    /// <summary>Releases the subject after the picture was taken. It is created again if another picture is needed.</summary>
    public void ForgetSubject() => _subject = null;
}

/// <summary>
/// A view of a small world with its own sky, sea and light. It is taken once, in the size of the window, so its own width
/// and height are only placeholders.
/// </summary>
/// <param name="world">Called when the picture is first shown. Only its meshes and its water are drawn.</param>
public sealed class ScenePicture(Func<SceneObject> world) : Picture(width: 1, height: 1)
{
    public SceneObject World => field ??= world();

    public required Daylight Light { get; init; }

    public required CameraPose Camera { get; init; }
}
