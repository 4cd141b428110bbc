namespace Content.Effects;

/// <summary>A round, transparent layer of soot or mist that follows uneven ground.</summary>
/// <param name="radii">Radius along X and Z.</param>
internal sealed class Stain(Landscape land, Vector2 radii, Color color) : Visual
{
    private const int QuadsPerSide = 6;

    /// <summary>How irregular the edge is, as a fraction of the radius.</summary>
    private const float EdgeNoise = 0.2f;

    private static readonly SoftRim Rim = new(0.9f, 0, 0);

    private SoftVertex[]? _vertices;

    /// <summary>Height above the ground, in world units. The default is above paving.</summary>
    public float Lift { get; init; } = 0.13f;

    public override void Draw(FrameContent frame)
    {
        _vertices ??= CreateVertices(Transform.Position);
        const int pointsPerRow = QuadsPerSide + 1;
        for (var index = 0; index < pointsPerRow * QuadsPerSide; index++)
        {
            // No quad starts at the last point of a row.
            if (index % pointsPerRow == QuadsPerSide)
                continue;
            if (frame.Soft.AddQuad() is not { IsEmpty: false } quad)
                return;

            quad[0] = _vertices[index];
            quad[1] = _vertices[index + 1];
            quad[2] = _vertices[index + pointsPerRow + 1];
            quad[3] = _vertices[index + pointsPerRow];
        }
    }

    private SoftVertex[] CreateVertices(Vector3 middle)
    {
        var rgba = color.ToRgba8();
        var vertices = new List<SoftVertex>();
        for (var z = 0; z <= QuadsPerSide; z++)
        {
            for (var x = 0; x <= QuadsPerSide; x++)
            {
                var fraction = new Vector2(x, z) * 2 / QuadsPerSide - Vector2.One;
                var position = land.OnGround(new Vector2(middle.X, middle.Z) + fraction * radii);
                var shift = EdgeNoise * SeededRandom.Offset(position, 3) * (1 - fraction.Length() / 2);
                vertices.Add(new SoftVertex(position + new Vector3(0, Lift, 0), fraction + new Vector2(shift.X, shift.Z), Rim,
                    rgba));
            }
        }

        return [.. vertices];
    }
}
