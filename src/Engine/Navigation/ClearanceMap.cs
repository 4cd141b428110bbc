namespace Engine.Navigation;

/// <summary>
/// How much farther each node is from the nearest obstacle than a unit needs: zero on the border of the walkable ground,
/// negative outside.
/// </summary>
/// <param name="requiredClearance">Distance from obstacles that the units need, in world units.</param>
internal sealed class ClearanceMap(GroundGrid grid, float requiredClearance)
{
    /// <summary>Points that were put on the border must count as inside, or units would creep along it.</summary>
    private const float Tolerance = 1e-3f;

    public GroundGrid Grid => grid;

    public float[] Clearance { get; } = new float[grid.Count];

    public void Bake(ShoreMap shore, GridRect rect)
    {
        for (var z = rect.Z0; z < rect.Z1; z++)
        {
            var from = shore.Distances.AsSpan(z * grid.Width + rect.X0, rect.X1 - rect.X0);
            var to = Clearance.AsSpan(z * grid.Width + rect.X0, rect.X1 - rect.X0);
            for (var i = 0; i < to.Length; i++)
                to[i] = from[i] - requiredClearance;
        }
    }

    public void Close(Footprint shape, GridRect within)
    {
        var rect = grid.Cover(shape.Min - new Vector2(ShoreMap.Band), shape.Max + new Vector2(ShoreMap.Band))
            .Within(within);
        for (var z = rect.Z0; z < rect.Z1; z++)
        {
            for (var x = rect.X0; x < rect.X1; x++)
            {
                ref var distance = ref Clearance[z * grid.Width + x];
                distance = MathF.Min(distance, shape.DistanceTo(grid.PointAt(x, z)) - requiredClearance);
            }
        }
    }

    /// <summary>
    /// The clearance at a point, in world units. The border is at least this far away, since distances beyond <see
    /// cref="ShoreMap.Band"/> aren't measured.
    /// </summary>
    public float ClearanceAt(Vector2 point)
    {
        var cell = (point - grid.Origin) / GroundGrid.Step;

        // Negated, so that NaN counts as outside, too.
        if (!(cell.X >= 0 && cell.Y >= 0 && cell.X < grid.Width - 1 && cell.Y < grid.Depth - 1))
            return -ShoreMap.Band - requiredClearance;

        var x = (int)cell.X;
        var z = (int)cell.Y;
        var node = z * grid.Width + x;
        return Contour.Interpolate(
            Clearance[node], Clearance[node + 1], Clearance[node + grid.Width], Clearance[node + grid.Width + 1],
            cell.X - x, cell.Y - z);
    }

    public bool IsOpen(Vector2 point) => ClearanceAt(point) >= -Tolerance;

    /// <summary>The nearest walkable point: the point itself, or one anywhere on the border.</summary>
    public bool TryFindNearest(Vector2 point, float radius, out Vector2 nearest)
    {
        nearest = point;
        var clearance = ClearanceAt(point);
        if (clearance >= -Tolerance)
            return true;

        var cell = (point - grid.Origin) / GroundGrid.Step;
        if (!(MathF.Abs(cell.X) < 1e6f && MathF.Abs(cell.Y) < 1e6f))
            return false;

        var x = (int)MathF.Floor(cell.X);
        var z = (int)MathF.Floor(cell.Y);
        var maxDistance = radius / GroundGrid.Step;
        var isFound = false;

        // Rings of cells around the point. The border can't be nearer than the missing clearance, and all cells
        // of a ring are at least one less than its number away.
        for (var ring = Math.Max(0, (int)(-clearance / GroundGrid.Step) - 2); ring - 1 <= maxDistance; ring++)
        {
            for (var i = -ring; i <= ring; i++)
            {
                isFound |= TryFindInCell(x + i, z - ring, cell, ref maxDistance, ref nearest);
                isFound |= TryFindInCell(x + i, z + ring, cell, ref maxDistance, ref nearest);
            }

            for (var i = 1 - ring; i < ring; i++)
            {
                isFound |= TryFindInCell(x - ring, z + i, cell, ref maxDistance, ref nearest);
                isFound |= TryFindInCell(x + ring, z + i, cell, ref maxDistance, ref nearest);
            }
        }

        return isFound;
    }

    /// <summary>Whether a unit can walk in a straight line from one point to the other.</summary>
    public bool IsLineWalkable(Vector2 from, Vector2 to)
    {
        // Corners of paths lie exactly on the border, so lines between them may graze it.
        const float grazing = 0.02f;
        var direction = to - from;
        var length = direction.Length();
        if (length < 1e-5f)
            return true;

        direction /= length;
        for (var distance = 0f; distance < length;)
        {
            var clearance = ClearanceAt(from + direction * distance);
            if (clearance < -grazing)
                return false;

            distance += MathF.Max(clearance, 0.1f);
        }

        return true;
    }

    /// <summary>Whether a point is the first open ground on a straight line out of something closed.</summary>
    public bool IsFirstGround(Vector2 from, Vector2 point)
    {
        var direction = point - from;

        // The last two steps are left out, as they may touch the open ground around the point.
        var steps = (int)(direction.Length() / GroundGrid.Step) - 2;
        for (var i = 0; i < steps; i++)
        {
            if (ClearanceAt(from + direction * (i / (steps + 2f))) > 0)
                return false;
        }

        return true;
    }

    /// <summary>Adds the whole border as line segments, two points each.</summary>
    public void AddBorder(List<Vector2> pieces)
    {
        Span<Vector2> ends = stackalloc Vector2[4];
        for (var z = 0; z < grid.Depth - 1; z++)
        {
            for (var x = 0; x < grid.Width - 1; x++)
            {
                var node = z * grid.Width + x;
                var count = Contour.Cut(Clearance[node], Clearance[node + 1], Clearance[node + grid.Width],
                    Clearance[node + grid.Width + 1], ends);
                for (var i = 0; i < 2 * count; i++)
                    pieces.Add(grid.Origin + (new Vector2(x, z) + ends[i]) * GroundGrid.Step);
            }
        }
    }

    /// <summary>Searches the border in a cell for a point nearer than the maximum, which is then reduced.</summary>
    private bool TryFindInCell(int x, int z, Vector2 target, ref float maxDistance, ref Vector2 nearest)
    {
        if (x < 0 || z < 0 || x >= grid.Width - 1 || z >= grid.Depth - 1)
            return false;

        var node = z * grid.Width + x;
        var v00 = Clearance[node];
        var v10 = Clearance[node + 1];
        var v01 = Clearance[node + grid.Width];
        var v11 = Clearance[node + grid.Width + 1];
        if (v00 < 0 && v10 < 0 && v01 < 0 && v11 < 0)
            return false;

        Span<Vector2> ends = stackalloc Vector2[4];
        var count = Contour.Cut(v00, v10, v01, v11, ends);
        var corner = new Vector2(x, z);
        var isFound = false;
        for (var i = 0; i < count; i++)
        {
            var candidate = Contour.NearestOnLine(target, corner + ends[2 * i], corner + ends[2 * i + 1]);
            var distance = Vector2.Distance(candidate, target);
            if (distance > maxDistance)
                continue;

            maxDistance = distance;
            nearest = grid.Origin + candidate * GroundGrid.Step;
            isFound = true;
        }

        return isFound;
    }
}
