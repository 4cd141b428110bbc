namespace Engine.Navigation;

/// <summary>The walking distance from every block to a single point.</summary>
internal sealed class WalkingDistances(WalkGraph graph)
{
    /// <summary>The point as it was requested; it may lie inside a building.</summary>
    public Vector2 Goal { get; set; }

    public float[] Lengths { get; set; } = new float[graph.Count];

    /// <summary>False until it was measured for the first time.</summary>
    public bool IsReady { get; set; }

    /// <summary>
    /// The ground has changed since the last measurement. The old distances are used until it is measured again.
    /// </summary>
    public bool IsStale { get; set; }

    public long LastAsked { get; set; }

    /// <summary>
    /// Interpolates between the centres of blocks. Otherwise the distance would change in jumps while a unit walks.
    /// </summary>
    public float At(in WalkEnd end)
    {
        if (end.Sides is { Length: > 0 } sides)
        {
            var nearest = float.MaxValue;
            foreach (var side in sides)
                nearest = MathF.Min(nearest, Lengths[side.Block] + side.Extra);
            return nearest;
        }

        var block = end.Block;
        var own = Lengths[block];
        if (own >= float.MaxValue)
            return own;

        var away = (end.Point - graph.CenterOf(block)) / WalkGraph.BlockSize;
        var besideX = Lengths[block + Math.Sign(away.X)];
        var besideZ = Lengths[block + graph.Width * Math.Sign(away.Y)];
        var length = own;
        if (besideX < float.MaxValue)
            length += (besideX - own) * MathF.Min(1, MathF.Abs(away.X));
        if (besideZ < float.MaxValue)
            length += (besideZ - own) * MathF.Min(1, MathF.Abs(away.Y));
        return MathF.Max(0, length);
    }
}
