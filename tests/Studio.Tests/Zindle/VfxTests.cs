using Engine.Loop;
using Engine.Scenes;
using Zindle.Vfx;

namespace Studio.Tests.Zindle;

public sealed class VfxTests : IDisposable
{
    private static readonly Template<VfxObject> Dust =
        new("Dust", () => new SceneObject { Components = { new VfxObject { LifeTime = 0.5f } } });

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void An_effect_lives_its_time_and_is_used_again()
    {
        VfxPool.Instance.Prepare(Dust, 1);
        var effect = Assert.Single(_loop.Stage.FindAll<VfxObject>(withInactive: true));
        Assert.Same(effect, VfxPool.Instance.Spawn(Dust));
        _loop.Stage.Add(new SceneObject("cart")).Add(effect.Object);
        effect.Play();
        _loop.RunVirtual(0.3);

        // Played again half way, it lives its whole time from then on.
        effect.Play();
        _loop.RunVirtual(0.3);
        Assert.True(effect.Object.Active);
        _loop.RunVirtual(0.3);
        Assert.Equal((false, null), (effect.Object.Active, effect.Object.Parent));
        Assert.Same(effect, VfxPool.Instance.Spawn(Dust));
        Assert.NotSame(effect, VfxPool.Instance.Spawn(Dust));
    }
}
