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

    /// <summary>In degrees per second.</summary>
    private const float MaxSpin = 450;

    private const float MaxFlipsPerSecond = 1.7f;

    private Piece[] _pieces = [];
    private double _startTime = double.NegativeInfinity;

    public required IReadOnlyList<VectorIcon> Icons { get; init; }

    public required IReadOnlyList<Color> Colors { get; init; }

    public int Count { get; init; } = 36;

    /// <summary>Initial speed, in UI units per second.</summary>
    public float Speed { get; init; } = 1500;

    public float Size { get; init; } = 40;

    public float Seconds { get; init; } = 1.6f;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _startTime = Clock.UnscaledTime;

        // The seed includes the sibling index, so that bursts that start in the same frame look different.
        var random = new Random((int)Clock.Frame + 97 * Object.SiblingIndex);
        _pieces = new Piece[Count];
        for (var i = 0; i < Count; i++)
        {
            var angle = (i + random.NextSingle()) / Count * MathF.Tau;

            // Biased upwards, so that most pieces rise before they fall.
            var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle) + 0.45f);
            var velocity = direction * Speed * (0.35f + random.NextSingle() * 0.65f);
            var spin = (random.NextSingle() - 0.5f) * (2 * MaxSpin);
            var size = Size * (0.6f + random.NextSingle() * 0.8f);
            _pieces[i] = new Piece(velocity, spin, size, Icons[i % Icons.Count], Colors[random.Next(Colors.Count)]);
        }
    }

    internal override void Paint(Brush brush)
    {
        var time = (float)(Clock.UnscaledTime - _startTime);
        if (time >= Seconds)
            return;

        // Air drag: the initial speed dies away until the pieces fall at a constant speed. The glide time is how long a
        // piece would take to fly as far without drag.
        var glideTime = (1 - MathF.Exp(-Drag * time)) / Drag;
        var fallDistance = Gravity / Drag * (time - glideTime);
        var opacity = MathF.Min(1, (Seconds - time) / Seconds * 2.5f);

        foreach (ref readonly var piece in _pieces.AsSpan())
        {
            // The pieces flip over: the cosine gives their visible height, and is negative while the darker back is
            // shown. They begin at a random angle, for which their size is used.
            var flips = piece.Spin / MaxSpin * MaxFlipsPerSecond * time + piece.Size;
            var facing = MathF.Cos(flips * MathF.Tau);
            var position = piece.Velocity * glideTime - new Vector2(0, fallDistance);
            brush.MoveTo(position, piece.Spin * time, MathF.Max(0.12f, MathF.Abs(facing)));

            var color = (piece.Color * Color).Shade(0.92f + 0.12f * facing).WithAlpha(opacity * Color.A);
            brush.PaintGlyph(brush.Glyphs.GetIcon(piece.Icon), Vector2.Zero, piece.Size / 2, color, color);
        }
    }

    private readonly record struct Piece(Vector2 Velocity, float Spin, float Size, VectorIcon Icon, Color Color);
}
