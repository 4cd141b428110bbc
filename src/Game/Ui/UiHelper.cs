namespace Game.Ui;

/// <summary>Shows objects for a limited time.</summary>
public sealed class UiHelper : SceneComponent
{
    private LoopTask? _delay;
    private bool _isBlocked;

    public IReadOnlyList<SceneObject> Objects { get; init; } = [];

    /// <summary>Seconds until the objects are hidden. Negative for never.</summary>
    public const float LifeTime = 2;

    public void SetBlocked(bool value) => _isBlocked = value;

    public void Activate()
    {
        if (_isBlocked)
            return;
        Show(true);
        StartDeactivate();
    }

    public void Deactivate()
    {
        if (!_isBlocked)
            Show(false);
    }

    /// <summary>Restarts the animations of the objects.</summary>
    public void DeactivateAndActivate()
    {
        Deactivate();
        Activate();
    }

    public void StartDeactivate()
    {
        _delay?.Kill();
        if (LifeTime >= 0)
            _delay = Loop.Timers.AfterUnscaled(LifeTime, Deactivate).EndWith(this);
    }

    private void Show(bool value)
    {
        foreach (var shown in Objects)
        {
            if (shown.Exists())
                shown.Active = value;
        }
    }
}
