using Engine.Drawing;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// Signs that fly out of a rectangle whenever it is switched on, fall and fade, for gains and upgrades. It also runs while
/// time is held.
/// </summary>
public sealed class Burst : Graphic
{
    private const float Gravity = 1500;
    private const float Drag = 2.2f;

    /// <summary>Turns over that the fastest makes in a second.</summary>
    private const float Tumbling = 1.7f;

    private Piece[] _pieces = [];
    private double _start = double.NegativeInfinity;

    public required IReadOnlyList<Sign> Signs { get; init; }

    public required IReadOnlyList<Color> Colors { get; init; }

    public int Count { get; init; } = 36;

    /// <summary>Units a second at the start.</summary>
    public float Speed { get; init; } = 1500;

    public float Size { get; init; } = 40;

    public float Seconds { get; init; } = 1.6f;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _start = Clock.UnscaledTime;
        // Two that begin together don't fly alike.
        var chance = new Random((int)Clock.Frame + 97 * Object.SiblingIndex);
        _pieces = new Piece[Count];
        for (var i = 0; i < Count; i++)
        {
            var angle = (i + chance.NextSingle()) / Count * MathF.Tau;
            // More of them go up than down, so that there is something to fall.
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle) + 0.45f);
            _pieces[i] = new Piece(way * Speed * (0.35f + chance.NextSingle() * 0.65f),
                (chance.NextSingle() - 0.5f) * 900,
                Size * (0.6f + chance.NextSingle() * 0.8f), Signs[i % Signs.Count], Colors[chance.Next(Colors.Count)]);
        }
    }

    internal override void Paint(Brush brush)
    {
        var time = (float)(Clock.UnscaledTime - _start);
        if (time >= Seconds)
            return;
        // Air slows the pieces down until they merely fall.
        var flown = (1 - MathF.Exp(-Drag * time)) / Drag;
        var fallen = Gravity / Drag * (time - flown);
        var fade = MathF.Min(1, (Seconds - time) / Seconds * 2.5f);
        foreach (ref readonly var piece in _pieces.AsSpan())
        {
            // Its back lies in the shade.
            var side = MathF.Cos((piece.Spin / 450 * Tumbling * time + piece.Size) * MathF.Tau);
            brush.MoveTo(piece.Speed * flown - new Vector2(0, fallen), piece.Spin * time, MathF.Max(0.12f, MathF.Abs(side)));
            var color = (piece.Color * Color).Shade(0.92f + 0.12f * side).WithAlpha(fade * Color.A);
            brush.Glyph(brush.Glyphs.GetSign(piece.Sign), Vector2.Zero, piece.Size / 2, color, color);
        }
    }

    private readonly record struct Piece(Vector2 Speed, float Spin, float Size, Sign Sign, Color Color);
}
