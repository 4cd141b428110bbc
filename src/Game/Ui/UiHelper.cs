/*
 * Switches a set of objects on and hides them again through a timer that ignores the time scale,
 * so it also runs out while the game is paused. While blocked, the objects keep their current
 * visibility, even when the timer ends.
 */
namespace Game.Ui;

/// <summary>Shows objects for a limited time.</summary>
public sealed class UiHelper : SceneComponent
{
    /// <summary>Seconds until the objects are hidden.</summary>
    private const float LifeTime = 2;

    private LoopTask? _hideTimer;
    private bool _isBlocked;

    public IReadOnlyList<SceneObject> Objects { get; init; } = [];

    public void SetBlocked(bool isBlocked) => _isBlocked = isBlocked;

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
        // Without this, an older timer would hide the objects too early: activated at 0 and 1.5
        // seconds, they would vanish at 2 instead of 3.5.
        _hideTimer?.Kill();
        _hideTimer = Loop.Timers.AfterUnscaled(LifeTime, Deactivate).EndWith(this);
    }

    private void Show(bool areVisible)
    {
        foreach (var sceneObject in Objects)
        {
            // An object may have been destroyed since the list was set.
            if (sceneObject.Exists())
                sceneObject.Active = areVisible;
        }
    }
}
