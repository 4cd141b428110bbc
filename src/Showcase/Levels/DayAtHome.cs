using Content.Levels;

namespace Showcase.Levels;

/// <summary>The home level from a misty morning until the lamps are lit in the evening.</summary>
public sealed class DayAtHome : Exhibit
{
    private const int Hours = 12;

    private readonly HolmView _holm = new();
    private Scene _scene = null!;

    public override string Group => "Levels";

    public override void Build(Scene scene)
    {
        _scene = scene;
        _holm.Build(scene);
        Show(0);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
        Enumerable.Range(0, Hours)
            .Select(hour => new ExhibitStep($"{hour * 24 / Hours:00}", () => Show(hour / (float)Hours), 0.2f));

    private void Show(float hour) => HomeSkies.At(hour)
        .Shine(_scene.Stage.Loop.Module<Daylight>(), _scene.Stage.FindAll<WaterSurface>());
}
