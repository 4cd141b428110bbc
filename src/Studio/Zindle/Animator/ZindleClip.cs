using Engine.Loop;
using Engine.Tweens;
using Zindle.Scheduler;

namespace Zindle.Animator;

/// <summary>A clip that an animator has begun: it waits for its delay, then steps its nodes late in each frame.</summary>
internal sealed class ZindleClip(ZindleAnimator animator, string key, ZindleAnimationClip clip, Action? onComplete)
{
    private float _previousTime;
    private IDisposable? _updateDisposable;
    private bool _isOver;

    public string Key => key;

    public float ElapsedTimeS { get; private set; }

    private float Delta => animator.IsUnscaled
        ? Math.Min(animator.Clock.UnscaledDelta, Clock.LongestDelta) : animator.Clock.Delta;

    public void Play()
    {
        if (clip.Delay > 0)
            _updateDisposable = ZindleScheduler.Timer(clip.Delay, Begin, animator.IsUnscaled);
        else
            Begin();
    }

    /// <param name="dispose">Stop silently, whatever the clip does otherwise when it is killed.</param>
    public void Kill(bool dispose)
    {
        if (dispose || !clip.CompleteOnKill)
            Dispose();
        else
            Complete();
    }

    private void Begin()
    {
        Show(0);
        _updateDisposable = ZindleScheduler.LateUpdate(Update);
    }

    private void Update()
    {
        ElapsedTimeS += Delta;
        var time = ElapsedTimeS / clip.Duration;
        if (time < 1)
            Step(time);
        else if (clip.Loop)
            BeginAgain(time % 1);
        else
            Complete();
    }

    private void BeginAgain(float time)
    {
        Step(1);
        if (_isOver)
            return;
        Show(0);
        _previousTime = 0;
        ElapsedTimeS = time * clip.Duration;
        Step(time);
    }

    private void Complete()
    {
        if (!_isOver)
            Step(1);
        // An event of the last step may have killed it.
        if (_isOver)
            return;
        Dispose();
        if (clip.PlayOnComplete.Length > 0)
            animator.Play(clip.PlayOnComplete);
        onComplete?.Invoke();
    }

    private void Step(float time)
    {
        Show(Eases.At(clip.Ease, time));
        foreach (var (happening, at) in clip.Events)
        {
            if (_previousTime <= at && at < time)
                animator.Events.GetValueOrDefault(happening)?.Invoke();
        }

        _previousTime = time;
    }

    private void Show(float time)
    {
        foreach (var node in clip.Nodes)
            node.Update(time, animator.Transform);
    }

    private void Dispose()
    {
        _isOver = true;
        _updateDisposable?.Dispose();
    }
}
