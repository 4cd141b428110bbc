/*
 * Measures one loop frame that combines moving objects, tweens and the entity benchmark. The
 * constructor adds 1,000 units with four parts each, 5,000 objects in all, and hooks
 * EntityFrame.Round into the tick phase, so that RunFrame covers everything.
 */
using Benchmarks.Entities;

namespace Benchmarks.Engine;

/// <summary>Everything that a crowded level computes in a frame before drawing.</summary>
public sealed class WholeFrame : Benchmark
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public WholeFrame()
    {
        var entities = new EntityFrame();
        _loop.On(LoopPhase.Tick, entities.Round);
        for (var i = 0; i < 1000; i++)
        {
            var unit = _loop.Stage.Add(new SceneObject("unit") { Components = { new Wanderer() } });
            for (var part = 0; part < 4; part++)
                unit.Add(new SceneObject("part"));
            // Every second unit moves its first part, which makes 500 tweens. They are looped to
            // be still running after the warm-up, which takes 500 / 30, about 17 seconds of game
            // time.
            if (i % 2 == 0)
                unit.Children[0].Transform.LocalMoveTo(Vector3.UnitY, 1).Eased(Ease.InOutSine).Looped(repeat: Repeat.Yoyo);
        }
    }

    public override string Name => "Whole frame: 5,000 objects, 500 tweens, 2,000 entities";

    public override string ExpectedResult => "under 1 ms, no allocation";

    public override int WarmUps => 500;

    public override void Round() => _loop.RunFrame(1 / 30.0);

    public override void Dispose() => _loop.Dispose();

    private sealed class Wanderer : SceneComponent
    {
        protected override void OnUpdate() => Transform.LocalPosition += Vector3.UnitX * Clock.Delta;
    }
}
