/*
 * Checks that removing many components neither skips nor doubles the updates of those that stay.
 * Sixty counters run, two thirds of them are destroyed, and the rest run on.
 */
namespace Engine.Tests.Scenes;

public sealed class ComponentCallTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Those_that_stay_are_called_once_a_frame_after_many_others_have_gone()
    {
        var counters = Enumerable.Range(0, 60).Select(_ => _loop.Stage.Add(new SceneObject()).Add(new Counter()))
            .ToList();
        // Keeps every third, so 20 stay and 40 go, with gaps spread over the whole list.
        var remaining = counters.Where((_, i) => i % 3 == 0).ToList();
        var destroyed = counters.Except(remaining).ToList();

        _loop.RunVirtual(0.1);
        destroyed.ForEach(static counter => counter.Object.Destroy());
        _loop.RunVirtual(0.1);

        // Each run of 0.1 seconds makes 3 updates. Those that stay reach 3 + 3 = 6, and the
        // destroyed ones keep the 3 of the first run.
        Assert.All(remaining, static counter => Assert.Equal(6, counter.Updates));
        Assert.All(destroyed, static counter => Assert.Equal(3, counter.Updates));
    }

    private sealed class Counter : SceneComponent
    {
        public int Updates { get; private set; }

        protected override void OnUpdate() => Updates++;
    }
}
