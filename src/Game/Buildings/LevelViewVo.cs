namespace Game.Buildings;

/// <summary>
/// What changes in a look when it reaches a level. Entries are applied one after the other up to the level, so each
/// hides what the ones before it showed.
/// </summary>
public sealed class LevelViewVo
{
    public IReadOnlyList<SceneObject> ShowGeometry { get; init; } = [];

    public IReadOnlyList<SceneObject> HideGeometry { get; init; } = [];

    /// <summary>What has to stand below the templates' root at this level. All else there goes.</summary>
    public IReadOnlyList<Template> InstantiateTemplates { get; init; } = [];

    /// <summary>One entry a look: each shows its own and hides all others, whichever level comes before it.</summary>
    public static IReadOnlyList<LevelViewVo> OneByOne(params SceneObject[] looks) =>
    [
        .. looks.Select(look => new LevelViewVo
        {
            ShowGeometry = [look],
            HideGeometry = [.. looks.Where(other => other != look)],
        }),
    ];
}
