using Engine.Drawing;
using Engine.Scenes;
using Game.Models.Inventory;

namespace Content.Definitions;

/// <summary>The ranks of equipment, from plain to precious.</summary>
internal static class Grades
{
    public static readonly IReadOnlyList<RarityItemData> All =
    [
        new() { Rarity = "Normal", Color = Color.Hex("#B9C4CE") },
        new() { Rarity = "Rare", Color = Color.Hex("#4C9BE8") },
        new() { Rarity = "Epic", Color = Color.Hex("#B06BE3") },
        new() { Rarity = "Legendary", Color = Color.Hex("#F5B83D") },
    ];

    /// <summary>How strongly each rank shines in its colour.</summary>
    private static readonly float[] Shine = [0, 0.25f, 0.31f, 0.5f];

    public static SceneObject Refine(SceneObject thing, int grade)
    {
        if (thing.Get<MeshRenderer>() is { } renderer)
            renderer.Material = renderer.Material with { Glow = All[grade].Color.WithAlpha(Shine[grade]) };
        foreach (var child in thing.Children)
            Refine(child, grade);
        return thing;
    }
}
