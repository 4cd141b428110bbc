using Core.Pools;

namespace Studio.Tests.Core;

public sealed class ObjectPoolTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Items_are_made_ahead_handed_out_on_and_taken_back_off()
    {
        var pool = new ObjectPool<Spark>(new Template<Spark>("Spark", () => new SceneObject { Components = { new Spark() } }), 2);
        var made = _loop.Stage.FindAll<Spark>(withInactive: true);
        Assert.Equal([false, false], made.Select(spark => spark.Object.Active));

        var holder = _loop.Stage.Add(new SceneObject("holder"));
        var out1 = pool.Spawn();
        Assert.Same(made[1], out1);
        Assert.Equal([made[0], null], new[] { pool.Spawn(), pool.Spawn() }.Select(spark => made.Contains(spark) ? spark : null));

        holder.Add(out1.Object);
        out1.Finish();
        Assert.Equal(1, out1.Resets);
        Assert.False(out1.Object.Active);
        Assert.Null(out1.Object.Parent);
        Assert.Same(out1, pool.Spawn());
        Assert.True(out1.Object.Active);
    }

    private sealed class Spark : SceneComponent, IPoolable<Spark>
    {
        private Action<Spark>? _release;

        public int Resets { get; private set; }

        public void SetRelease(Action<Spark> release) => _release = release;

        public void Reset() => Resets++;

        public void Finish() => _release!(this);
    }
}
