namespace Engine.Landscapes;

/// <summary>Values on the nodes of a square grid, interpolated in between.</summary>
public sealed class GridField(Vector2 origin, float step, int width, int depth)
{
    public Vector2 Origin { get; } = origin;

    public float Step { get; } = step;

    /// <summary>Number of nodes along X; <see cref="Depth"/> is that along Z.</summary>
    public int Width { get; } = width;

    public int Depth { get; } = depth;

    /// <summary>Row by row, from the south.</summary>
    public float[] Values { get; } = new float[width * depth];

    /// <summary>Positions outside the grid have the value of its edge.</summary>
    public float this[int x, int z]
    {
        get => Values[Math.Clamp(z, 0, Depth - 1) * Width + Math.Clamp(x, 0, Width - 1)];
        set => Values[z * Width + x] = value;
    }

    public Vector2 PointAt(int x, int z) => Origin + new Vector2(x, z) * Step;

    /// <summary>Interpolates linearly on each of the two triangles of a cell.</summary>
    public float At(float x, float z)
    {
        var u = (x - Origin.X) / Step;
        var v = (z - Origin.Y) / Step;
        var column = (int)MathF.Floor(u);
        var row = (int)MathF.Floor(v);
        u -= column;
        v -= row;

        var near = this[column, row];
        var far = this[column + 1, row + 1];
        var side = u >= v ? this[column + 1, row] : this[column, row + 1];
        return u >= v ? near + u * (side - near) + v * (far - side) : near + v * (side - near) + u * (far - side);
    }

    /// <summary>How much the values increase along X and along Z, from one side of the point to the other.</summary>
    public Vector2 SlopeAt(Vector2 point, float distance) => new(
        At(point.X + distance, point.Y) - At(point.X - distance, point.Y),
        At(point.X, point.Y + distance) - At(point.X, point.Y - distance));

    public GridField Fill(Func<Vector2, float> value) => Fill((point, _) => value(point));

    /// <param name="value">Also gets the previous value.</param>
    public GridField Fill(Func<Vector2, float, float> value)
    {
        Parallel.For(0, Depth, z =>
        {
            for (var x = 0; x < Width; x++)
                Values[z * Width + x] = value(PointAt(x, z), Values[z * Width + x]);
        });
        return this;
    }

    /// <summary>Finds the nodes that a triangle covers, seen from above.</summary>
    /// <param name="visit">Gets a node, the height of the triangle there, and whether its front faces up.</param>
    public void Project(Vector3 a, Vector3 b, Vector3 c, Action<int, int, float, bool> visit)
    {
        var ab = b - a;
        var ac = c - a;
        var area = ab.X * ac.Z - ac.X * ab.Z;
        if (area == 0)
            return;

        var origin = new Vector3(Origin.X, 0, Origin.Y);
        var min = (Vector3.Min(a, Vector3.Min(b, c)) - origin) / Step;
        var max = (Vector3.Max(a, Vector3.Max(b, c)) - origin) / Step;
        for (var z = Math.Max(0, (int)MathF.Ceiling(min.Z)); z <= max.Z && z < Depth; z++)
        {
            for (var x = Math.Max(0, (int)MathF.Ceiling(min.X)); x <= max.X && x < Width; x++)
            {
                var offset = PointAt(x, z) - new Vector2(a.X, a.Z);
                var u = (offset.X * ac.Z - ac.X * offset.Y) / area;
                var v = (ab.X * offset.Y - offset.X * ab.Z) / area;
                if (u >= 0 && v >= 0 && u + v <= 1)
                    visit(x, z, a.Y + u * ab.Y + v * ac.Y, area < 0);
            }
        }
    }

    /// <summary>Blurs the values, which rounds the corners of the line where they are zero.</summary>
    public GridField Soften(int times)
    {
        var soft = new float[Values.Length];
        for (var round = 0; round < times; round++)
        {
            Parallel.For(0, Depth, z =>
            {
                for (var x = 0; x < Width; x++)
                {
                    soft[z * Width + x] = (4 * this[x, z]
                        + 2 * (this[x - 1, z] + this[x + 1, z] + this[x, z - 1] + this[x, z + 1])
                        + this[x - 1, z - 1] + this[x + 1, z - 1] + this[x - 1, z + 1] + this[x + 1, z + 1]) / 16;
                }
            });
            soft.CopyTo(Values, 0);
        }

        return this;
    }

    /// <summary>Distances from the line where the values are zero, with the signs of the values.</summary>
    public GridField Distances()
    {
        var nearest = new Vector2[Values.Length];
        Array.Fill(nearest, new Vector2(1e6f));
        for (var z = 0; z < Depth; z++)
        {
            for (var x = 0; x < Width; x++)
            {
                AddCrossing(x, z, x + 1, z);
                AddCrossing(x, z, x, z + 1);
            }
        }

        // A node often has the same nearest point as its neighbour, so two sweeps spread the points over the grid.
        for (var index = 0; index < Values.Length; index++)
            AskNeighbours(index % Width, index / Width, -1);
        for (var index = Values.Length - 1; index >= 0; index--)
            AskNeighbours(index % Width, index / Width, 1);

        var distances = new GridField(Origin, Step, Width, Depth);
        for (var index = 0; index < Values.Length; index++)
        {
            var distance = Vector2.Distance(nearest[index], new Vector2(index % Width, index / Width)) * Step;
            distances.Values[index] = MathF.CopySign(distance, Values[index]);
        }

        return distances;

        void AddCrossing(int x, int z, int otherX, int otherZ)
        {
            if (otherX >= Width || otherZ >= Depth)
                return;

            var value = this[x, z];
            var other = this[otherX, otherZ];
            if ((value >= 0) == (other >= 0))
                return;

            var crossing = Vector2.Lerp(new Vector2(x, z), new Vector2(otherX, otherZ), value / (value - other));
            Offer(x, z, crossing);
            Offer(otherX, otherZ, crossing);
        }

        // Takes over the nearest points of the neighbours in the same row, and of those in the row before or after it.
        void AskNeighbours(int x, int z, int side)
        {
            for (var dx = -1; dx <= 1; dx++)
                AskNeighbour(x, z, x + dx, z + side);
            AskNeighbour(x, z, x + side, z);
            AskNeighbour(x, z, x - side, z);
        }

        void AskNeighbour(int x, int z, int fromX, int fromZ)
        {
            if (fromX >= 0 && fromZ >= 0 && fromX < Width && fromZ < Depth)
                Offer(x, z, nearest[fromZ * Width + fromX]);
        }

        void Offer(int x, int z, Vector2 point)
        {
            var node = new Vector2(x, z);
            ref var best = ref nearest[z * Width + x];
            if (Vector2.DistanceSquared(node, point) < Vector2.DistanceSquared(node, best))
                best = point;
        }
    }
}
