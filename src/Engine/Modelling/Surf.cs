using Engine.Drawing;

namespace Engine.Modelling;

/// <summary>Foam where the sea meets what stands in it: without it rocks seem to hover over the water.</summary>
public static class Surf
{
    private const float Width = 0.2f;

    /// <summary>The sides of a ship bulge out over its waterline: from above, less would be hidden.</summary>
    private const float ShipWidth = 0.42f;

    /// <summary>How far it reaches below planks: if they were thinner, it would show inside the ship.</summary>
    private const float ShipInset = 0.08f;

    /// <summary>At most, from one point of the rim to the next: radians round a corner, units along a side.</summary>
    private const float Bend = 0.3f, Piece = 0.2f;

    /// <summary>How often each point of the outer rim is drawn between its neighbours: foam has no corners.</summary>
    private const int Rounding = 6;

    /// <param name="lean">How the mesh lies in the sea, which is level.</param>
    /// <param name="waterline">Over the origin of the mesh.</param>
    public static Shape Around(Mesh mesh, Quaternion lean, float waterline)
    {
        var surf = new Shape();
        foreach (var line in Cut(mesh, lean, waterline))
            surf.Add(Collar(Outlines.Hull(line), waterline, Width, Width));
        return surf;
    }

    /// <summary>One ring, however many planks the ship has.</summary>
    /// <inheritdoc cref="Around"/>
    public static Shape AroundShip(Mesh mesh, Quaternion lean, float waterline) =>
        Collar(Outlines.Hull(Cut(mesh, lean, waterline).SelectMany(static line => line)), waterline, ShipWidth,
            ShipInset);

    private static IEnumerable<IEnumerable<Vector2>> Cut(Mesh mesh, Quaternion lean, float waterline)
    {
        var heights = Array.ConvertAll(mesh.Vertices, vertex => Vector3.Transform(vertex.Position, lean).Y);
        return CrossSection.At(waterline, mesh, CrossSection.Weld(mesh), heights)
            .Select(line => line.Select(point =>
            {
                var place = Vector3.Transform(point, lean);
                return new Vector2(place.X, place.Z);
            }));
    }

    /// <summary>Round its corners, wider here and narrower there, and a little way into the thing itself.</summary>
    private static Shape Collar(Vector2[] rim, float height, float width, float inset)
    {
        var collar = new Shape();
        if (rim.Length < 3)
            return collar;
        for (var i = 0; i < rim.Length; i++)
        {
            var (point, next) = (rim[i], rim[(i + 1) % rim.Length]);
            var (before, after) = (Outwards(rim[(i + rim.Length - 1) % rim.Length], point), Outwards(point, next));
            var bends = 1 + (int)(MathF.Acos(Math.Clamp(Vector2.Dot(before, after), -1, 1)) / Bend);
            for (var bend = 0; bend <= bends; bend++)
                Add(point, Vector2.Normalize(Vector2.Lerp(before, after, (float)bend / bends)));
            var pieces = (int)(Vector2.Distance(point, next) / Piece);
            for (var piece = 1; piece < pieces; piece++)
                Add(Vector2.Lerp(point, next, (float)piece / pieces), after);
        }

        for (var i = 0; i < Rounding; i++)
            Round(collar.Points);
        for (var at = 0; at < collar.Points.Count; at += 2)
        {
            var next = (at + 2) % collar.Points.Count;
            collar.Quad(at, next, next + 1, at + 1);
        }

        return collar;

        void Add(Vector2 point, Vector2 outwards)
        {
            var (inner, outer) = (point - outwards * inset, point + outwards * width * Swell(point + outwards * width));
            collar.Point(new Vector3(inner.X, height, inner.Y));
            collar.Point(new Vector3(outer.X, height, outer.Y));
        }
    }

    /// <param name="rims">A point of the inner rim, one of the outer, and so on.</param>
    private static void Round(List<Vector3> rims)
    {
        var before = rims[^1];
        for (var at = 1; at < rims.Count; at += 2)
        {
            var own = rims[at];
            rims[at] = (before + 2 * own + rims[(at + 2) % rims.Count]) / 4;
            before = own;
        }
    }

    /// <summary>From 0.7 to 1.3, without a jump from one place to the next.</summary>
    private static float Swell(Vector2 place) => 1 + 0.3f * MathF.Sin(place.X * 2.3f + 1) * MathF.Cos(place.Y * 1.9f);

    /// <summary>From the side of an outline that runs against the clock.</summary>
    private static Vector2 Outwards(Vector2 from, Vector2 to)
    {
        var along = Vector2.Normalize(to - from);
        return new Vector2(along.Y, -along.X);
    }
}
