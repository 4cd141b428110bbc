namespace Benchmarks.Engine;

/// <summary>Simulated playthroughs spend much of their time waiting, so an idle level must cost almost nothing.</summary>
public sealed class EmptyHour : Benchmark
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public override string Name => "One virtual hour of an empty level";

    public override string ExpectedResult => "under 10 s";

    public override int WarmUps => 1;

    public override int Rounds => 3;

    public override void Round() => _loop.RunVirtual(3600);

    public override void Dispose() => _loop.Dispose();
}
