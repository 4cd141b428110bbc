namespace Benchmarks;

/// <summary>Base class of all benchmarks. The program runs each class that derives from it.</summary>
public abstract class Benchmark : IDisposable
{
    public abstract string Name { get; }

    /// <summary>
    /// Expected result on a machine that does nothing else, shown beside the measured one: "under 1 ms, no allocation".
    /// </summary>
    public abstract string ExpectedResult { get; }

    public virtual int WarmUps => 50;

    public virtual int Rounds => 200;

    /// <summary>Preparation for a round, which isn't measured.</summary>
    public virtual void BeforeRound()
    {
    }

    /// <summary>What is measured.</summary>
    public abstract void Round();

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
