using Content.Levels;
using Showcase.Battle;

namespace Benchmarks.Game;

/// <summary>Forty soldiers marching towards forty raiders.</summary>
public class MarchFrame : Benchmark
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public MarchFrame()
    {
        var clash = new Clash();
        _loop.Stage.Catalog.Add(clash.Name, clash.Build);
        _loop.Stage.Load(clash.Name);
        _loop.RunVirtual(AutomaticSquads.DelaySeconds + Lead);
    }

    public override string Name => "Battle, 40 against 40, on the march";

    public override string ExpectedResult => "under 2 ms, no allocation";

    public override int WarmUps => 1;

    public override int Rounds => 8;

    /// <summary>Seconds from the start of the battle to the first measured frame.</summary>
    protected virtual double Lead => 0.2;

    public override void Round() => _loop.RunFrame(1 / 30.0);

    public override void Dispose()
    {
        _loop.Dispose();
        base.Dispose();
    }
}

/// <summary>The same battle after the two sides have met.</summary>
public sealed class FightFrame : MarchFrame
{
    public override string Name => "Battle, 40 against 40, in the thick of it";

    public override string ExpectedResult => "under 2 ms";

    public override int Rounds => 100;

    protected override double Lead => 4;
}
