/*
 * Checks pooled effects and delayed events on a cart in the stage. Effects are spawned by a
 * behaviour, by an animation node or straight from VfxPool, and return to the pool when their
 * lifetime ends or they are disposed. The tests compare object identity to see whether an effect
 * was reused. Delayed events are checked by the frame in which they run.
 */
using Game.Utils.ZindleAnimatorNodes;
using Zindle.Events;
using Zindle.Vfx;

namespace Studio.Tests.Zindle;

public sealed class VfxTests : IDisposable
{
    private static readonly Template<VfxObject> Dust =
        new("Dust", () => new SceneObject { Components = { new VfxObject { LifeTime = 0.5f } } });

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly SceneObject _cart;

    public VfxTests() => _cart = _loop.Stage.Add(new SceneObject("cart") { Transform = { LocalPosition = Vector3.UnitX } });

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void An_effect_appears_at_its_parent_lives_its_time_and_is_used_again()
    {
        var player = _cart.Add(new ZVfxPlayBehavior { Template = Dust, PlayDelay = 0.1f, AttachToParent = true });

        player.Play();
        // Playing again during the delay must not create a second effect.
        player.Play();
        _loop.RunVirtual(0.2);

        var effect = Assert.Single(_loop.Stage.FindAll<VfxObject>());
        Assert.Equal(_cart, effect.Object.Parent);
        Assert.Equal(Vector3.UnitX, effect.Transform.Position);

        // If it is played again halfway through, its lifetime starts again.
        _loop.RunVirtual(0.3);
        effect.Play();
        _loop.RunVirtual(0.3);
        // About 0.7 seconds have passed since it appeared, more than its lifetime of 0.5, so it is
        // active only because playing it restarted the count.
        Assert.True(effect.Object.Active);

        _loop.RunVirtual(0.3);
        Assert.False(effect.Object.Active);
        // Back in the pool it is detached, so it does not depend on the cart any longer.
        Assert.Null(effect.Object.Parent);

        // A node of an animation takes the same effect again.
        var node = new CreateVfxEffectNode { Template = Dust }.Create();
        node.Initialize(_cart.Transform);
        node.OnBegin(_cart.Transform);
        node.OnUpdate(1, _cart.Transform);
        Assert.True(effect.Object.Active);

        // The effect that was released first is reused first.
        var other = VfxPool.Instance.Spawn(Dust);
        effect.Dispose();
        other.Dispose();
        Assert.Equal([effect, other], [VfxPool.Instance.Spawn(Dust), VfxPool.Instance.Spawn(Dust)]);
    }

    [Fact]
    public void An_effect_that_is_destroyed_with_its_parent_never_returns()
    {
        var effect = VfxPool.Instance.Spawn(Dust);
        _cart.Add(effect.Object);
        _cart.Destroy();

        // Its time can end before the objects of this frame are removed.
        effect.Dispose();
        Assert.NotSame(effect, VfxPool.Instance.Spawn(Dust));
    }

    /// <summary>
    /// At 30 frames a second the delay of 1 second takes 30 frames, and the second call comes after
    /// 6, so a restarted event runs in frame 36. Without a reset the repeated call is ignored and A
    /// runs in frame 30. Unless events may run in parallel, another name replaces the waiting one,
    /// and even an unknown name cancels it.
    /// </summary>
    [Theory]
    [InlineData(true, false, "A", "A", "36 A")]
    [InlineData(false, false, "A", "A", "30 A")]
    [InlineData(true, false, "A", "B", "36 B")]
    [InlineData(true, true, "A", "B", "30 A, 36 B")]
    [InlineData(true, false, "A", "unknown", "")]
    public void Delayed_events_replace_each_other_or_run_side_by_side(bool resets, bool parallel, string first,
        string second, string expected)
    {
        var diary = new List<string>();
        var events = _cart.Add(new ZDelayedEventsBehavior
        {
            ResetTimer = resets,
            AllowParallelEvents = parallel,
            Events = [new("A", 1, () => Note("A")), new("B", 1, () => Note("B"))],
        });
        Engine.Logging.Log.ToConsole = false;

        events.Invoke(first);
        _loop.RunVirtual(0.2);
        events.Invoke(second);
        _loop.RunVirtual(2);

        Assert.Equal(expected, string.Join(", ", diary));

        void Note(string text) => diary.Add($"{_loop.Clock.Frame} {text}");
    }
}
