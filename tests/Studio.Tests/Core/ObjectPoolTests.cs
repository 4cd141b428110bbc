/*
 * Checks the life of pooled items: made inactive in advance, activated by Spawn, and returned
 * through the release callback that Spark receives from the pool.
 */
using Core.Pools;

namespace Studio.Tests.Core;

public sealed class ObjectPoolTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Items_are_made_ahead_handed_out_on_and_taken_back_off()
    {
        var template = new Template<Spark>("Spark", () => new SceneObject { Components = { new Spark() } });
        var pool = new ObjectPool<Spark>(template, 2);
        var prepared = _loop.Stage.FindAll<Spark>(withInactive: true);
        Assert.Equal([false, false], prepared.Select(spark => spark.Object.Active));

        var first = pool.Spawn();
        var second = pool.Spawn();
        var third = pool.Spawn();
        // The prepared items are handed out from the end, and the third call finds none left, so
        // it gets a new one.
        Assert.Same(prepared[1], first);
        Assert.Same(prepared[0], second);
        Assert.DoesNotContain(third, prepared);

        var holder = _loop.Stage.Add(new SceneObject("holder"));
        // Gives the item a parent, so that the check after Finish can show that a release detaches
        // it.
        holder.Add(first.Object);

        first.Finish();
        Assert.Equal(1, first.Resets);
        Assert.False(first.Object.Active);
        Assert.Null(first.Object.Parent);

        Assert.Same(first, pool.Spawn());
        Assert.True(first.Object.Active);
    }

    private sealed class Spark : SceneComponent, IPoolable<Spark>
    {
        /// <summary>
        /// Set by the pool through SetRelease; Finish must not be called before that.
        /// </summary>
        private Action<Spark>? _release;

        public int Resets { get; private set; }

        public void SetRelease(Action<Spark> release) => _release = release;

        public void Reset() => Resets++;

        public void Finish() => _release!(this);
    }
}
