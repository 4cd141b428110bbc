using System.Collections;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Modelling;

/// <summary>
/// A triangle of a shape. Neighbours that meet at less than <paramref name="Crease"/> degrees are shaded as one smooth surface.
/// </summary>
public readonly record struct Face(int A, int B, int C, Color ColorA, Color ColorB, Color ColorC, float Crease)
{
    /// <summary>Whether people can walk through it, as through leaves and grass.</summary>
    public bool IsSoft { get; init; }

    /// <summary>From <see cref="Shape.Piece"/>; 0 for most.</summary>
    public byte Piece { get; init; }
}

/// <summary>
/// A shape under construction. Basic shapes come from <see cref="Shapes"/>; larger ones are written as a list of their
/// parts. Every call changes the shape itself and returns it:
/// <code>
/// new Shape
/// {
///     Box(2, 1.5f, 2).Paint(plaster),
///     HipRoof(2, 1, 2).Up(1.5f).Paint(red),
/// }.ToMesh("Hut")
/// </code>
/// </summary>
public sealed class Shape : IEnumerable<Shape>
{
    public List<Vector3> Points { get; } = [];

    public List<Face> Faces { get; } = [];

    /// <summary>Named positions for other code to find: where smoke rises, where a lamp shines.</summary>
    public List<(string Name, Vector3 Place)> Marks { get; } = [];

    public Bounds Bounds
    {
        get
        {
            if (Points.Count == 0)
                return default;

            var min = Points[0];
            var max = Points[0];
            foreach (var point in Points)
            {
                min = Vector3.Min(min, point);
                max = Vector3.Max(max, point);
            }

            return new Bounds(min, max);
        }
    }

    public Shape Add(Shape part)
    {
        var first = Points.Count;
        Points.AddRange(part.Points);
        Marks.AddRange(part.Marks);
        Faces.EnsureCapacity(Faces.Count + part.Faces.Count);
        foreach (var face in part.Faces)
            Faces.Add(face with { A = face.A + first, B = face.B + first, C = face.C + first });
        return this;
    }

    public Shape Add(IEnumerable<Shape> parts)
    {
        foreach (var part in parts)
            Add(part);
        return this;
    }

    public Shape Copy() => new Shape().Add(this);

    public Shape Mark(string name, float x = 0, float y = 0, float z = 0)
    {
        Marks.Add((name, new Vector3(x, y, z)));
        return this;
    }

    public Shape Warp(Func<Vector3, Vector3> move)
    {
        for (var i = 0; i < Points.Count; i++)
            Points[i] = move(Points[i]);
        for (var i = 0; i < Marks.Count; i++)
            Marks[i] = Marks[i] with { Place = move(Marks[i].Place) };
        return this;
    }

    public Shape At(float x, float y, float z) => At(new Vector3(x, y, z));

    public Shape At(Vector3 offset) => Warp(point => point + offset);

    public Shape Up(float height) => At(0, height, 0);

    /// <summary>Rotates about the origin, with angles as in <see cref="Transform.LocalEulerAngles"/>.</summary>
    public Shape Turn(float x, float y, float z)
    {
        var rotation = Rotations.Euler(x, y, z);
        return Warp(point => Vector3.Transform(point, rotation));
    }

    /// <summary>Rotates about the vertical axis.</summary>
    public Shape Turn(float degrees) => Turn(0, degrees, 0);

    public Shape Scale(float factor) => Scale(factor, factor, factor);

    public Shape Scale(float x, float y, float z)
    {
        Warp(point => point * new Vector3(x, y, z));
        return x * y * z < 0 ? TurnInsideOut() : this;
    }

    /// <summary>Adds the mirror image of the shape, left for right.</summary>
    public Shape BothSides() => Add(Copy().Scale(-1, 1, 1));

    /// <summary>Copies the shape to evenly spaced places on a circle about the vertical axis.</summary>
    public Shape Around(int count)
    {
        var original = Copy();
        for (var i = 1; i < count; i++)
            Add(original.Copy().Turn(360f * i / count));
        return this;
    }

