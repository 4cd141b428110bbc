using Engine.Drawing;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// A burst of flying icons for rewards and upgrades, played whenever its object is enabled. Uses unscaled time, so it
/// also runs while the game is paused.
/// </summary>
public sealed class Burst : Graphic
{
    private const float Gravity = 1500;
    private const float Drag = 2.2f;

    private const float MaxFlipsPerSecond = 1.7f;

    private Piece[] _pieces = [];
    private double _start = double.NegativeInfinity;

    public required IReadOnlyList<VectorIcon> Signs { get; init; }

    public required IReadOnlyList<Color> Colors { get; init; }

    public int Count { get; init; } = 36;

    /// <summary>Initial speed, in UI units per second.</summary>
    public float Speed { get; init; } = 1500;

    public float Size { get; init; } = 40;

    public float Seconds { get; init; } = 1.6f;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _start = Clock.UnscaledTime;

        // The seed includes the sibling index, so that bursts that start in the same frame look different.
        var random = new Random((int)Clock.Frame + 97 * Object.SiblingIndex);
        _pieces = new Piece[Count];
        for (var i = 0; i < Count; i++)
        {
            var angle = (i + random.NextSingle()) / Count * MathF.Tau;

            // Biased upwards, so that most pieces rise before they fall.
            var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle) + 0.45f);
            _pieces[i] = new Piece(direction * Speed * (0.35f + random.NextSingle() * 0.65f),
                (random.NextSingle() - 0.5f) * 900,
                Size * (0.6f + random.NextSingle() * 0.8f), Signs[i % Signs.Count], Colors[random.Next(Colors.Count)]);
        }
    }

    internal override void Paint(Brush brush)
    {
        var time = (float)(Clock.UnscaledTime - _start);
        if (time >= Seconds)
            return;

        // Air drag: the initial speed dies away until the pieces fall at a constant speed.
        var flown = (1 - MathF.Exp(-Drag * time)) / Drag;
        var fallen = Gravity / Drag * (time - flown);
        var fade = MathF.Min(1, (Seconds - time) / Seconds * 2.5f);
        foreach (ref readonly var piece in _pieces.AsSpan())
        {
            // The pieces flip over: the cosine gives their visible height, and is negative while the darker back is
            // shown.
            var side = MathF.Cos((piece.Spin / 450 * MaxFlipsPerSecond * time + piece.Size) * MathF.Tau);
            brush.MoveTo(piece.Speed * flown - new Vector2(0, fallen), piece.Spin * time, MathF.Max(0.12f, MathF.Abs(side)));
            var color = (piece.Color * Color).Shade(0.92f + 0.12f * side).WithAlpha(fade * Color.A);
            brush.Glyph(brush.Glyphs.GetSign(piece.Sign), Vector2.Zero, piece.Size / 2, color, color);
        }
    }

    private readonly record struct Piece(Vector2 Speed, float Spin, float Size, VectorIcon Sign, Color Color);
}
