using Engine.Loop;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>Plays single clips on its object. For buildings, props and panels, which need no states.</summary>
public sealed class ClipPlayer : SceneComponent, IAnimated
{
    private ClipRun _run;
    private Rig? _rig;
    private Pose[] _poses = [];
    private Action? _endCallback;

    /// <summary>Plays a clip from its beginning, instead of the current one.</summary>
    /// <param name="clip">Ends at once if it is null or if the object is disabled.</param>
    /// <param name="then">Called at the end, unless another clip is played before.</param>
    public void Play(Clip? clip, Action? then = null)
    {
        _endCallback = null;
        if (clip is null || !IsRunning)
        {
            _run = default;
            then?.Invoke();
            return;
        }

        _run = new ClipRun(clip);
        _endCallback = then;
        _rig ??= new Rig(Object);
        _rig.Bind(clip);
        Array.Resize(ref _poses, _rig.PartCount);
        Show();
    }

    /// <summary>Stops the clip. All parts keep their current pose.</summary>
    public void Stop()
    {
        _run = default;
        _endCallback = null;
    }

    void IAnimated.Animate()
    {
        if (_run.Clip is null)
            return;

        _run.Advance(Clock.Delta);
        Show();
        if (!_run.HasEnded)
            return;

        var endCallback = _endCallback;
        Stop();
        endCallback?.Invoke();
    }

    protected override void OnEnabled() => Loop.Module<AnimatorRunner>().Add(this);

    protected override void OnDisabled()
    {
        Loop.Module<AnimatorRunner>().Remove(this);
        Stop();
    }

    private void Show()
    {
        _rig!.Sample(_run.Clip!, _run.Time, _poses);
        _rig.Show(_poses);
    }
}
