using Engine.Drawing;

namespace Engine.Modelling;

/// <summary>
/// Turns shapes into meshes: computes normals and ambient occlusion, shares vertices and adds the simple version.
/// </summary>
internal static class MeshBaker
{
    /// <summary>Objects up to this size, in pixels, are drawn with the simple version that was modelled by hand.</summary>
    private const float MaxPixelsOfSimpleVersion = 90;

    /// <summary>Colour of the deepest hollows. Not black, as shadows are coloured.</summary>
    private static readonly Color Darkest = Color.Hex("#7F6C9C");

    public static Mesh Bake(string name, Shape shape, Finish finish, Shape? lowDetail = null)
    {
        if (lowDetail is null)
            return Assemble(name, shape, finish);

        // Levels of detail are used as soon as their error is smaller than a pixel.
        var pixelSize = lowDetail.Bounds.Size.Length() / MaxPixelsOfSimpleVersion;
        var simpleVersion = Assemble($"{name} (light)", lowDetail, finish, error: pixelSize);
        return Assemble(name, shape, finish, simpleVersion: simpleVersion);
    }

    /// <summary>Returns a copy without the invisible faces, with solid ones before soft ones.</summary>
    private static Shape Trim(Shape shape, Finish finish)
    {
        var body = new Shape();
        body.Points.AddRange(shape.Points);
        body.Faces.Capacity = shape.Faces.Count;
        AddVisible(isSoft: false);
        AddVisible(isSoft: true);
        return body;

        void AddVisible(bool isSoft)
        {
            foreach (var face in shape.Faces)
            {
                if (face.IsSoft == isSoft && IsVisible(shape, face, finish))
                    body.Faces.Add(face);
            }
        }
    }

    private static bool IsVisible(Shape shape, in Face face, Finish finish)
    {
        var cross = shape.Cross(face);
        if (cross.LengthSquared() < 1e-14f)
            return false;

        return !finish.HasGround || IsAboveGround(face.A) || IsAboveGround(face.B) || IsAboveGround(face.C);

        bool IsAboveGround(int point) => shape.Points[point].Y > 0.005f;
    }

    /// <summary>Computes the colours of all corners of all faces, which are darker in hollows.</summary>
    private static uint[] ComputeColors(Shape body, Corner[] corners, Finish finish)
    {
        var occlusion = finish.Darkening > 0 ? new Occlusion(body, finish.HasGround) : null;
        var colors = new uint[corners.Length];
        Parallel.For(0, body.Faces.Count, i =>
        {
            var face = body.Faces[i];
            colors[i * 3] = Shade(face.ColorA, corners[i * 3]).ToRgba8();
            colors[i * 3 + 1] = Shade(face.ColorB, corners[i * 3 + 1]).ToRgba8();
            colors[i * 3 + 2] = Shade(face.ColorC, corners[i * 3 + 2]).ToRgba8();
        });
        return colors;

        Color Shade(Color color, in Corner corner)
        {
            if (occlusion is null)
                return color;

            var dark = MathF.Min(1, occlusion.At(corner.SamplePoint, corner.Normal) * 1.3f) * finish.Darkening;
            return color * Color.Lerp(Color.White, Darkest, dark);
        }
    }

    private static Mesh Assemble(string name, Shape shape, Finish finish, float error = 0, Mesh? simpleVersion = null)
    {
        var body = Trim(shape, finish);
        var corners = ComputeCorners(body);
        var colors = ComputeColors(body, corners, finish);
        var vertices = new List<Vertex>(body.Points.Count);
        var indexByVertex = new Dictionary<Vertex, ushort>(body.Points.Count);
        var indices = new ushort[corners.Length];
        for (var i = 0; i < body.Faces.Count; i++)
        {
            var face = body.Faces[i];
            indices[i * 3] = IndexOf(face.A, i * 3);
            indices[i * 3 + 1] = IndexOf(face.B, i * 3 + 1);
            indices[i * 3 + 2] = IndexOf(face.C, i * 3 + 2);
        }

        return new Mesh(name, [.. vertices], indices)
        {
            SimpleVersion = simpleVersion,
            Error = error,
            Marks = [.. shape.Marks],
            Pieces = body.Faces.Exists(static face => face.Piece != 0) ? [.. body.Faces.Select(static face => face.Piece)] : [],
            SolidIndices = 3 * body.Faces.Count(static face => !face.IsSoft),
        };

        ushort IndexOf(int point, int corner)
        {
            var vertex = new Vertex(body.Points[point], corners[corner].Normal, colors[corner]);
            if (indexByVertex.TryGetValue(vertex, out var index))
                return index;
            if (vertices.Count > ushort.MaxValue)
                throw new InvalidOperationException($"Mesh '{name}' has more than 65,536 vertices");

            index = (ushort)vertices.Count;
            indexByVertex[vertex] = index;
            vertices.Add(vertex);
            return index;
        }
    }

