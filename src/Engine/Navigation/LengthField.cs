namespace Engine.Navigation;

/// <summary>The walking distance from every block to one point.</summary>
internal sealed class LengthField(WalkGraph graph)
{
    /// <summary>The point as it was asked for; it may lie inside a building.</summary>
    public Vector2 Goal { get; set; }

    public float[] Lengths { get; set; } = new float[graph.Count];

    /// <summary>False until it was measured once: it can't answer yet.</summary>
    public bool IsReady { get; set; }

    /// <summary>The ground has changed since it was measured; it answers as before until its turn comes.</summary>
    public bool IsStale { get; set; }

    public long LastAsked { get; set; }

    /// <summary>Lengths are blended between the middles of blocks, or walkers would seem to advance in jerks.</summary>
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
