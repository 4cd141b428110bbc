namespace Content.Effects;

/// <summary>A soft round light, such as the glow of a fire, a sunbeam between trees or a bank of mist.</summary>
public sealed class Halo(float halfWidth, float halfHeight, Color color) : Visual
{
    /// <summary>
    /// Distance by which the halo is moved towards the camera, in world units. Near the ground, its lower half would
    /// otherwise be cut off with a hard edge.
    /// </summary>
    public float CameraOffset { get; init; }

    /// <summary>Direction of its longer axis. Without it, the halo faces the camera.</summary>
    public Vector3? Along { get; init; }

    /// <summary>
    /// How much the halo brightens the background, from 0 to 1. At 0, it covers the background like mist.
    /// </summary>
    public float Shine { get; init; } = 1;

    public bool LiesFlat { get; init; }

    /// <summary>The fraction of its opacity that flickers.</summary>
    public float Flicker { get; init; }

    public float Softness { get; init; } = 1;

    /// <summary>Whether the halo is only visible in the light of the evening, as bright as the lamps are.</summary>
    public bool IsEveningOnly { get; init; }

    /// <summary>
    /// Distance from the camera up to which a halo is invisible, in world units. It would dazzle the player.
    /// </summary>
    private const float InvisibleDistance = 2;

    /// <summary>Distance from the camera from which on a halo is fully visible, in world units.</summary>
    private const float VisibleDistance = 6.5f;

    public override void Draw(FrameContent frame)
    {
        var position = Transform.Position;
        var brightness = IsEveningOnly ? Loop.Module<Daylight>().Lamps.R : 1;
        var strength = brightness * (LiesFlat ? 1 : GetVisibility(frame.View.Position - position));
        if (strength == 0)
            return;

        var x = frame.Right * halfWidth;
        var y = frame.Up * halfHeight;
        if (LiesFlat)
        {
            x = Vector3.UnitX * halfWidth;
            y = Vector3.UnitZ * halfHeight;
        }
        else if (Along is { } along)
        {
            var across = Vector3.Cross(along, frame.View.Position - position);
            x = Vector3.Normalize(across) * halfWidth;
            y = Vector3.Normalize(along) * halfHeight;
        }
        else
        {
            position += Vector3.Normalize(frame.View.Position - position) * CameraOffset;
        }

        var flicker = Flicker * (0.5f + 0.5f * MathF.Sin((float)Clock.Time * 9 + position.X));
        var alpha = color.A * strength * (1 - flicker);
        frame.AddDisc(position, x, y, color.WithAlpha(alpha), new SoftRim(Softness, Shine, 0));
    }

    /// <summary>Returns how visible the halo is at its distance from the camera, from 0 to 1.</summary>
    private float GetVisibility(Vector3 toCamera)
    {
        // A sunbeam is long, so the distance from its axis counts.
        var fromHalo = Along is { } along ? Vector3.Cross(toCamera, Vector3.Normalize(along)) : toCamera;
        return Math.Clamp((fromHalo.Length() - InvisibleDistance) / (VisibleDistance - InvisibleDistance), 0, 1);
    }
}
