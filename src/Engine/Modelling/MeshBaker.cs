using System.Numerics;
using Engine.Drawing;

namespace Engine.Modelling;

/// <summary>Turns shapes into meshes: normals, darkening, shared vertices and the lighter version.</summary>
internal static class MeshBaker
{
    /// <summary>A lighter mesh that was made by hand is used from so many pixels on.</summary>
    private const float SizeOfLighter = 60;

    public static Mesh Bake(string name, Shape shape, Finish finish, Shape? forAfar = null)
    {
        var lighter = forAfar is null ? null
            : Assemble($"{name} (light)", Prepare(forAfar, finish), forAfar.Bounds.Size.Length() / SizeOfLighter);
        return Assemble(name, Prepare(shape, finish), lighter: lighter);
    }

    private static Shape Prepare(Shape shape, Finish finish)
    {
        var body = new Shape();
        body.Points.AddRange(shape.Points);
        body.Marks.AddRange(shape.Marks);
        body.Faces.Capacity = shape.Faces.Count;
        AddSeen(isSoft: false);
        AddSeen(isSoft: true);
        Darken(body, finish);
        return body;

        void AddSeen(bool isSoft)
        {
            foreach (var face in shape.Faces)
            {
                if (face.IsSoft == isSoft && IsSeen(shape, face, finish))
                    body.Faces.Add(face);
            }
        }
    }

    private static bool IsSeen(Shape shape, in Face face, Finish finish)
    {
        var cross = shape.Cross(face);
        if (cross.LengthSquared() < 1e-14f)
            return false;
        const float Low = 0.005f;
        return !finish.HasGround || shape.Points[face.A].Y > Low || shape.Points[face.B].Y > Low
            || shape.Points[face.C].Y > Low;
    }

    private static void Darken(Shape body, Finish finish)
    {
        if (finish.Darkening <= 0)
            return;
        var occlusion = new Occlusion(body, finish.HasGround);
        var corners = Corners(body);
        var faces = body.Faces.ToArray();
        Parallel.For(0, faces.Length, i =>
        {
            var face = faces[i];
            faces[i] = face with
            {
                ColorA = Shade(face.ColorA, corners[i * 3]),
                ColorB = Shade(face.ColorB, corners[i * 3 + 1]),
                ColorC = Shade(face.ColorC, corners[i * 3 + 2]),
            };
        });
        body.Faces.Clear();
        body.Faces.AddRange(faces);

        Color Shade(Color color, in Corner corner)
        {
            var dark = MathF.Min(1, occlusion.At(corner.Inside, corner.Normal) * 1.3f) * finish.Darkening;
            return color * Color.Lerp(Color.White, finish.Shade, dark);
        }
    }

    private static Mesh Assemble(string name, Shape body, float error = 0, Mesh? lighter = null)
    {
        var corners = Corners(body);
        var vertices = new List<Vertex>(body.Points.Count);
        var known = new Dictionary<Vertex, ushort>(body.Points.Count);
        var indices = new ushort[body.Faces.Count * 3];
        for (var i = 0; i < body.Faces.Count; i++)
        {
            var face = body.Faces[i];
            indices[i * 3] = Index(face.A, corners[i * 3].Normal, face.ColorA);
            indices[i * 3 + 1] = Index(face.B, corners[i * 3 + 1].Normal, face.ColorB);
            indices[i * 3 + 2] = Index(face.C, corners[i * 3 + 2].Normal, face.ColorC);
        }

        return new Mesh(name, [.. vertices], indices)
        {
            Lighter = lighter,
            Error = error,
            Marks = [.. body.Marks],
            SolidIndices = 3 * body.Faces.Count(static face => !face.IsSoft),
        };

        ushort Index(int point, Vector3 normal, Color color)
        {
            var vertex = new Vertex(body.Points[point], normal, color.ToRgba8());
            if (known.TryGetValue(vertex, out var index))
                return index;
            if (vertices.Count > ushort.MaxValue)
                throw new InvalidOperationException($"Mesh '{name}' has more than 65,536 vertices");
            known[vertex] = index = (ushort)vertices.Count;
            vertices.Add(vertex);
            return index;
        }
    }

    /// <summary>
    /// One for each corner of each face. Its normal is the mean of the faces that meet there softly, weighted by area:
    /// large faces so stay even, and their bevels turn into soft edges.
    /// </summary>
    private static Corner[] Corners(Shape body)
    {
        var faces = body.Faces;
        var crosses = new Vector3[faces.Count];
        for (var i = 0; i < crosses.Length; i++)
            crosses[i] = body.Cross(faces[i]);
        var (starts, atPoints) = FacesAtPoints(body);
        var corners = new Corner[faces.Count * 3];
        for (var i = 0; i < faces.Count; i++)
        {
            var own = Vector3.Normalize(crosses[i]);
            var limit = MathF.Cos(faces[i].Crease * MathF.PI / 180) - 1e-4f;
            corners[i * 3] = At(faces[i].A);
            corners[i * 3 + 1] = At(faces[i].B);
            corners[i * 3 + 2] = At(faces[i].C);

            Corner At(int point)
            {
                var (sum, middle, area) = (Vector3.Zero, Vector3.Zero, 0f);
                foreach (var other in atPoints.AsSpan(starts[point]..starts[point + 1]))
                {
                    if (other != i && Vector3.Dot(own, Vector3.Normalize(crosses[other])) < limit)
                        continue;
                    sum += crosses[other];
                    var (size, face) = (crosses[other].Length(), faces[other]);
                    middle += (body.Points[face.A] + body.Points[face.B] + body.Points[face.C]) / 3 * size;
                    area += size;
                }

                var normal = sum.LengthSquared() < 1e-14f ? own : Vector3.Normalize(sum);
                var inside = Vector3.Lerp(body.Points[point], middle / area, 0.4f);
                inside += normal * MathF.Max(0, Vector3.Dot(body.Points[point] - inside, normal));
                return new Corner(normal, inside);
            }
        }

        return corners;
    }

    /// <summary>The numbers of the faces that meet at each point, and where in the list those of a point start.</summary>
    private static (int[] Starts, int[] Faces) FacesAtPoints(Shape body)
    {
        // The sums tell where the faces of each point end; filling these in from behind leaves where they start.
        var starts = new int[body.Points.Count + 1];
        foreach (var face in body.Faces)
        {
            starts[face.A]++;
            starts[face.B]++;
            starts[face.C]++;
        }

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

    /// <param name="Inside">
    /// Where to measure the light: a wall whose four corners lie in the dark is still bright in its middle.
    /// </param>
    private readonly record struct Corner(Vector3 Normal, Vector3 Inside);
}
