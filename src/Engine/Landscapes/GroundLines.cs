namespace Engine.Landscapes;

/// <summary>
/// Where one kind of ground ends and the next begins: for each line the distances from it, positive on the side that it
/// is named for.
/// </summary>
internal sealed class GroundLines
{
    // Sea around the map, so that the ground has sunk out of sight where the meshes end.
    private const float Rim = 6;

    private const float NearLine = 0.7f;

    private readonly TextMap _map;
    private readonly LandscapeStyle _style;

    public GroundLines(TextMap map, LandscapeStyle style)
    {
        (_map, _style) = (map, style);
        Shore = NewField().Fill(point => map.Share(point, ground => ground != Ground.Sea) - 0.5f
            + 0.05f * Noise.At(point, 3.1f, style.Seed)).Distances().Soften(3);
        Cliffs = NewField().Fill(point => map.Share(point, ground => ground == Ground.Cliff) - 0.5f).Distances();
        Paths = NewField().Fill(InPath).Distances().Soften(4);
        if (style.PathLoss > 0)
            Paths = Narrow(Paths, style.PathLoss);
        Grass = NewField().Fill(InGrass).Distances().Soften(2);
        DarkGrass = NewField().Fill(InDarkGrass).Distances().Soften(2);
    }

    public GridField Shore { get; }

    public GridField Cliffs { get; }

    public GridField Paths { get; }

    /// <summary>Ends at the sand along the shore and wherever the map has sand.</summary>
    public GridField Grass { get; }

    public GridField DarkGrass { get; }

    /// <summary>An empty field as large as the map and the sea around it.</summary>
    public GridField NewField()
    {
        var size = _map.Size + new Vector2(2 * Rim);
        // Whole pieces, so that no mesh ends in the middle of the grid.
        var width = (int)MathF.Ceiling(size.X / Landscape.Step / GroundMesher.PieceNodes) * GroundMesher.PieceNodes;
        var depth = (int)MathF.Ceiling(size.Y / Landscape.Step / GroundMesher.PieceNodes) * GroundMesher.PieceNodes;
        return new GridField(-new Vector2(width, depth) * Landscape.Step / 2, Landscape.Step, width + 1, depth + 1);
    }

    /// <summary>Whether a hard edge runs so near that a triangle needs colours of its own.</summary>
    public bool IsNearEdge(Vector2 point) => ToEdge(point) < NearLine;

    /// <summary>Units to the nearest hard edge.</summary>
    public float ToEdge(Vector2 point) =>
        MathF.Min(MathF.Abs(Paths.At(point.X, point.Y)), MathF.Abs(Grass.At(point.X, point.Y)));

    /// <summary>
    /// Moves a node of the ground onto the line between two colours if one passes close by. Lines then run smoothly,
    /// where the squares of the grid would give them teeth.
    /// </summary>
    public Vector2 SnapToLine(Vector2 point)
    {
        const float reach = 0.45f * Landscape.Step;
        foreach (var field in (ReadOnlySpan<GridField>)[Shore, Paths, Grass, DarkGrass])
        {
            var distance = field.At(point.X, point.Y);
            if (MathF.Abs(distance) > Landscape.Step)
                continue;
            var slope = field.SlopeAt(point, Landscape.Step);
            if (slope.LengthSquared() < 1e-4f)
                continue;
            // In narrow bends the distances are flatter than they should be.
            var way = Vector2.Normalize(slope);
            var moved = 0f;
            for (var i = 0; i < 3; i++)
            {
                var there = point - way * moved;
                moved = Math.Clamp(moved + field.At(there.X, there.Y), -reach, reach);
            }

            return point - way * moved;
        }

        return point;
    }

    private float InPath(Vector2 point)
    {
        var path = _map.Share(point, ground => ground == Ground.Path) - 0.45f;
        foreach (var way in _style.Ways)
            path = MathF.Max(path, way.Inside(point) * 0.3f);
        return path + 0.05f * Noise.At(point, 1.9f, _style.Seed + 3)
            + _style.PathSway * Noise.At(point, 4.6f, _style.Seed + 4);
    }

    private float InGrass(Vector2 point)
    {
        var wave = Noise.At(point, 4.3f, _style.Seed + 4);
        var inland = Shore.At(point.X, point.Y) - _style.SandWidth + 0.6f * wave;
        // A path through sand has no green hem: what it covers counts as neither.
        var open = MathF.Max(1 - _map.Share(point, ground => ground == Ground.Path), 0.08f);
        var sand = _map.Share(point, ground => ground == Ground.Sand) / open;
        // From shares to units, roughly, so that both lines can be compared.
        var beside = 2 * (0.5f + 0.08f * wave - sand);
        return MathF.Min(inland, beside * TextMap.CellSize);
    }

    /// <summary>Long, soft blots on plain grass, and the places where the map asks for it.</summary>
    private float InDarkGrass(Vector2 point) => _map.Share(point, ground => ground == Ground.DarkGrass) - 0.3f
        + 0.75f * Noise.At(point, 7.5f, _style.Seed + 1) + 0.15f * Noise.At(point, 2.3f, _style.Seed + 2);

    /// <summary>Gives grass a share of wide paths. Narrow ones would fall to pieces.</summary>
    private static GridField Narrow(GridField paths, float loss)
    {
        const int reach = 4;
        var wide = new float[paths.Values.Length];
        for (var at = 0; at < wide.Length; at++)
        {
            var (x, z) = (at % paths.Width, at / paths.Width);
            if (MathF.Abs(paths[x, z]) > 3)
                continue;
            for (var i = -reach; i <= reach; i++)
            {
                for (var j = -reach; j <= reach; j++)
                    wide[at] = MathF.Max(wide[at], paths[x + i, z + j]);
            }
        }

        for (var at = 0; at < wide.Length; at++)
            paths.Values[at] -= loss * Blend.Smooth(1.35f, 2.2f, wide[at]);
        return paths.Distances().Soften(3);
    }
}
