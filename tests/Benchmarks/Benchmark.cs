namespace Benchmarks;

/// <summary>One thing whose speed matters. Every class of this kind is measured when the program runs.</summary>
public abstract class Benchmark : IDisposable
{
    public abstract string Name { get; }

    /// <summary>What the figure should be in a quiet run, for the reader: "under 1 ms, no allocation".</summary>
    public abstract string Wanted { get; }

    public virtual int WarmUps => 50;

    public virtual int Rounds => 200;

    /// <summary>Work that each round needs but that is not measured.</summary>
    public virtual void BeforeRound()
    {
    }

    public abstract void Round();

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
