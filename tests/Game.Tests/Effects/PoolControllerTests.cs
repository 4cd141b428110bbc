/*
 * Checks that the pool reuses effects that have ended and keeps those alive whose parent is
 * destroyed. Each test gets a village of its own with a started level, and takes the pool from its
 * container.
 */
using Game.Effects;
using Game.Tests.Buildings;

namespace Game.Tests.Effects;

public sealed class PoolControllerTests : IDisposable
{
    private static readonly Template Sparks = new("sparks", static () => new SceneObject());

    private readonly Village _village = new();

    public PoolControllerTests() => _village.StartLevel();

    private PoolController Pools => _village.Container.Get<PoolController>();

    public void Dispose() => _village.Dispose();

    [Fact]
    public void Effects_are_used_again_and_only_as_many_are_kept_as_were_planned()
    {
        // All six are requested before any time passes, so none can be a reused one.
        var effects = Enumerable.Range(0, 6).Select(_ => Pools.SpawnSceneObject(Sparks, root: null, lifeTime: 1)).ToArray();
        _village.Play(1.1);
        Assert.All(effects, static effect => Assert.False(effect!.Active));

        // The pool keeps five of the six.
        Assert.Single(effects, static effect => !effect.Exists());

        Assert.Contains(Pools.SpawnSceneObject(Sparks, root: null, lifeTime: 1), effects);
    }

    [Fact]
    public void An_effect_outlives_the_one_it_was_played_on()
    {
        var hero = _village.Add(new SceneObject("hero") { Transform = { LocalPosition = new(3, 0, 0) } });
        var effect = Pools.SpawnSceneObject(Sparks, hero.Transform, lifeTime: 2)!;

        // The effect has to be released before its parent is destroyed. After 1 of its 2 seconds
        // it must still be active, at the place where the hero stood.
        PoolController.ClearPoolObjects(hero.Transform);
        hero.Destroy();
        _village.Play(1);

        Assert.True(effect.IsActiveInHierarchy);
        Assert.Equal(3, effect.Transform.Position.X);
    }
}
