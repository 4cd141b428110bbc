using Engine.Cameras;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Something flat that the UI can show. The window turns each into a texture when it is first drawn.</summary>
public abstract class Picture(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;
}

/// <summary>A picture from colours, the top row first.</summary>
public sealed class PixelPicture(int width, int height, uint[] rgba8) : Picture(width, height)
{
    public uint[] Rgba8 { get; } = rgba8;
}

/// <summary>
/// A picture of an object, taken by a camera of its own before a clear background. A still one is taken once, a live
/// one in every frame in which it is shown.
/// </summary>
/// <param name="subject">Asked for when the picture is first seen: most windows stay closed.</param>
public sealed class ModelPicture(Func<SceneObject> subject, int width, int height) : Picture(width, height)
{
    private SceneObject? _subject;

    public ModelPicture(SceneObject subject, int width, int height) : this(() => subject, width, height)
    {
    }

    /// <summary>Asleep for icons; a living object for previews that move.</summary>
    public SceneObject Subject => _subject ??= subject();

    public bool IsLive { get; init; }

    /// <summary>Degrees about Y from which the subject is looked at; 0 looks at its face.</summary>
    public float Yaw { get; set; } = 30;

    public float Pitch { get; set; } = 25;

    /// <summary>
    /// Width and height, from the subject's foot, of what fills the picture. Without it all that the subject has must fit
    /// in, and a long sword makes a hero small.
    /// </summary>
    public Vector2? Frame { get; init; }

    /// <summary>How much of the picture the subject's bounds may fill.</summary>
    public float Fill { get; init; } = 0.92f;

    /// <summary>The picture is taken. Whoever wants it once more gets a new subject, so all of them needn't stay.</summary>
    public void ForgetSubject() => _subject = null;
}

/// <summary>
/// A look into a small world with a sky, a sea and a light of its own. It is taken once, in the size of the window, which it
/// fills.
/// </summary>
/// <param name="world">Asked for when the picture is first seen. Only meshes and water are shown of it.</param>
public sealed class Vista(Func<SceneObject> world) : Picture(1, 1)
{
    public SceneObject World => field ??= world();

    public required Daylight Light { get; init; }

    public required CameraPose Camera { get; init; }
}
