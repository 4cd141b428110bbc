using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;

namespace Content.Models;

/// <summary>
/// What is left of a building while it would hide somebody: its yard with all that is low, and instead of walls and roof a
/// look into its largest room, as in a doll's house.
/// </summary>
public static class OpenHouse
{
    /// <summary>Units. What is higher hides him, and goes.</summary>
    public const float Belt = 1.1f;

    /// <summary>Units: higher than the stones of a forecourt, and no higher than any floor.</summary>
    private const float Flat = 0.18f;

    /// <summary>Units: no floor is higher, and no court goes round a house with less.</summary>
    private const float Step = 0.7f;

    /// <summary>Units: a narrower body is a post or a trunk.</summary>
    private const float NarrowestRoom = 1.6f;

    /// <summary>Units by which things stick out that hang on a wall.</summary>
    private const float OnWall = 0.25f;

    private const int Yard = 0, Walls = 1, Gone = -1;

    /// <param name="furnish">Gets the width and depth of the room and the colour of its walls.</param>
    public static Mesh Of(Mesh building, Func<float, float, Color, Shape> furnish)
    {
        var (room, floor, court) = (default(Bounds), 0f, default(Bounds));
        var pieces = MeshPieces.Split(building, bodies =>
        {
            var high = bodies.Where(static body => body.Max.Y > Belt).ToList();
            room = Widest(high.Where(static body => body.Min.Y < Step && MathF.Min(body.Size.X, body.Size.Z) > NarrowestRoom));
            // Of what has no walls, the largest floor.
            if (room == default)
                room = Widest(bodies.Except(high).Where(static body => body.Max.Y > Flat));
            // It may have a plinth, or stand on piles.
            var below = bodies.Where(body => body.Max.Y <= Belt && IsBelow(body, room)).ToList();
            floor = below.Select(static body => body.Max.Y).Append(room.Min.Y).Max();
            court = Widest(below.Where(body => body.Max.Y < Step && body.Size.X > room.Size.X + Step));
            return [.. bodies.Select(body => body.Max.Y <= Belt ? high.Exists(other => HangsOn(other, body)) ? Gone : Yard
                : body == room ? Walls : Gone)];
        });
        var color = pieces.FirstOrDefault(static piece => piece.Group == Walls) is { } walls ? ColorOf(walls.Mesh) : Palette.Wood;
        var inside = furnish(room.Size.X, room.Size.Z, color).At(room.Center with { Y = floor });
        if (court != default)
            inside.Add(BuildingModel.FlagsBelow(court));
        return Join($"{building.Name}, open",
        [
            .. pieces.Where(static piece => piece.Group == Yard).Select(static piece => piece.From(default).Mesh),
            inside.ToMesh($"{building.Name}, inside", Finish.Standing with { Darkening = 0.35f }),
        ]);
    }

    private static Bounds Widest(IEnumerable<Bounds> bodies) =>
        bodies.DefaultIfEmpty().MaxBy(static body => body.Size.X * body.Size.Z);

    private static bool IsBelow(Bounds body, Bounds room) => body.Min.X < room.Center.X && body.Max.X > room.Center.X
        && body.Min.Z < room.Center.Z && body.Max.Z > room.Center.Z && body.Size.X > room.Size.X / 2;

    /// <summary>Without what it hangs on it would float.</summary>
    private static bool HangsOn(Bounds high, Bounds low)
    {
        var aside = Vector3.Abs(low.Center - high.Center) - high.Size / 2;
        return high.Min.Y < low.Max.Y && high.Min.Y <= low.Min.Y && aside.X < OnWall && aside.Z < OnWall
            && low.Size.X * low.Size.Z < high.Size.X * high.Size.Z;
    }

    /// <summary>Brighter than outside, where the shade of the eaves lies on them.</summary>
    private static Color ColorOf(Mesh walls)
    {
        var sum = Vector4.Zero;
        foreach (var vertex in walls.Vertices)
            sum += Color.FromRgba8(vertex.Rgba8);
        sum /= walls.Vertices.Length;
        return Color.Lerp(new Color(sum.X, sum.Y, sum.Z), Palette.Plaster, 0.5f);
    }

    private static Mesh Join(string name, ReadOnlySpan<Mesh> parts)
    {
        var (vertices, indices) = (new List<Vertex>(), new List<ushort>());
        foreach (var part in parts)
        {
            var first = vertices.Count;
            vertices.AddRange(part.Vertices);
            indices.AddRange(part.Indices.Select(index => (ushort)(first + index)));
        }

        return new Mesh(name, [.. vertices], [.. indices]);
    }
}
