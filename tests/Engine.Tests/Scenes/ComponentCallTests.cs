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
        _loop.RunVirtual(0.1);
        foreach (var counter in counters.Where((_, i) => i % 3 > 0))
            counter.Object.Destroy();

        _loop.RunVirtual(0.1);

        Assert.All(counters.Where((_, i) => i % 3 == 0), counter => Assert.Equal(6, counter.Updates));
        Assert.All(counters.Where((_, i) => i % 3 > 0), counter => Assert.Equal(3, counter.Updates));
    }

    private sealed class Counter : SceneComponent
    {
        public int Updates { get; private set; }

        protected override void OnUpdate() => Updates++;
    }
}
