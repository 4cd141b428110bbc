using System.Runtime.CompilerServices;

namespace Content.Moments;

/// <summary>
/// Takes any building apart without knowing it: 0 are its walls with all that hangs on them, 1 is its roof, and each
/// further piece is something that stands beside it or sticks out of it.
/// </summary>
public static class BuildingParts
{
    private const int MostExtras = 5;

    private static readonly ConditionalWeakTable<Mesh, IReadOnlyList<MeshPiece>> Known = [];

    public static IReadOnlyList<MeshPiece> Of(Mesh building) =>
        Known.GetValue(building, static building => MeshPieces.Split(building, Sort));

    private static int[] Sort(IReadOnlyList<Bounds> bodies)
    {
        // The largest body near the ground is the house itself. A bed or a platform counts for what stands on it.
        var house = bodies.Where(static body => body.Min.Y < 1.3f)
            .MaxBy(static body => body.Size.X * body.Size.Z * (body.Size.Y + 0.4f));
        var groups = new int[bodies.Count];
        var extras = new List<(Bounds Bounds, List<int> Bodies)>();
        for (var i = 0; i < groups.Length; i++)
        {
            var (body, middle) = (bodies[i], bodies[i].Center);
            var isInside = middle.X > house.Min.X - 0.2f && middle.X < house.Max.X + 0.2f && middle.Z > house.Min.Z - 0.25f
                && middle.Z < house.Max.Z + 0.25f;
            var sticksOut = body.Size.X < 0.7f && body.Size.Z < 0.7f && body.Max.Y > house.Max.Y + 0.6f && body.Size.Y > 0.9f;
            if (isInside && !sticksOut)
                groups[i] = middle.Y < house.Max.Y ? 0 : 1;
            else
                Bodies.Add(extras, body, i);
        }

        var number = 2;
        foreach (var (_, members) in extras.OrderByDescending(static extra => Volume(extra.Bounds)))
        {
            members.ForEach(member => groups[member] = number);
            number = Math.Min(number + 1, MostExtras + 1);
        }

        return groups;
    }

    private static float Volume(Bounds body) => body.Size.X * body.Size.Y * body.Size.Z;
}
