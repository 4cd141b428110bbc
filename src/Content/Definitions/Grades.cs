using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Game.Equipment;

namespace Content.Definitions;

/// <summary>The ranks of equipment, from plain to precious.</summary>
internal static class Grades
{
    public static readonly IReadOnlyList<RarityItemData> All =
    [
        new() { Rarity = "Normal", Color = Color.Hex("#B9C4CE"), Skin = Tone.Ranks[0].Cell },
        new() { Rarity = "Rare", Color = Color.Hex("#4C9BE8"), Skin = Tone.Ranks[1].Cell },
        new() { Rarity = "Epic", Color = Color.Hex("#B06BE3"), Skin = Tone.Ranks[2].Cell },
        new() { Rarity = "Legendary", Color = Color.Hex("#F5B83D"), Skin = Tone.Ranks[3].Cell },
    ];

    /// <summary>How strongly each rank shines in its colour.</summary>
    private static readonly float[] Shine = [0, 0.14f, 0.18f, 0.3f];

    public static SceneObject Refine(SceneObject thing, int grade, float shine = -1)
    {
        if (thing.Get<MeshRenderer>() is { } renderer)
            renderer.Material = renderer.Material with { Glow = All[grade].Color.WithAlpha(shine < 0 ? Shine[grade] : shine) };
        foreach (var child in thing.Children)
            Refine(child, grade, shine);
        return thing;
    }
}
