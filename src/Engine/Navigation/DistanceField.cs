namespace Engine.Navigation;

/// <summary>The walking distance from every block to a single point.</summary>
internal sealed class DistanceField(WalkGraph graph)
{
    /// <summary>The point as it was requested; it may lie inside a building.</summary>
    public Vector2 Goal { get; set; }

    public float[] Lengths { get; set; } = new float[graph.Count];

    /// <summary>Whether the distances have been measured at least once.</summary>
    public bool IsReady { get; set; }

    /// <summary>
    /// Whether the ground has changed since the last measurement. The old distances are used until the next one.
    /// </summary>
    public bool IsStale { get; set; }

    /// <summary>Number of the last request that needed these distances.</summary>
    public long LastRequest { get; set; }

    /// <summary>
    /// Walking distance to the goal, interpolated between the centres of blocks. Otherwise it would change in jumps while a
    /// unit walks.
    /// </summary>
    public float At(in PathEnd end)
    {
        if (end.Sides is { Length: > 0 } sides)
        {
            var nearest = float.MaxValue;
            foreach (var side in sides)
                nearest = MathF.Min(nearest, Lengths[side.Block] + side.Extra);
            return nearest;
        }

        var block = end.Block;
        var ownLength = Lengths[block];
        if (ownLength >= float.MaxValue)
            return ownLength;

        var offset = (end.Point - graph.CenterOf(block)) / WalkGraph.BlockSize;
        var lengthBesideX = Lengths[block + Math.Sign(offset.X)];
        var lengthBesideZ = Lengths[block + graph.Width * Math.Sign(offset.Y)];

        var length = ownLength;
        if (lengthBesideX < float.MaxValue)
            length += (lengthBesideX - ownLength) * MathF.Min(1, MathF.Abs(offset.X));
        if (lengthBesideZ < float.MaxValue)
            length += (lengthBesideZ - ownLength) * MathF.Min(1, MathF.Abs(offset.Y));
        return MathF.Max(0, length);
    }
}
