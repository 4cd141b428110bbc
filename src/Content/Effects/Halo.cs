namespace Content.Effects;

/// <summary>A soft round light: a halo round a fire, a ray through crowns, a bank of mist.</summary>
public sealed class Halo(float width, float height, Color color) : Visual
{
    /// <summary>
    /// Units by which it comes towards the camera that it faces: near the ground, its lower half would be cut off with a
    /// hard edge.
    /// </summary>
    public float Nearer { get; init; }

    /// <summary>Its longer axis; without it the halo faces the camera.</summary>
    public Vector3? Along { get; init; }

    /// <summary>1 is light that is added, 0 covers like mist.</summary>
    public float Shine { get; init; } = 1;

    public bool LiesFlat { get; init; }

    /// <summary>The share of its light that comes and goes.</summary>
    public float Flicker { get; init; }

    public float Softness { get; init; } = 1;

    /// <summary>Only seen while lamps are lit, as far as they are.</summary>
    public bool IsOfEvening { get; init; }

    /// <summary>Units to the player: up to there it would dazzle him, and from there on he sees all of it.</summary>
    private const float Dazzling = 2, Whole = 6.5f;

    public override void Draw(FrameContent frame)
    {
        var place = Transform.Position;
        var strength = (IsOfEvening ? Loop.Module<Daylight>().Lamps.R : 1)
            * (LiesFlat ? 1 : Math.Clamp((Distance(frame.View.Position - place) - Dazzling) / (Whole - Dazzling), 0, 1));
        if (strength == 0)
            return;
        var (x, y) = (frame.Right * width, frame.Up * height);
        if (LiesFlat)
        {
            (x, y) = (Vector3.UnitX * width, Vector3.UnitZ * height);
        }
        else if (Along is { } along)
        {
            var across = Vector3.Cross(along, frame.View.Position - place);
            (x, y) = (Vector3.Normalize(across) * width, Vector3.Normalize(along) * height);
        }
        else
        {
            place += Vector3.Normalize(frame.View.Position - place) * Nearer;
        }

        var alpha = color.A * strength * (1 - Flicker * (0.5f + 0.5f * MathF.Sin((float)Clock.Time * 9 + place.X)));
        frame.AddDisc(place, x, y, color.WithAlpha(alpha), new SoftRim(Softness, Shine, 0));
    }

    /// <summary>A ray has no end: only the way past it counts.</summary>
    private float Distance(Vector3 way) =>
        (Along is { } along ? Vector3.Cross(way, Vector3.Normalize(along)) : way).Length();
}
