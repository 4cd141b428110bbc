/*
 * Measures a frame in which 100 animated units switch between two looped clips that they share.
 * The constructor builds the units, BeforeRound changes the walking flag of one unit outside the
 * measured time, and Round runs the frame that reacts to it.
 */
namespace Benchmarks.Engine;

public sealed class AnimatedCrowd : Benchmark
{
    private static readonly string[] Parts = ["Body", "Head", "ArmLeft", "ArmRight", "LegLeft", "LegRight", "Tool"];
    private static readonly Clip Idle = CreateSwing("Idle", 2);
    private static readonly Clip Walk = CreateSwing("Walk", 0.7f);

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<StateAnimator> _crowd = [];
    private int _frame;

    public AnimatedCrowd()
    {
        for (var i = 0; i < 100; i++)
        {
            var animator = new StateAnimator
            {
                new AnimatorLayer("Body") { new("idle", Idle), new("walk", Walk) { While = "walking" } },
            };
            var unit = _loop.Stage.Add(new SceneObject("unit") { Components = { animator } });
            // The children carry the names by which CreateSwing addresses its tracks.
            foreach (var part in Parts)
                unit.Add(new SceneObject(part));
            _crowd.Add(animator);
        }
    }

    public override string Name => "Frame with 100 animated units of 7 parts";

    public override string ExpectedResult => "under 0.5 ms, no allocation";

    public override int WarmUps => 500;

    public override void BeforeRound()
    {
        // One unit after the other starts to walk, and then to stand still again.
        var unit = _crowd[_frame % _crowd.Count];
        _frame++;
        // The counter is already raised here: counts 1 to 99 make units 0 to 98 walk, and 101 to
        // 199 stop them again. Unit 99 goes the other way, as 100 stops it and 200 makes it walk.
        unit.SetBool("walking", _frame % 200 < 100);
    }

    public override void Round() => _loop.RunFrame(1 / 30.0);

    public override void Dispose() => _loop.Dispose();

    private static Clip CreateSwing(string name, float seconds)
    {
        var clip = new Clip(name, seconds, loops: true);
        foreach (var part in Parts)
        {
            // The last key of each track repeats the first, so that a swing ends as it began.
            clip[part].Turn.Add(0, 30);
            clip[part].Turn.Add(0.5f, -30);
            clip[part].Turn.Add(1, 30);
            clip[part].Move.Add(0, 0);
            clip[part].Move.Add(0.5f, 0.1f);
            clip[part].Move.Add(1, 0);
        }

        return clip;
    }
}
