namespace Benchmarks.Engine;

/// <summary>Headless play-throughs wait a lot: waiting must cost next to nothing.</summary>
public sealed class EmptyHour : Benchmark
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public override string Name => "One virtual hour of an empty level";

    public override string Wanted => "under 10 s";

    public override int WarmUps => 1;

    public override int Rounds => 3;

    public override void Round() => _loop.RunVirtual(3600);

    public override void Dispose() => _loop.Dispose();
}