    /// <summary>
    /// Computes all corners of all faces. A normal is the mean of the faces that meet there without a crease, weighted
    /// by area. So large faces look flat, and their bevels become soft edges.
    /// </summary>
    private static Corner[] ComputeCorners(Shape body)
    {
        var faces = body.Faces;
        var surfaces = new Surface[faces.Count];
        for (var i = 0; i < surfaces.Length; i++)
        {
            var cross = body.Cross(faces[i]);
            var middle = (body.Points[faces[i].A] + body.Points[faces[i].B] + body.Points[faces[i].C]) / 3;
            surfaces[i] = new Surface(cross, Vector3.Normalize(cross), middle * cross.Length(), cross.Length());
        }

        var (starts, facesAtPoints) = FindFacesAtPoints(body);
        var corners = new Corner[faces.Count * 3];
        for (var i = 0; i < faces.Count; i++)
        {
            var ownNormal = surfaces[i].Normal;
            var minCosine = MathF.Cos(faces[i].Crease * MathF.PI / 180) - 1e-4f;
            corners[i * 3] = CornerAt(faces[i].A);
            corners[i * 3 + 1] = CornerAt(faces[i].B);
            corners[i * 3 + 2] = CornerAt(faces[i].C);

            Corner CornerAt(int point)
            {
                var sum = Vector3.Zero;
                var moment = Vector3.Zero;
                var area = 0f;
                foreach (var other in facesAtPoints.AsSpan(starts[point]..starts[point + 1]))
                {
                    ref readonly var surface = ref surfaces[other];
                    if (other != i && Vector3.Dot(ownNormal, surface.Normal) < minCosine)
                        continue;

                    sum += surface.Cross;
                    moment += surface.Moment;
                    area += surface.Area;
                }

                var normal = sum.LengthSquared() < 1e-14f ? ownNormal : Vector3.Normalize(sum);

                // At a convex corner, a point closer to the centre is inside the body, so it is raised to the corner's height.
                var samplePoint = Vector3.Lerp(body.Points[point], moment / area, 0.4f);
                samplePoint += normal * MathF.Max(0, Vector3.Dot(body.Points[point] - samplePoint, normal));
                return new Corner(normal, samplePoint);
            }
        }

        return corners;
    }

    /// <summary>
    /// Lists the indices of the faces that meet at each point, and where the part of each point starts in that list.
    /// </summary>
    private static (int[] Starts, int[] Faces) FindFacesAtPoints(Shape body)
    {
        // First, this is the number of faces at each point.
        var starts = new int[body.Points.Count + 1];
        foreach (var face in body.Faces)
        {
            starts[face.A]++;
            starts[face.B]++;
            starts[face.C]++;
        }

        // The sum of these numbers is where the part of each point ends. Filling the parts from the back turns it into
        // their start.
        for (var i = 1; i < starts.Length; i++)
            starts[i] += starts[i - 1];

        var faces = new int[body.Faces.Count * 3];
        for (var i = body.Faces.Count - 1; i >= 0; i--)
        {
            var face = body.Faces[i];
            faces[--starts[face.C]] = i;
            faces[--starts[face.B]] = i;
            faces[--starts[face.A]] = i;
        }

        return (starts, faces);
    }

    /// <param name="SamplePoint">
    /// Where the occlusion is measured: closer to the centre of the face, as a wall may be
    /// bright although all its corners lie in hollows.
    /// </param>
    private readonly record struct Corner(Vector3 Normal, Vector3 SamplePoint);

    /// <param name="Cross">Normal whose length is <paramref name="Area"/>, twice the area of the face.</param>
    /// <param name="Moment">Centre of the face, weighted by its area.</param>
    private readonly record struct Surface(Vector3 Cross, Vector3 Normal, Vector3 Moment, float Area);
}
