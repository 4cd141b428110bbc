/*
 * Turns one staged heap into a solid model per level and hands them to Outpost.Build, which ties
 * the level shown to the porters' building at home.
 */
using Content.Models;

namespace Content.Outposts;

/// <summary>Provisions that the porters from home have unloaded. There are more with each level of their house.</summary>
internal static class Provisions
{
    /// <summary>
    /// Each level takes two more parts, from two at level 1 to all eight at level 4, so a part must
    /// come after the one it rests on.
    /// </summary>
    private static readonly StagedModel Heap = new("Provisions", 1, 4, static level => new Shape
    {
        new Shape[]
        {
            Parts.Crate(0.7f), Parts.Sack(0.7f, Palette.Linen).At(-0.75f, 0, -0.1f),
            Parts.Barrel(0.8f).At(0.85f, 0, 0.15f), Parts.Crate(0.55f).Turn(25).At(0.05f, 0.7f, 0),
            Parts.Barrel(0.7f).At(0.3f, 0, 0.85f), Parts.Sack(0.6f, Palette.Cloth).At(-0.6f, 0, 0.7f),
            Parts.Crate(0.6f).Turn(-12).At(1.6f, 0, -0.1f), Parts.Sack(0.6f, Palette.Linen).At(0.85f, 0.8f, 0.15f),
        }.Take(2 * level),
    });

    public static SceneObject Build()
    {
        var models = Enumerable.Range(1, Heap.Last).Select(static level => Outpost.Solid(Heap[level]));
        // Level 0 matches no model, so every heap starts hidden and the outpost inactive.
        return Outpost.Build("BuildingPorters", [.. models], roles: [], parts: [], level: 0, hasHomeLevel: true);
    }
}
