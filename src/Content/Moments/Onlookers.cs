using Game.Units;

namespace Content.Moments;

/// <summary>Whoever is near enough to see what happens.</summary>
public static class Onlookers
{
    /// <returns>The bodies, which know the clips of people.</returns>
    public static IReadOnlyList<SceneObject> Near(SceneObject thing, float radius = 9) =>
    [
        .. thing.Stage.FindAll<CharacterView>()
            .Where(unit => unit is { HasInit: true, IsEnemy: false, Animator: not null }
                && Vector3.Distance(unit.Transform.Position, thing.Transform.Position) < radius)
            .Select(static unit => unit.Animator!.Object),
    ];
}
