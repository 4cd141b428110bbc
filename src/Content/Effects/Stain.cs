namespace Content.Effects;

/// <summary>Soot or mist over a round place: what lies below shows through it, and it follows uneven ground.</summary>
/// <param name="reach">From its middle to its rim, along X and Z.</param>
internal sealed class Stain(Landscape land, Vector2 reach, Color color) : Visual
{
    /// <summary>Along each side.</summary>
    private const int Pieces = 6;

    /// <summary>How far its rim runs in and out.</summary>
    private const float Unrest = 0.2f;

    private static readonly SoftRim Rim = new(0.9f, 0, 0);

    private SoftVertex[]? _corners;

    /// <summary>Over the ground: high enough for paving.</summary>
    public float Lift { get; init; } = 0.13f;

    public override void Draw(FrameContent frame)
    {
        _corners ??= Lay(Transform.Position);
        const int row = Pieces + 1;
        for (var at = 0; at < row * Pieces; at++)
        {
            if (at % row == Pieces)
                continue;
            if (frame.Soft.AddQuad() is not { IsEmpty: false } quad)
                return;
            (quad[0], quad[1], quad[2], quad[3]) =
                (_corners[at], _corners[at + 1], _corners[at + row + 1], _corners[at + row]);
        }
    }

    private SoftVertex[] Lay(Vector3 middle)
    {
        var rgba = color.ToRgba8();
        var corners = new List<SoftVertex>();
        for (var z = 0; z <= Pieces; z++)
        {
            for (var x = 0; x <= Pieces; x++)
            {
                var across = new Vector2(x, z) * 2 / Pieces - Vector2.One;
                var place = land.OnGround(new Vector2(middle.X, middle.Z) + across * reach);
                var shift = Unrest * Chance.Offset(place, 3) * (1 - across.Length() / 2);
                corners.Add(new SoftVertex(place + new Vector3(0, Lift, 0), across + new Vector2(shift.X, shift.Z), Rim,
                    rgba));
            }
        }

        return [.. corners];
    }
}