    public Shape Repeat(int count, float x, float y, float z)
    {
        var original = Copy();
        for (var i = 1; i < count; i++)
            Add(original.Copy().At(x * i, y * i, z * i));
        return this;
    }

    /// <summary>Scales the top by these factors, and everything below it accordingly less.</summary>
    public Shape Taper(float x, float z)
    {
        var (bottom, height) = HeightRange();
        return Warp(point =>
        {
            var t = (point.Y - bottom) / height;
            return new Vector3(point.X * (1 + (x - 1) * t), point.Y, point.Z * (1 + (z - 1) * t));
        });
    }

    public Shape Taper(float top) => Taper(top, top);

    /// <summary>Widens the middle by a factor, as in barrels and bellies.</summary>
    public Shape Bulge(float factor)
    {
        var (bottom, height) = HeightRange();
        return Warp(point =>
        {
            var widening = 1 + (factor - 1) * MathF.Sin((point.Y - bottom) / height * MathF.PI);
            return new Vector3(point.X * widening, point.Y, point.Z * widening);
        });
    }

    /// <summary>Rotates the top relative to the bottom.</summary>
    public Shape Twist(float degrees)
    {
        var (bottom, height) = HeightRange();
        return Warp(point => Vector3.Transform(point, Rotations.Euler(0, degrees * (point.Y - bottom) / height, 0)));
    }

    /// <summary>Bends the shape forwards, so that its top leans by the given angle.</summary>
    public Shape Bend(float degrees)
    {
        if (MathF.Abs(degrees) < 0.01f)
            return this;

        var (bottom, height) = HeightRange();
        var radius = height / (degrees * MathF.PI / 180);
        return Warp(point =>
        {
            var (sin, cos) = MathF.SinCos((point.Y - bottom) / radius);
            return new Vector3(point.X, bottom + (radius - point.Z) * sin, radius - (radius - point.Z) * cos);
        });
    }

    /// <summary>Moves every corner a little. Corners at the same place stay together, so that no gaps open.</summary>
    public Shape Jitter(float amount, int seed = 1) => Warp(point => point + amount * SeededRandom.Offset(point, seed));

    /// <summary>Removes the faces that point in this direction, because something else covers them.</summary>
    public Shape Open(float x, float y, float z)
    {
        var direction = Vector3.Normalize(new Vector3(x, y, z));
        Faces.RemoveAll(face => Vector3.Dot(Normal(face), direction) > 0.9f);
        return this;
    }

    /// <summary>
    /// Keeps only the faces that point in this direction or the opposite one. Thin details on other surfaces need no sides.
    /// </summary>
    public Shape Ends(float x, float y, float z)
    {
        var direction = Vector3.Normalize(new Vector3(x, y, z));
        Faces.RemoveAll(face => MathF.Abs(Vector3.Dot(Normal(face), direction)) < 0.9f);
        return this;
    }

    public Shape Paint(Color color) => Paint((_, _) => color);

    /// <summary>Blends from the lowest point to the highest.</summary>
    public Shape Paint(Color low, Color high)
    {
        var (bottom, height) = HeightRange();
        return Paint((point, _) => Color.Lerp(low, high, (point.Y - bottom) / height));
    }

    /// <param name="color">Gets the position of a corner and the normal of its face.</param>
    public Shape Paint(Func<Vector3, Vector3, Color> color)
    {
        for (var i = 0; i < Faces.Count; i++)
        {
            var face = Faces[i];
            var normal = Normal(face);
            Faces[i] = face with
            {
                ColorA = color(Points[face.A], normal),
                ColorB = color(Points[face.B], normal),
                ColorC = color(Points[face.C], normal),
            };
        }

        return this;
    }

