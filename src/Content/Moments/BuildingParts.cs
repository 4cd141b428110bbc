using System.Runtime.CompilerServices;

namespace Content.Moments;

/// <summary>
/// Takes any building apart. Piece 0 contains the walls and everything attached to them, piece 1 is the roof, and each
/// further piece stands next to the building or sticks out of it.
/// </summary>
public static class BuildingParts
{
    private const int MaxExtras = 5;

    private static readonly ConditionalWeakTable<Mesh, IReadOnlyList<MeshPiece>> Cache = [];

    public static IReadOnlyList<MeshPiece> Of(Mesh building) =>
        Cache.GetValue(building, static building => MeshPieces.Split(building, GroupBodies));

    private static int[] GroupBodies(IReadOnlyList<Bounds> bodies)
    {
        // The largest body near the ground is the main one. The added height makes up for platforms, which are flat but
        // carry the rest of the building.
        var main = bodies.Where(static body => body.Min.Y < 1.3f)
            .MaxBy(static body => body.Size.X * body.Size.Z * (body.Size.Y + 0.4f));
        var groups = new int[bodies.Count];
        var extras = new List<BodyGroup>();
        for (var i = 0; i < groups.Length; i++)
        {
            var body = bodies[i];
            var middle = bodies[i].Center;
            var isInside = middle.X > main.Min.X - 0.2f && middle.X < main.Max.X + 0.2f
                && middle.Z > main.Min.Z - 0.25f && middle.Z < main.Max.Z + 0.25f;
            var sticksOut = body.Size.X < 0.7f && body.Size.Z < 0.7f && body.Max.Y > main.Max.Y + 0.6f && body.Size.Y > 0.9f;
            if (isInside && !sticksOut)
                groups[i] = middle.Y < main.Max.Y ? 0 : 1;
            else
                BodyGroup.Add(extras, body, i);
        }

        var number = 2;
        foreach (var extra in extras.OrderByDescending(static extra => Volume(extra.Bounds)))
        {
            extra.Members.ForEach(member => groups[member] = number);
            // The smallest bodies share the last piece.
            number = Math.Min(number + 1, MaxExtras + 1);
        }

        return groups;
    }

    private static float Volume(Bounds body) => body.Size.X * body.Size.Y * body.Size.Z;
}
