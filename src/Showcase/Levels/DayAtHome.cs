using Content.Levels;

namespace Showcase.Levels;

/// <summary>The home level from a misty morning until the lamps are lit in the evening.</summary>
public sealed class DayAtHome : Exhibit
{
    /// <summary>Number of steps into which the day is divided.</summary>
    private const int StepCount = 12;

    private readonly HomeView _home = new();
    private Scene _scene = null!;

    public override string Group => "Levels";

    public override void Build(Scene scene)
    {
        _scene = scene;
        _home.Build(scene);
        Show(0);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
        Enumerable.Range(0, StepCount)
            .Select(step => new ExhibitStep($"{step * 24 / StepCount:00}", () => Show(step / (float)StepCount), 0.2f));

    /// <param name="time">Fraction of the day that has passed, from 0 to 1.</param>
    private void Show(float time) => HomeSkies.At(time)
        .ApplyTo(_scene.Stage.Loop.Module<Daylight>(), _scene.Stage.FindAll<WaterSurface>());
}
