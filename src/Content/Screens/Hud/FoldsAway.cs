using Game.Ui;

namespace Content.Screens;

/// <summary>Shows a counter for some seconds after its number has changed, and as long as the player looks for it.</summary>
internal sealed class FoldsAway(SceneObject counter, Text number, Func<bool> isLookedFor) : SceneComponent
{
    private const double Seconds = 10;

    private readonly PartSwitch _switch = new(counter);
    private string? _known;
    private double _end;

    protected override void OnUpdate()
    {
        // What it says at first is no news.
        if (_known is { Length: > 0 } && number.Value != _known)
            _end = Clock.UnscaledTime + Seconds;
        _known = number.Value;
        _switch.Set(Clock.UnscaledTime < _end || isLookedFor());
    }
}
