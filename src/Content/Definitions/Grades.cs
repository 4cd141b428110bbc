using Engine.Drawing;
using Engine.Scenes;

namespace Content.Definitions;

/// <summary>The ranks of equipment, from plain to precious.</summary>
internal static class Grades
{
    public static readonly IReadOnlyList<string> Rarities = ["Normal", "Rare", "Epic", "Legendary"];

    /// <summary>The shine of steel, of silver with a touch of violet, and of gold.</summary>
    private static readonly Color[] Shine =
        [Color.Clear, Color.Hex("#5FA8FF40"), Color.Hex("#B56BFF50"), Color.Hex("#FFC62E80")];

    public static SceneObject Refine(SceneObject thing, int grade)
    {
        if (thing.Get<MeshRenderer>() is { } renderer)
            renderer.Material = renderer.Material with { Glow = Shine[grade] };
        foreach (var child in thing.Children)
            Refine(child, grade);
        return thing;
    }
}
