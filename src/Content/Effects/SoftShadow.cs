namespace Content.Effects;

/// <summary>
/// A dark disc on the ground, for machines on which real shadows are too slow.
/// <see cref="Game.Levels.FakeShadowController"/> activates it there.
/// </summary>
internal static class SoftShadow
{
    private static readonly Color Dusk = Color.Hex("#241C5A").WithAlpha(0.55f);

    public static SceneObject Of(float halfWidth, float halfDepth) => new("Shadow")
    {
        Active = false,
        // The shadow is above paving and uneven ground.
        Transform = { LocalPosition = new Vector3(0, 0.22f, 0) },
        Components = { new Halo(halfWidth, halfDepth, Dusk) { LiesFlat = true, Shine = 0, Softness = 0.6f } },
    };

    /// <summary>Returns a shadow that is one and a half times as wide as the mesh, since its edge is soft.</summary>
    public static SceneObject Of(Mesh mesh) => Of(mesh.Bounds.Size.X * 0.75f, mesh.Bounds.Size.Z * 0.75f);
}
