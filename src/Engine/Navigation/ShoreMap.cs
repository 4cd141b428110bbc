namespace Engine.Navigation;

/// <summary>
/// Distance of each node from the edge of the ground, whatever stands on it: positive on the ground,
/// negative outside, and never more than <see cref="Band"/>.
/// </summary>
internal sealed class ShoreMap(GroundGrid grid)
{
    /// <summary>
    /// Largest distance that is measured, in world units. It must exceed the widest clearance by several grid steps.
    /// </summary>
    public const float Band = 2.5f;

    public const int BandNodes = (int)(Band / GroundGrid.Step) + 1;

    public float[] Distances { get; } = new float[grid.Count];

    public void Bake(List<NavigationSurface> surfaces, GridRect rect)
    {
        var rectWithBand = rect.Grown(BandNodes).Within(grid.All);

        // Not worth keeping, as shores hardly ever change.
        var footings = new float[grid.Count];
        Array.Fill(footings, -1);
        foreach (var surface in surfaces)
            Sample(surface.Ground, rectWithBand, footings);

        for (var z = rect.Z0; z < rect.Z1; z++)
        {
            var end = z * grid.Width + rect.X1;
            for (var node = z * grid.Width + rect.X0; node < end; node++)
                Distances[node] = footings[node] >= 0 ? Band : -Band;
        }

        for (var z = rectWithBand.Z0; z < rectWithBand.Z1 - 1; z++)
        {
            for (var x = rectWithBand.X0; x < rectWithBand.X1 - 1; x++)
                MeasureCell(x, z, rect, footings);
        }
    }

    private void Sample(IGround ground, GridRect within, float[] footings)
    {
        var (min, max) = ground.Extent;

        // Sampled slightly beyond its extent, to find out where between two nodes the ground ends.
        var rect = grid.Cover(min, max).Grown(1).Within(within);
        for (var z = rect.Z0; z < rect.Z1; z++)
        {
            for (var x = rect.X0; x < rect.X1; x++)
            {
                var point = grid.PointAt(x, z);
                ref var footing = ref footings[z * grid.Width + x];
                footing = MathF.Max(footing, ground.FootingAt(point.X, point.Y));
            }
        }
    }

    private void MeasureCell(int x, int z, GridRect rect, float[] footings)
    {
        var node = z * grid.Width + x;
        var v00 = footings[node];
        var v10 = footings[node + 1];
        var v01 = footings[node + grid.Width];
        var v11 = footings[node + grid.Width + 1];
        var isInside = v00 >= 0;
        if (isInside == (v10 >= 0) && isInside == (v01 >= 0) && isInside == (v11 >= 0))
            return;

        Span<Vector2> ends = stackalloc Vector2[4];
        var count = Contour.Cut(v00, v10, v01, v11, ends);
        var corner = new Vector2(x, z);
        var nearbyNodes = new GridRect(x - BandNodes, z - BandNodes, x + BandNodes + 2, z + BandNodes + 2).Within(rect);
        for (var i = 0; i < count; i++)
            MeasureSegment(corner + ends[2 * i], corner + ends[2 * i + 1], nearbyNodes);
    }

    // PERF: measures millions of distances for a whole island, so square roots are
    // only taken of those that are smaller than before.
    private void MeasureSegment(Vector2 from, Vector2 to, GridRect nodes)
    {
        var segment = to - from;
        var inverseSquaredLength = 1 / MathF.Max(segment.LengthSquared(), 1e-12f);
        for (var z = nodes.Z0; z < nodes.Z1; z++)
        {
            var offsetZ = z - from.Y;
            var row = Distances.AsSpan(z * grid.Width + nodes.X0, nodes.X1 - nodes.X0);
            for (var i = 0; i < row.Length; i++)
            {
                var offsetX = nodes.X0 + i - from.X;
                var fraction = Math.Clamp((offsetX * segment.X + offsetZ * segment.Y) * inverseSquaredLength, 0, 1);
                var distanceX = offsetX - fraction * segment.X;
                var distanceZ = offsetZ - fraction * segment.Y;
                var squared = (distanceX * distanceX + distanceZ * distanceZ) * (GroundGrid.Step * GroundGrid.Step);
                if (squared < row[i] * row[i])
                    row[i] = MathF.CopySign(MathF.Sqrt(squared), row[i]);
            }
        }
    }
}
