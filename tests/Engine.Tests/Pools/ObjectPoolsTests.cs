/*
 * Checks that pooled objects come back in the state in which their template builds them, and that
 * they don't outlive their scene. One object goes through taking, returning and taking again,
 * while a counter shows how many were really built.
 */
using System.Numerics;
using Engine.Loop;
using Engine.Pools;
using Engine.Scenes;

namespace Engine.Tests.Pools;

public sealed class ObjectPoolsTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Objects_are_used_again_as_they_were_built_until_their_scene_goes()
    {
        var built = 0;
        var coin = new Template("Coin", () =>
        {
            built++;
            return new SceneObject { Transform = { LocalScale = new(2, 2, 2) } };
        });
        var pools = _loop.Module<ObjectPools>();
        var chest = _loop.Stage.Add(new SceneObject("chest"));

        var first = pools.Take(coin, chest);
        // Spoils the scale, so that the next Take has to restore the 2 that the template sets.
        first.Transform.LocalScale = Vector3.Zero;
        pools.Return(first);
        // The second return must change nothing. If the object were pooled twice, the next two
        // calls of Take would both hand it out.
        pools.Return(first);
        Assert.False(first.IsActiveInHierarchy);
        Assert.Same(first, pools.Take(coin));
        // Taken without a parent, the object must no longer hang under the chest.
        Assert.Equal((null, new Vector3(2), true), (first.Parent, first.Transform.LocalScale, first.IsActiveInHierarchy));
        Assert.NotSame(first, pools.Take(coin));

        // Puts an idle object into the pool, so that loading the scene has one to clear away.
        pools.Return(first);
        _loop.Stage.Catalog.Add("next", _ => { });
        _loop.Stage.Load("next");
        var fresh = pools.Take(coin);
        Assert.True(fresh.Exists() && fresh != first);
        // The fourth is the template's sample.
        Assert.Equal(4, built);
    }
}
