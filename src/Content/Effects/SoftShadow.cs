namespace Content.Effects;

/// <summary>A dark disc on the ground that stands in for a shadow. The game switches it on where it is wanted.</summary>
internal static class SoftShadow
{
    private static readonly Color Dusk = Color.Hex("#241C5A").WithAlpha(0.55f);

    /// <param name="width">Half of it, like the depth.</param>
    public static SceneObject Of(float width, float depth) => new("Shadow")
    {
        Active = false,
        // High enough for paving, and ground that isn't quite level.
        Transform = { LocalPosition = new Vector3(0, 0.22f, 0) },
        Components = { new Halo(width, depth, Dusk) { LiesFlat = true, Shine = 0, Softness = 0.6f } },
    };

    /// <summary>A little wider than what stands there.</summary>
    public static SceneObject Of(Mesh mesh) => Of(mesh.Bounds.Size.X * 0.75f, mesh.Bounds.Size.Z * 0.75f);
}
