namespace Game.Buildings;

/// <summary>
/// The changes to a model at one level. All entries up to the current level are applied in order, so each has to hide what
/// earlier ones have shown.
/// </summary>
public sealed class LevelViewVo
{
    public IReadOnlyList<SceneObject> ShowGeometry { get; init; } = [];

    public IReadOnlyList<SceneObject> HideGeometry { get; init; } = [];

    /// <summary>The templates that are instantiated at this level. Instances of other templates are removed.</summary>
    public IReadOnlyList<Template> InstantiateTemplates { get; init; } = [];

    /// <summary>Creates one entry for each object. Each shows its own object and hides all others.</summary>
    public static IReadOnlyList<LevelViewVo> OneByOne(params SceneObject[] models) =>
    [
        .. models.Select(model => new LevelViewVo
        {
            ShowGeometry = [model],
            HideGeometry = [.. models.Where(other => other != model)],
        }),
    ];
}
