using Engine.Drawing;

namespace Engine.Modelling;

/// <summary>Foam where objects stand in the sea. Without it, rocks seem to hover over the water.</summary>
public static class Surf
{
    private const float Width = 0.2f;

    /// <summary>Wider, since the sides of a ship bulge out over its waterline and hide a part of the foam.</summary>
    private const float ShipWidth = 0.42f;

    /// <summary>How far the foam extends into the planks of a ship. If they were thinner, it would show inside.</summary>
    private const float ShipInset = 0.08f;

    /// <summary>Largest angle between two points on a round corner, in radians.</summary>
    private const float MaxBend = 0.3f;

    /// <summary>Largest distance between two points along a side, in world units.</summary>
    private const float MaxPieceLength = 0.2f;

    /// <summary>How many times the outer edge is smoothed, since foam has no corners.</summary>
    private const int SmoothingRounds = 6;

    /// <param name="lean">Rotation of the mesh in the sea.</param>
    /// <param name="waterline">Height of the sea above the origin of the mesh.</param>
    public static Shape Around(Mesh mesh, Quaternion lean, float waterline)
    {
        var surf = new Shape();
        foreach (var line in Cut(mesh, lean, waterline))
            surf.Add(CreateCollar(Outlines.Hull(line), waterline, Width, Width));
        return surf;
    }

    /// <summary>A single ring of foam, however many planks the ship has.</summary>
    /// <inheritdoc cref="Around"/>
    public static Shape AroundShip(Mesh mesh, Quaternion lean, float waterline) =>
        CreateCollar(Outlines.Hull(Cut(mesh, lean, waterline).SelectMany(static line => line)), waterline, ShipWidth,
            ShipInset);

    private static IEnumerable<IEnumerable<Vector2>> Cut(Mesh mesh, Quaternion lean, float waterline)
    {
        var heights = Array.ConvertAll(mesh.Vertices, vertex => Vector3.Transform(vertex.Position, lean).Y);
        return CrossSection.At(waterline, mesh, CrossSection.Weld(mesh), heights)
            .Select(line => line.Select(point =>
            {
                var position = Vector3.Transform(point, lean);
                return new Vector2(position.X, position.Z);
            }));
    }

    /// <summary>A band of varying width with round corners, which extends slightly into the object.</summary>
    private static Shape CreateCollar(Vector2[] outline, float height, float width, float inset)
    {
        var collar = new Shape();
        if (outline.Length < 3)
            return collar;

        for (var i = 0; i < outline.Length; i++)
        {
            var point = outline[i];
            var next = outline[(i + 1) % outline.Length];
            var previousNormal = OutwardNormal(outline[(i + outline.Length - 1) % outline.Length], point);
            var nextNormal = OutwardNormal(point, next);
            var angle = MathF.Acos(Math.Clamp(Vector2.Dot(previousNormal, nextNormal), -1, 1));
            var bends = 1 + (int)(angle / MaxBend);
            for (var bend = 0; bend <= bends; bend++)
                Add(point, Vector2.Normalize(Vector2.Lerp(previousNormal, nextNormal, (float)bend / bends)));

            var pieces = (int)(Vector2.Distance(point, next) / MaxPieceLength);
            for (var piece = 1; piece < pieces; piece++)
                Add(Vector2.Lerp(point, next, (float)piece / pieces), nextNormal);
        }

        for (var i = 0; i < SmoothingRounds; i++)
            SmoothOuterEdge(collar.Points);

        for (var i = 0; i < collar.Points.Count; i += 2)
        {
            var next = (i + 2) % collar.Points.Count;
            collar.AddQuad(i, next, next + 1, i + 1);
        }

        return collar;

        void Add(Vector2 point, Vector2 outwards)
        {
            var inner = point - outwards * inset;
            var widthFactor = WidthFactor(point + outwards * width);
            var outer = point + outwards * width * widthFactor;
            collar.AddPoint(new Vector3(inner.X, height, inner.Y));
            collar.AddPoint(new Vector3(outer.X, height, outer.Y));
        }
    }

    /// <param name="points">Points of the inner and the outer edge in turn.</param>
    private static void SmoothOuterEdge(List<Vector3> points)
    {
        var previous = points[^1];
        for (var i = 1; i < points.Count; i += 2)
        {
            var current = points[i];
            points[i] = (previous + 2 * current + points[(i + 2) % points.Count]) / 4;
            previous = current;
        }
    }

    /// <summary>Factor for the width that changes smoothly from position to position.</summary>
    private static float WidthFactor(Vector2 position) =>
        1 + 0.3f * MathF.Sin(position.X * 2.3f + 1) * MathF.Cos(position.Y * 1.9f);

    /// <summary>Normal of an edge of an anticlockwise outline, pointing outwards.</summary>
    private static Vector2 OutwardNormal(Vector2 from, Vector2 to)
    {
        var direction = Vector2.Normalize(to - from);
        return new Vector2(direction.Y, -direction.X);
    }
}
