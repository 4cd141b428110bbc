using System.Numerics;
using Engine.Drawing;

namespace Engine.Modelling;

/// <summary>Foam where the sea meets what stands in it: without it rocks seem to hover over the water.</summary>
public static class Surf
{
    private const float Width = 0.2f;

    /// <summary>The sides of a ship bulge out over its waterline: from above, less would be hidden.</summary>
    private const float ShipWidth = 0.5f;

    /// <param name="waterline">In the mesh.</param>
    public static Shape Around(Mesh mesh, float waterline)
    {
        var surf = new Shape();
        foreach (var line in Cut(mesh, waterline))
            surf.Add(Collar(Outlines.Hull(line), waterline, Width));
        return surf;
    }

    /// <summary>One ring, however many planks the ship has.</summary>
    /// <inheritdoc cref="Around"/>
    public static Shape AroundShip(Mesh mesh, float waterline) =>
        Collar(Outlines.Hull(Cut(mesh, waterline).SelectMany(static line => line)), waterline, ShipWidth);

    private static IEnumerable<IEnumerable<Vector2>> Cut(Mesh mesh, float waterline)
    {
        var heights = Array.ConvertAll(mesh.Vertices, static vertex => vertex.Position.Y);
        return CrossSection.At(waterline, mesh, CrossSection.Weld(mesh), heights)
            .Select(static line => line.Select(static point => new Vector2(point.X, point.Z)));
    }

    /// <summary>Wider here and narrower there, and a little way into the thing itself.</summary>
    private static Shape Collar(Vector2[] rim, float height, float width)
    {
        var collar = new Shape();
        if (rim.Length < 3)
            return collar;
        for (var i = 0; i < rim.Length; i++)
        {
            var (point, along) = (rim[i], rim[(i + 1) % rim.Length] - rim[(i + rim.Length - 1) % rim.Length]);
            var outwards = Vector2.Normalize(new Vector2(along.Y, -along.X));
            var (inner, outer) = (point - outwards * width, point + outwards * width * (0.7f + 0.6f
                * Chance.At((int)(point.X * 50), 0, (int)(point.Y * 50), 1)));
            collar.Point(new Vector3(inner.X, height, inner.Y));
            collar.Point(new Vector3(outer.X, height, outer.Y));
        }

        for (var i = 0; i < rim.Length; i++)
        {
            var (at, next) = (i * 2, (i + 1) % rim.Length * 2);
            collar.Quad(at, next, next + 1, at + 1);
        }

        return collar;
    }
}
