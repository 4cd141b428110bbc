using Zindle.Scheduler;

namespace Zindle.Vfx;

/// <summary>Plays an effect, at once or after a delay.</summary>
public sealed class ZVfxPlayBehavior : SceneComponent
{
    private TaskDisposable _timerDisposable = TaskDisposable.Empty;

    /// <summary>Seconds before the effect is played.</summary>
    public float PlayDelay { get; init; }

    /// <summary>Where the effect appears. By default, at this component's object.</summary>
    public Transform? Parent { get; init; }

    public bool AlignWithParent { get; init; }

    public bool AttachToParent { get; init; }

    public Template<VfxObject>? Template { get; init; }

    public void Play()
    {
        if (Template is null)
        {
            Log.Error($"No effect template is set on {Object.GetScenePath()}", Object);
            return;
        }

        _timerDisposable.Dispose();
        if (PlayDelay > 0)
            _timerDisposable = ZindleScheduler.Timer(PlayDelay, OnPlay);
        else
            OnPlay();
    }

    protected override void OnDisabled() => _timerDisposable.Dispose();

    private void OnPlay() =>
        VfxPool.Instance.Play(Template!, Parent ?? Transform, AlignWithParent, AttachToParent);
}
