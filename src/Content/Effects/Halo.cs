namespace Content.Effects;

/// <summary>A soft round light, such as the glow of a fire, a sunbeam between trees or a bank of mist.</summary>
public sealed class Halo(float width, float height, Color color) : Visual
{
    /// <summary>
    /// Distance by which it is moved towards the camera, in world units. Near the ground, its lower half would
    /// otherwise be cut off with a hard edge.
    /// </summary>
    public float Nearer { get; init; }

    /// <summary>Direction of its longer axis. Without it, the halo faces the camera.</summary>
    public Vector3? Along { get; init; }

    /// <summary>1 adds light, 0 covers the background like mist.</summary>
    public float Shine { get; init; } = 1;

    public bool LiesFlat { get; init; }

    /// <summary>The fraction of its opacity that flickers.</summary>
    public float Flicker { get; init; }

    public float Softness { get; init; } = 1;

    /// <summary>Whether it is only visible in the light of the evening, as bright as the lamps are.</summary>
    public bool IsOfEvening { get; init; }

    /// <summary>
    /// Distances from the camera in world units: invisible at the first one, since it would dazzle the player, and
    /// fully visible from the second one on.
    /// </summary>
    private const float FadeStart = 2, FadeEnd = 6.5f;

    public override void Draw(FrameContent frame)
    {
        var position = Transform.Position;
        var strength = (IsOfEvening ? Loop.Module<Daylight>().Lamps.R : 1)
            * (LiesFlat ? 1 : Math.Clamp((Distance(frame.View.Position - position) - FadeStart) / (FadeEnd - FadeStart), 0, 1));
        if (strength == 0)
            return;

        var x = frame.Right * width;
        var y = frame.Up * height;
        if (LiesFlat)
        {
            x = Vector3.UnitX * width;
            y = Vector3.UnitZ * height;
        }
        else if (Along is { } along)
        {
            var across = Vector3.Cross(along, frame.View.Position - position);
            x = Vector3.Normalize(across) * width;
            y = Vector3.Normalize(along) * height;
        }
        else
        {
            position += Vector3.Normalize(frame.View.Position - position) * Nearer;
        }

        var alpha = color.A * strength * (1 - Flicker * (0.5f + 0.5f * MathF.Sin((float)Clock.Time * 9 + position.X)));
        frame.AddDisc(position, x, y, color.WithAlpha(alpha), new SoftRim(Softness, Shine, 0));
    }

    /// <summary>Distance of the camera from the halo, or from the axis of a sunbeam.</summary>
    private float Distance(Vector3 toCamera) =>
        (Along is { } along ? Vector3.Cross(toCamera, Vector3.Normalize(along)) : toCamera).Length();
}
