namespace Engine.Landscapes;

/// <summary>
/// The borders between different kinds of ground. Each field contains the distances from one
/// border, positive on the side that it is named after.
/// </summary>
internal sealed class GroundLines
{
    /// <summary>
    /// Width of the sea around the map, in world units. The ground must be out of sight where the meshes end.
    /// </summary>
    private const float SeaWidth = 6;

    /// <summary>Distance from a hard edge, in world units, up to which a point counts as near it.</summary>
    private const float MaxDistanceNearEdge = 0.7f;

    private readonly TextMap _map;
    private readonly LandscapeStyle _style;

    public GroundLines(TextMap map, LandscapeStyle style)
    {
        _map = map;
        _style = style;

        Shore = NewField().Fill(ShoreValueAt).Distances().Soften(3);
        Cliffs = NewField().Fill(point => map.GetFraction(point, ground => ground == Ground.Cliff) - 0.5f).Distances();
        Paths = NewField().Fill(PathValueAt).Distances().Soften(4);
        if (style.PathNarrowing > 0)
            Paths = Narrow(Paths, style.PathNarrowing);
        Grass = NewField().Fill(GrassValueAt).Distances().Soften(2);
        DarkGrass = NewField().Fill(DarkGrassValueAt).Distances().Soften(2);
    }

    public GridField Shore { get; }

    public GridField Cliffs { get; }

    public GridField Paths { get; }

    /// <summary>Ends at the beach and wherever the map has sand.</summary>
    public GridField Grass { get; }

    public GridField DarkGrass { get; }

    /// <summary>An empty field that covers the map and the sea around it.</summary>
    public GridField NewField()
    {
        var size = _map.Size + new Vector2(2 * SeaWidth);

        // Rounded up to whole pieces, so that no mesh ends in the middle of the grid.
        var width = (int)MathF.Ceiling(size.X / Landscape.Step / GroundMesher.PieceNodes) * GroundMesher.PieceNodes;
        var depth = (int)MathF.Ceiling(size.Y / Landscape.Step / GroundMesher.PieceNodes) * GroundMesher.PieceNodes;
        return new GridField(-new Vector2(width, depth) * Landscape.Step / 2, Landscape.Step, width + 1, depth + 1);
    }

    /// <summary>Whether a hard edge is so close that a triangle needs separate colours on each side.</summary>
    public bool IsNearEdge(Vector2 point) => DistanceToEdge(point) < MaxDistanceNearEdge;

    /// <summary>Distance to the nearest hard edge, in world units.</summary>
    public float DistanceToEdge(Vector2 point) =>
        MathF.Min(MathF.Abs(Paths.At(point.X, point.Y)), MathF.Abs(Grass.At(point.X, point.Y)));

    /// <summary>
    /// Moves a node of the ground onto the border between two colours if one is close. Otherwise,
    /// borders would follow the squares of the grid and look jagged.
    /// </summary>
    public Vector2 SnapToLine(Vector2 point)
    {
        const float range = 0.45f * Landscape.Step;
        foreach (var field in (ReadOnlySpan<GridField>)[Shore, Paths, Grass, DarkGrass])
        {
            var distance = field.At(point.X, point.Y);
            if (MathF.Abs(distance) > Landscape.Step)
                continue;

            var slope = field.SlopeAt(point, Landscape.Step);
            if (slope.LengthSquared() < 1e-4f)
                continue;

            // Repeated, since distances aren't exact in tight bends.
            var direction = Vector2.Normalize(slope);
            var shift = 0f;
            for (var i = 0; i < 3; i++)
            {
                var shifted = point - direction * shift;
                shift = Math.Clamp(shift + field.At(shifted.X, shifted.Y), -range, range);
            }

            return point - direction * shift;
        }

        return point;
    }

    // The signs of the following values tell on which side of a border a point lies. GridField turns them into distances.
    private float ShoreValueAt(Vector2 point) => _map.GetFraction(point, ground => ground != Ground.Sea) - 0.5f
        + 0.05f * Noise.At(point, 3.1f, _style.Seed);

    private float PathValueAt(Vector2 point)
    {
        var value = _map.GetFraction(point, ground => ground == Ground.Path) - 0.45f;

        // Roughly converted from world units to a fraction, so that both can be compared.
        foreach (var path in _style.CurvedPaths)
            value = MathF.Max(value, path.DistanceInside(point) * 0.3f);
        return value + 0.05f * Noise.At(point, 1.9f, _style.Seed + 3)
            + _style.PathWobble * Noise.At(point, 4.6f, _style.Seed + 4);
    }

    private float GrassValueAt(Vector2 point)
    {
        var wave = Noise.At(point, 4.3f, _style.Seed + 4);
        var inland = Shore.At(point.X, point.Y) - _style.SandWidth + 0.6f * wave;

        // The fraction of a path counts as neither grass nor sand, or a path through sand would have a green border.
        var pathless = MathF.Max(1 - _map.GetFraction(point, ground => ground == Ground.Path), 0.08f);
        var sand = _map.GetFraction(point, ground => ground == Ground.Sand) / pathless;

        // Converted from a fraction to world units, roughly, so that both distances can be compared.
        var besideSand = 2 * (0.5f + 0.08f * wave - sand);
        return MathF.Min(inland, besideSand * TextMap.CellSize);
    }

    /// <summary>Long, soft patches on plain grass, and the places that are dark on the map.</summary>
    private float DarkGrassValueAt(Vector2 point) => _map.GetFraction(point, ground => ground == Ground.DarkGrass) - 0.3f
        + 0.75f * Noise.At(point, 7.5f, _style.Seed + 1) + 0.15f * Noise.At(point, 2.3f, _style.Seed + 2);

    /// <summary>
    /// Replaces the edges of wide paths by grass. Narrow paths stay as they are, or they would be interrupted.
    /// </summary>
    private static GridField Narrow(GridField paths, float loss)
    {
        const int range = 4;

        // Half the width of the path at each node: the greatest distance from its edge that is found nearby.
        var halfWidths = new float[paths.Values.Length];
        for (var node = 0; node < halfWidths.Length; node++)
        {
            var x = node % paths.Width;
            var z = node / paths.Width;

            // Nodes so far from the edge stay on their side of it.
            if (MathF.Abs(paths[x, z]) > 3)
                continue;

            for (var i = -range; i <= range; i++)
            {
                for (var j = -range; j <= range; j++)
                    halfWidths[node] = MathF.Max(halfWidths[node], paths[x + i, z + j]);
            }
        }

        for (var node = 0; node < halfWidths.Length; node++)
            paths.Values[node] -= loss * Blend.Smooth(1.35f, 2.2f, halfWidths[node]);
        return paths.Distances().Soften(3);
    }
}