    /// <summary>Changes the existing colours.</summary>
    /// <param name="color">Gets a colour and the normal of its face.</param>
    public Shape Repaint(Func<Color, Vector3, Color> color)
    {
        for (var i = 0; i < Faces.Count; i++)
        {
            var face = Faces[i];
            var normal = Normal(face);
            Faces[i] = face with
            {
                ColorA = color(face.ColorA, normal),
                ColorB = color(face.ColorB, normal),
                ColorC = color(face.ColorC, normal),
            };
        }

        return this;
    }

    /// <summary>Gives each flat surface a slightly different brightness, as for shingles, stones and leaves.</summary>
    public Shape Mottle(float amount, int seed = 1)
    {
        for (var i = 0; i < Faces.Count; i++)
        {
            var face = Faces[i];
            var normal = Normal(face);

            // Triangles in the same plane get the same brightness.
            var plane = normal + new Vector3(Vector3.Dot(normal, Points[face.A]));
            var factor = 1 + amount * SeededRandom.Signed(plane / 5, seed);
            Faces[i] = face with
            {
                ColorA = face.ColorA.Shade(factor),
                ColorB = face.ColorB.Shade(factor),
                ColorC = face.ColorC.Shade(factor),
            };
        }

        return this;
    }

    /// <summary>Makes all edges visible.</summary>
    public Shape Flat() => Smooth(crease: 0);

    /// <summary>Hides the edges at which faces meet at less than this angle, in degrees.</summary>
    public Shape Smooth(float crease = 180)
    {
        for (var i = 0; i < Faces.Count; i++)
            Faces[i] = Faces[i] with { Crease = crease };
        return this;
    }

    /// <summary>Lets people walk through the shape, as through leaves.</summary>
    public Shape Soft()
    {
        for (var i = 0; i < Faces.Count; i++)
            Faces[i] = Faces[i] with { IsSoft = true };
        return this;
    }

    /// <summary>Marks the shape as a piece that <see cref="MeshPieces.Take"/> can take out of the finished mesh.</summary>
    /// <param name="number">At least 1.</param>
    public Shape Piece(byte number)
    {
        for (var i = 0; i < Faces.Count; i++)
            Faces[i] = Faces[i] with { Piece = number };
        return this;
    }

    /// <param name="lowDetail">
    /// A version with fewer faces for small sizes. Without it, simplified meshes are made automatically.
    /// </param>
    public Mesh ToMesh(string name, Finish? finish = null, Shape? lowDetail = null) =>
        MeshBaker.Bake(name, this, finish ?? Finish.Standing, lowDetail);

    /// <summary>
    /// Collection initialisers need an enumerator. Parts are merged as they are added, so the only element is the shape itself.
    /// </summary>
    public IEnumerator<Shape> GetEnumerator()
    {
        yield return this;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Adds a point and returns its index.</summary>
    public int AddPoint(Vector3 position)
    {
        Points.Add(position);
        return Points.Count - 1;
    }

    public void AddTriangle(int a, int b, int c, float crease = 60) =>
        Faces.Add(new Face(a, b, c, Color.White, Color.White, Color.White, crease));

    public void AddQuad(int a, int b, int c, int d, float crease = 60)
    {
        AddTriangle(a, b, c, crease);
        AddTriangle(a, c, d, crease);
    }

    /// <summary>Normal of a face. Its length is twice the face's area.</summary>
    internal Vector3 Cross(in Face face) =>
        Vector3.Cross(Points[face.B] - Points[face.A], Points[face.C] - Points[face.A]);

    private Vector3 Normal(in Face face)
    {
        var cross = Cross(face);
        return cross.LengthSquared() < 1e-14f ? Vector3.UnitY : Vector3.Normalize(cross);
    }

    private Shape TurnInsideOut()
    {
        for (var i = 0; i < Faces.Count; i++)
        {
            var face = Faces[i];
            Faces[i] = face with { B = face.C, C = face.B, ColorB = face.ColorC, ColorC = face.ColorB };
        }

        return this;
    }

    private (float Bottom, float Height) HeightRange()
    {
        var bounds = Bounds;
        return (bounds.Min.Y, MathF.Max(bounds.Size.Y, 1e-5f));
    }
}
