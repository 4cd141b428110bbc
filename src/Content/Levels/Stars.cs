namespace Content.Levels;

/// <summary>Stars above the horizon. They are visible while lamps are lit.</summary>
internal sealed class Stars : Visual
{
    private const int Count = 220;
    private const float Distance = 175;

    /// <summary>Height of the lowest star, as a fraction of its distance.</summary>
    private const float MinHeight = 0.045f;

    /// <summary>Height of the highest star, as a fraction of its distance.</summary>
    private const float MaxHeight = 0.42f;

    private static readonly Color Shine = Color.Hex("#FFF6E0");

    private static readonly Vector3[] Positions = [.. Enumerable.Range(0, Count).Select(static i =>
    {
        var (sin, cos) = MathF.SinCos(SeededRandom.At(i, 1, 1, 3) * MathF.Tau);
        return new Vector3(sin, float.Lerp(MinHeight, MaxHeight, SeededRandom.At(i, 2, 1, 3)), cos) * Distance;
    })];

    public static void AddTo(Scene scene) => scene.Add(new SceneObject("Stars") { Components = { new Stars() } });

    public override void Draw(FrameContent frame)
    {
        var strength = Loop.Module<Daylight>().Lamps.R;
        if (strength == 0)
            return;

        for (var i = 0; i < Positions.Length; i++)
        {
            var twinkle = 0.75f + 0.25f * MathF.Sin((float)Clock.Time * 1.3f + i);
            var size = 0.22f + 0.3f * SeededRandom.At(i, 3, 1, 3);
            frame.AddDisc(Positions[i], frame.Right * size, frame.Up * size,
                Shine.WithAlpha(strength * twinkle), new SoftRim(Softness: 0.8f, Shine: 1, Star: 0));
        }
    }
}
