using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Engine.Landscapes;

/// <summary>Scatters grass, flowers and pebbles, and joins those that are close to each other into one mesh.</summary>
/// <param name="footprints">Objects that nothing may grow through.</param>
internal sealed class CoverMesher(Landscape land, Footprints footprints)
{
    private const float PieceSize = 8;

    /// <summary>Smallest distance between the centre of a plant and a yard, in world units: half the width of a plant.</summary>
    private const float YardMargin = 0.3f;

    private static readonly Vector3 ToLowCamera = new(0.55f, 0, -0.83f);
    private static readonly Vector3 ToHighCamera = new(0.3f, 0.9f, -0.33f);

    /// <returns>The meshes. Those that lie flat are drawn as part of the land.</returns>
    public (Mesh Mesh, GroundPart Part)[] Build()
    {
        var pieces = new Dictionary<(GroundPart Part, int X, int Z), Shape>();
        var random = new Random(land.Style.Seed);
        foreach (var cover in land.Style.Covers)
        {
            foreach (var (point, turn, scale) in ChoosePositions(cover, random))
            {
                var part = cover.LiesFlat ? GroundPart.Land : GroundPart.Cover;
                var key = (part, (int)MathF.Floor(point.X / PieceSize), (int)MathF.Floor(point.Y / PieceSize));
                if (!pieces.TryGetValue(key, out var piece))
                {
                    piece = new Shape();
                    pieces[key] = piece;
                }

                piece.Add(PlaceOnGround(cover, point, turn, scale));
            }
        }

        var shapes = pieces.ToArray();
        var meshes = new (Mesh, GroundPart)[shapes.Length];
        Parallel.For(0, meshes.Length, i =>
        {
            var ((part, x, z), shape) = shapes[i];
            var mesh = RemoveHiddenFaces(shape).ToMesh($"Cover {x}, {z}", Finish.Bright);
            meshes[i] = (land.Light(WithUprightNormals(mesh)), part);
        });
        return meshes;
    }

    private IEnumerable<(Vector2 Point, float Turn, float Scale)> ChoosePositions(GroundCover cover, Random random)
    {
        var count = (int)(cover.PerCell * land.Map.Width * land.Map.Depth);
        for (var i = 0; i < count; i++)
        {
            var point = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * land.Map.Size;
            var turn = random.NextSingle() * 360;
            var scale = 0.75f + 0.5f * random.NextSingle();

            // From -1 to 1.
            var sizeChange = (scale - 1) * 4;

            // Plants grow in groups: where the noise is low, there are few of them.
            var density = 0.5f + 0.9f * Noise.At(point, 3.7f, land.Style.Seed + 10);
            var chance = random.NextSingle();

            // Cheap checks first, since most positions fail them.
            var probability = cover.Probability?.Invoke(land, point) ?? density;
            if (chance <= probability && HasSpace(cover, point))
            {
                var facing = cover.IsFringe ? Rotations.YawOf(land.Lines.Paths.SlopeAt(point, Landscape.Step)) : 0;
                yield return (point, facing + turn / 360 * cover.TurnRange, 1 + sizeChange * cover.SizeVariation);
            }
        }
    }

    /// <summary>Returns those shapes of the cover that have enough space at a point, placed on the ground.</summary>
    private IEnumerable<Shape> PlaceOnGround(GroundCover cover, Vector2 point, float turn, float scale)
    {
        foreach (var shape in cover.Pieces)
        {
            var piece = shape.Copy().Scale(scale).Turn(turn).At(point.X, 0, point.Y);
            var middle = piece.Bounds.Center;
            var halfWidth = MathF.Max(piece.Bounds.Size.X, piece.Bounds.Size.Z) / 2;
            if (!cover.IsFringe && !HasSpace(cover, new(middle.X, middle.Z), halfWidth))
                continue;
            if (cover.Ground == Ground.Path && !IsInPath(piece))
                continue;

            if (cover.IsFringe)
                piece.Paint(land.Colors.Unlit(point, point));

            yield return cover.LiesFlat
                ? piece.Warp(corner => corner with { Y = corner.Y + land.GroundHeightAt(corner.X, corner.Z) })
                : piece.Up(land.HeightAt(point.X, point.Y));
        }
    }

    /// <summary>
    /// Removes the faces that are turned away from all cameras: a good half of each blade and pebble. Cameras look down
    /// and roughly along Z. So it is enough to check the lowest one, at the side of its picture, and the highest.
    /// </summary>
    private static Shape RemoveHiddenFaces(Shape piece)
    {
        piece.Faces.RemoveAll(face =>
        {
            var a = piece.Points[face.A];
            var b = piece.Points[face.B];
            var c = piece.Points[face.C];
            var normal = Vector3.Cross(b - a, c - a);
            normal.X = MathF.Abs(normal.X);
            return Vector3.Dot(normal, ToLowCamera) < 0 && Vector3.Dot(normal, ToHighCamera) < 0;
        });

        // Smoothly shaded triangles share vertices, so the shadow is looked up less often: once for each vertex.
        return piece.Smooth(180);
    }

    /// <summary>Bends the normals upwards. Lit by their steep sides, blades would be dark spots on bright grass.</summary>
    private static Mesh WithUprightNormals(Mesh mesh) => new(mesh.Name,
        Array.ConvertAll(mesh.Vertices, vertex => vertex with
        {
            Normal = Vector3.Normalize(vertex.Normal * 0.35f + Vector3.UnitY),
        }), mesh.Indices);

    /// <summary>Flat cover may lie in places that are kept free: signs and floors hide it.</summary>
    private bool HasSpace(GroundCover cover, Vector2 point, float halfWidth = YardMargin) =>
        IsSuitable(cover.Ground, point)
        && (cover.LiesFlat || !IsKeptFree(point, MathF.Max(halfWidth, YardMargin)))
        && !footprints.IsCovered(point);

    /// <summary>Whether a slab lies completely on the path.</summary>
    private bool IsInPath(Shape slab) => slab.Points.TrueForAll(corner => land.DistanceInsidePath(new(corner.X, corner.Z)) > 0);

    private bool IsKeptFree(Vector2 point, float margin)
    {
        foreach (var area in land.Style.FreeAreas)
        {
            var center = new Vector2(area.X, area.Y);
            var radius = area.Z;
            if (Vector2.DistanceSquared(point, center) < radius * radius)
                return true;
        }

        foreach (var yard in land.Style.Yards)
        {
            if (yard.DistanceInside(point) > -margin)
                return true;
        }

        return false;
    }

    private bool IsSuitable(Ground ground, Vector2 point)
    {
        if (ground == Ground.Sea)
            return land.Shore.At(point.X, point.Y) < -0.4f;

        if (land.FootingAt(point.X, point.Y) < 0.1f || land.IsCliff(point) || land.IsInTrench(point)
            || land.IsOnDeck(point))
        {
            return false;
        }

        if (ground == Ground.Path)
            return land.DistanceInsidePath(point) > 0.25f;
        if (land.DistanceInsidePath(point) > -0.08f)
            return false;

        var grass = land.DistanceInsideGrass(point);
        return ground == Ground.Sand ? grass < -0.1f : grass > 0.12f;
    }
}
