using static Engine.Modelling.Shapes;

namespace Content.Units;

/// <summary>A facial expression.</summary>
public enum Mood
{
    Content,
    Happy,
    Bold,
}

/// <summary>Mouths and brows, as flat shapes that are large enough to be recognised from the game camera.</summary>
internal static class Features
{
    private static readonly Color Lips = Color.Hex("#8E3B35");
    private static readonly Color Brow = Color.Hex("#6B3A22");

    /// <summary>A smile or, upside down, a frown.</summary>
    private static readonly Vector2[] Crescent =
        [new(-0.115f, 0.035f), new(-0.06f, -0.025f), new(0, -0.045f), new(0.06f, -0.025f), new(0.115f, 0.035f), new(0, 0.005f)];

    private static readonly Vector2[] OpenMouth =
        [new(-0.12f, 0.045f), new(-0.085f, -0.035f), new(0, -0.075f), new(0.085f, -0.035f), new(0.12f, 0.045f)];

    private static readonly Vector2[] Teeth =
        [new(-0.095f, 0.035f), new(-0.08f, -0.002f), new(0.08f, -0.002f), new(0.095f, 0.035f)];

    /// <summary>
    /// Clenched teeth with the corners of the mouth down. Under a helmet that hides the brows, it would otherwise look like
    /// a smile.
    /// </summary>
    private static readonly Vector2[] Snarl =
    [
        new(-0.12f, -0.035f), new(-0.075f, -0.06f), new(0.075f, -0.06f), new(0.12f, -0.035f), new(0.06f, 0.02f),
        new(-0.06f, 0.02f),
    ];

    private static readonly Vector2[] Clenched =
    [
        new(-0.092f, -0.03f), new(-0.066f, -0.043f), new(0.066f, -0.043f), new(0.092f, -0.03f), new(0.048f, 0.004f),
        new(-0.048f, 0.004f),
    ];

    public static Shape Smile => OnFace(Card(Crescent).Paint(Lips), 0, 26);

    public static Shape Frown => OnFace(Card(Crescent).Turn(0, 0, 180).Paint(Lips), 0, 27);

    /// <summary>Returns the mouth and the brows for a mood, relative to the neck.</summary>
    public static Shape Of(Mood mood) => new Shape
    {
        mood switch
        {
            Mood.Happy => Mouth(OpenMouth, Teeth),
            Mood.Bold => Mouth(Snarl, Clenched),
            _ => Smile,
        },
        mood switch
        {
            Mood.Happy => Brows(16, -18),
            Mood.Bold => Brows(-20, -12),
            _ => Brows(9, -15),
        },
    }.Up(Anatomy.HeadMiddle);

    private static Shape Mouth(Vector2[] lips, Vector2[] teeth) =>
    [
        OnFace(Card(lips).Paint(Lips), 0, 26),
        OnFace(Card(teeth).At(0, 0, 0.006f).Paint(Color.White), 0, 26),
    ];

    /// <param name="tilt">Angle by which the inner ends are raised, in degrees.</param>
    /// <param name="down">Angle below the middle of the face, in degrees.</param>
    private static Shape Brows(float tilt, float down)
    {
        var brow = Panel(0.075f, 0.042f).At(0.0375f, 0, 0).Add(Panel(0.075f, 0.042f).At(-0.0375f, 0, 0));
        return OnFace(brow.Turn(0, 0, -tilt).Paint(Brow), 21, down).BothSides();
    }

    private static Shape OnFace(Shape shape, float aside, float down) =>
        Anatomy.OnSkull(shape.At(0, 0, 0.01f), aside, down);
}
