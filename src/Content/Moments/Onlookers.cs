using Game.Units;

namespace Content.Moments;

/// <summary>Finds friendly units that are close enough to watch.</summary>
public static class Onlookers
{
    /// <returns>The bodies of the units, which have the animators.</returns>
    public static IReadOnlyList<SceneObject> Near(SceneObject sceneObject, float radius = 9) =>
    [
        .. sceneObject.Stage.FindAll<CharacterView>()
            .Where(unit => unit is { HasInit: true, IsEnemy: false, Animator: not null }
                && Vector3.Distance(unit.Transform.Position, sceneObject.Transform.Position) < radius)
            .Select(static unit => unit.Animator!.Object),
    ];
}
