using Game.Ui;

namespace Content.Screens;

/// <summary>
/// Shows a counter for a few seconds after its value has changed, and while <paramref name="isForced"/> returns true.
/// </summary>
internal sealed class AutoHide(SceneObject counter, Text number, Func<bool> isForced) : SceneComponent
{
    private const double Seconds = 10;

    private readonly PartSwitch _switch = new(counter);
    private string? _lastValue;
    private double _end;

    protected override void OnUpdate()
    {
        // The first value isn't a change.
        if (_lastValue is { Length: > 0 } && number.Value != _lastValue)
            _end = Clock.UnscaledTime + Seconds;
        _lastValue = number.Value;
        _switch.Set(Clock.UnscaledTime < _end || isForced());
    }
}
