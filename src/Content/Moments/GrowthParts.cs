using System.Runtime.CompilerServices;
using Content.Clips;
using Content.Models;

namespace Content.Moments;

/// <summary>Compares the models of two levels to find what is new on a building.</summary>
/// <param name="Core">The part that existed before and doesn't move.</param>
/// <param name="OldTowers">The existing towers, from left to right.</param>
/// <param name="NewParts">The new parts, starting with those on the ground.</param>
/// <param name="Cloths">
/// Pennants and banners with the clips that unfurl them. Their origin is where they are attached.
/// </param>
internal sealed record GrowthParts(MeshPiece Core, IReadOnlyList<MeshPiece> OldTowers, IReadOnlyList<MeshPiece> NewParts,
    IReadOnlyList<(MeshPiece Cloth, Clip Clip)> Cloths)
{
    // Numbers of the groups into which the bodies of a building are sorted.
    private const int CoreGroup = 0;
    private const int FirstTower = 1;
    private const int RoofTower = 5;
    private const int FirstNew = 10;

    /// <summary>
    /// Maximum distance by which a part may have moved or grown to count as the same one, in world units.
    /// </summary>
    private const float Tolerance = 0.5f;

    private static readonly ConditionalWeakTable<Mesh, GrowthParts> Cache = [];

    public static GrowthParts Of(Mesh oldModel, Mesh newModel) =>
        Cache.GetValue(newModel, _ => Compare(oldModel, newModel));

    private static GrowthParts Compare(Mesh oldModel, Mesh newModel)
    {
        var (building, cloths) = MeshPieces.Take(newModel, ModelPieces.Cloth);
        var pieces = MeshPieces.Split(building, bodies => GroupBodies(bodies, oldModel));
        var clothPieces = cloths is null ? [] : MeshPieces.Split(cloths.From(Vector3.Zero).Mesh, BodyGroup.GroupTouching);
        return new GrowthParts(
            Core: pieces.First(static piece => piece.Group == CoreGroup),
            OldTowers: [.. pieces.Where(static piece => piece.Group is >= FirstTower and < FirstNew)
                .OrderByDescending(static piece => piece.Foot.X)],
            NewParts: [.. pieces.Where(static piece => piece.Group >= FirstNew)],
            Cloths: [.. clothPieces.Select(Attach)]);
    }

    /// <summary>A pennant is attached to a pole at its side, a banner at its upper edge.</summary>
    private static (MeshPiece Cloth, Clip Clip) Attach(MeshPiece piece)
    {
        var size = piece.Mesh.Bounds.Size;
        return size.Y > size.X
            ? (piece.From(piece.Foot + new Vector3(0, size.Y, 0)), ObjectClips.Unroll)
            : (piece.From(piece.Foot - new Vector3(size.X / 2, 0, 0)), ObjectClips.Unfurl);
    }

    private static int[] GroupBodies(IReadOnlyList<Bounds> bodies, Mesh oldModel)
    {
        var oldBodies = MeshPieces.BoundsOf(oldModel, MeshPieces.FindBodies(oldModel)).Values;
        var groups = new int[bodies.Count];
        var newParts = new List<BodyGroup>();
        for (var i = 0; i < groups.Length; i++)
        {
            var body = bodies[i];
            if (oldBodies.Any(other => IsSame(other, body)))
                groups[i] = TowerOf(body);
            else
                BodyGroup.Add(newParts, body, i);
        }

        var number = FirstNew;
        foreach (var part in newParts.OrderBy(static part => part.Bounds.Min.Y > 1)
            .ThenByDescending(static part => part.Bounds.Center.Z))
        {
            part.Members.ForEach(member => groups[member] = number);
            number++;
        }

        return groups;
    }

    /// <summary>
    /// Returns the group of a tower at one of the corners or on the roof. Everything else belongs to the core.
    /// </summary>
    private static int TowerOf(Bounds body)
    {
        var middle = body.Center;
        var isAtCorner = MathF.Abs(middle.X) is > 1.85f and < 4.2f && body.Size.X < 2.6f && MathF.Abs(middle.Z) > 0.8f;
        if (isAtCorner)
            return FirstTower + (middle.X > 0 ? 1 : 0) + (middle.Z > 0 ? 2 : 0);

        var isOnRoof = body.Min.Y > 3.4f && MathF.Abs(middle.X) < 1.8f && MathF.Abs(middle.Z) < 1.8f;
        return isOnRoof ? RoofTower : CoreGroup;
    }

    private static bool IsSame(Bounds a, Bounds b) =>
        Vector3.Distance(a.Center, b.Center) < Tolerance && Vector3.Distance(a.Size, b.Size) < Tolerance;
}
