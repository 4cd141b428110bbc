using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Engine.Landscapes;

/// <summary>Strews tufts, flowers and pebbles, and joins those that stand near each other into one mesh.</summary>
/// <param name="things">Nothing grows through them.</param>
internal sealed class CoverMesher(Landscape land, Footprints things)
{
    private const float PieceSize = 8;

    /// <summary>Half the width of what grows at the rim of a yard, at least.</summary>
    private const float HalfPlant = 0.3f;

    private static readonly Vector3 ToLowCamera = new(0.55f, 0, -0.83f);
    private static readonly Vector3 ToHighCamera = new(0.3f, 0.9f, -0.33f);

    /// <returns>What lies flat is drawn as a part of the land.</returns>
    public (Mesh Mesh, GroundPart Part)[] Build()
    {
        var pieces = new Dictionary<(GroundPart Part, int X, int Z), Shape>();
        var random = new Random(land.Style.Seed);
        foreach (var cover in land.Style.Covers)
        {
            foreach (var (point, turn, scale) in Places(cover, random))
            {
                var key = (cover.LiesFlat ? GroundPart.Land : GroundPart.Cover, (int)MathF.Floor(point.X / PieceSize),
                    (int)MathF.Floor(point.Y / PieceSize));
                if (!pieces.TryGetValue(key, out var piece))
                    pieces[key] = piece = new Shape();
                foreach (var one in Grown(cover, point, turn, scale))
                    piece.Add(one);
            }
        }

        var shapes = pieces.ToArray();
        var meshes = new (Mesh, GroundPart)[shapes.Length];
        Parallel.For(0, meshes.Length, i =>
        {
            var ((part, x, z), shape) = shapes[i];
            meshes[i] = (land.Light(LitLikeGround(OnlySeen(shape).ToMesh($"Cover {x}, {z}", Finish.Bright))), part);
        });
        return meshes;
    }

    private IEnumerable<(Vector2 Point, float Turn, float Scale)> Places(GroundCover cover, Random random)
    {
        var count = (int)(cover.PerCell * land.Map.Width * land.Map.Depth);
        for (var i = 0; i < count; i++)
        {
            var point = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * land.Map.Size;
            var (turn, scale) = (random.NextSingle() * 360, 0.75f + 0.5f * random.NextSingle());
            // Plants stand in company: where the noise is low, few of them grow.
            var company = 0.5f + 0.9f * Noise.At(point, 3.7f, land.Style.Seed + 10);
            var chance = random.NextSingle();
            // The cheap questions first: most places fail them.
            if (chance <= (cover.Where?.Invoke(land, point) ?? company) && HasRoom(cover, point))
            {
                var facing = cover.IsFringe ? Rotations.Along(land.Lines.Paths.SlopeAt(point, Landscape.Step)) : 0;
                yield return (point, facing + turn / 360 * cover.Turn, 1 + (scale - 1) * 4 * cover.Spread);
            }
        }
    }

    /// <summary>What of the cover has room there, on the ground.</summary>
    private IEnumerable<Shape> Grown(GroundCover cover, Vector2 point, float turn, float scale)
    {
        foreach (var shape in cover.Pieces)
        {
            var one = shape.Copy().Scale(scale).Turn(turn).At(point.X, 0, point.Y);
            var middle = one.Bounds.Center;
            var half = MathF.Max(one.Bounds.Size.X, one.Bounds.Size.Z) / 2;
            if ((!cover.IsFringe && !HasRoom(cover, new(middle.X, middle.Z), half))
                || (cover.Ground == Ground.Path && !IsInPath(one)))
                continue;
            if (cover.IsFringe)
                one.Paint(land.Colors.Unlit(point, point));
            yield return cover.LiesFlat
                ? one.Warp(corner => corner with { Y = corner.Y + land.EarthAt(corner.X, corner.Z) })
                : one.Up(land.HeightAt(point.X, point.Y));
        }
    }

    /// <summary>
    /// Cameras look down and more or less along Z: a good half of each blade and pebble is seen neither from the lowest of
    /// them, at the side of its picture, nor from the highest.
    /// </summary>
    private static Shape OnlySeen(Shape piece)
    {
        piece.Faces.RemoveAll(face =>
        {
            var (a, b, c) = (piece.Points[face.A], piece.Points[face.B], piece.Points[face.C]);
            var normal = Vector3.Cross(b - a, c - a);
            normal.X = MathF.Abs(normal.X);
            return Vector3.Dot(normal, ToLowCamera) < 0 && Vector3.Dot(normal, ToHighCamera) < 0;
        });
        // Round shading shares corners, and each corner costs a look at the shadows.
        return piece.Smooth(180);
    }

    /// <summary>Blades that were lit by their own steep sides would be dark spots on bright grass.</summary>
    private static Mesh LitLikeGround(Mesh mesh) => new(mesh.Name,
        Array.ConvertAll(mesh.Vertices, vertex => vertex with
        {
            Normal = Vector3.Normalize(vertex.Normal * 0.35f + Vector3.UnitY),
        }), mesh.Indices);

    /// <summary>What lies flat disappears below signs and floors; all else leaves free what shall be free.</summary>
    private bool HasRoom(GroundCover cover, Vector2 point, float half = HalfPlant) =>
        Suits(cover.Ground, point) && (cover.LiesFlat || !IsKeptFree(point, MathF.Max(half, HalfPlant))) && !things.Cover(point);

    /// <summary>No slab reaches out over the edge.</summary>
    private bool IsInPath(Shape slab) => slab.Points.TrueForAll(corner => land.PathLine(new(corner.X, corner.Z)) > 0);

    private bool IsKeptFree(Vector2 point, float half)
    {
        foreach (var free in land.Style.Free)
        {
            if (Vector2.DistanceSquared(point, new Vector2(free.X, free.Y)) < free.Z * free.Z)
                return true;
        }

        foreach (var yard in land.Style.Yards)
        {
            if (yard.Inside(point) > -half)
                return true;
        }

        return false;
    }

    private bool Suits(Ground ground, Vector2 point)
    {
        if (ground == Ground.Sea)
            return land.Shore.At(point.X, point.Y) < -0.4f;
        if (land.FootingAt(point.X, point.Y) < 0.1f || land.IsCliff(point) || land.IsInTrench(point)
            || land.IsOnDeck(point))
            return false;
        if (ground == Ground.Path)
            return land.PathLine(point) > 0.25f;
        if (land.PathLine(point) > -0.08f)
            return false;
        var grass = land.GrassLine(point);
        return ground == Ground.Sand ? grass < -0.1f : grass > 0.12f;
    }
}
