using Zindle.Scheduler;

namespace Zindle.Animator;

/// <summary>
/// Plays a clip on one animator: waits for its delay, then updates its nodes in the late phase of each frame.
/// </summary>
public sealed class ZindleClip : IZindleAnimationClip
{
    private readonly ClipInfo _clipInfo;
    private readonly ZindleAnimationClip _clip;
    private readonly EaseFunction _easeFunction;
    private readonly Action _onDelay;
    private readonly OnEveryUpdate _onUpdate;
    private readonly OnEveryUpdate _onWait;
    private Transform _transform = null!;
    private IZindleAnimation[] _animations = [];
    private float _elapsedTimeS;
    private float _previousTime;
    private float _duration;
    private PlayContext _playContext;
    private TaskDisposable? _updateDisposable;

    /// <summary>Changes whenever the clip is started or ended, which nodes and callbacks can do during an update.</summary>
    private int _runNumber;

    internal ZindleClip(ClipInfo clipInfo, ZindleAnimationClip clip)
    {
        _clipInfo = clipInfo;
        _clip = clip;
        _easeFunction = EaseManager.GetEaseFunction(clip.Ease);
        _onDelay = OnDelay;
        _onUpdate = OnUpdate;
        _onWait = OnWait;
    }

    public string Key => _clipInfo.Key;

    public bool Initialized { get; private set; }

    public bool IsPlaying => _updateDisposable is not null;

    public bool IsLoop => _clip.Loop;

    public float ElapsedTimeS => _elapsedTimeS;

    public void Initialize(Transform root)
    {
        _transform = root;
        Initialized = true;
        _animations = new IZindleAnimation[_clip.Nodes.Count];
        for (var i = 0; i < _animations.Length; i++)
        {
            if (_clip.Nodes[i] is { } node)
            {
                _animations[i] = node.Create();
                _animations[i].Initialize(root);
                continue;
            }

            Log.Error($"[ZindleAnimationClip] Node is NULL in clip '{_clip.Name}'. Stub used for avoid exceptions.",
                _clip);
            _animations[i] = ZindleAnimationStub.Instance;
        }
    }

    public void Play(PlayContext context)
    {
        Dispose();
        _playContext = context;
        _elapsedTimeS = 0;
        _previousTime = 0;

        if (_clip.Delay <= 0)
            OnDelay();
        else if (context.IsUnscaled)
            _updateDisposable = ZindleScheduler.LateUpdate(_onWait);
        else
            _updateDisposable = ZindleScheduler.Timer(_clip.Delay, _onDelay);
    }

    public void Kill(bool dispose)
    {
        if (IsPlaying)
            End(silently: dispose || !_clip.CompleteOnKill);
    }

    /// <summary>Waits for the delay in unscaled time, as the scheduler's timers only know game time.</summary>
    private void OnWait(float deltaTime)
    {
        _elapsedTimeS += GetDelta(deltaTime);
        if (_elapsedTimeS < _clip.Delay)
            return;

        _elapsedTimeS = 0;
        _updateDisposable?.Dispose();
        OnDelay();
    }

    private float GetDelta(float deltaTime) => _playContext.IsUnscaled
        ? Math.Min(GameLoop.Current.Clock.UnscaledDelta, Clock.MaxDelta)
        : deltaTime;

    private void OnDelay()
    {
        var runNumber = _runNumber;
        if (OnBegin() && runNumber == _runNumber)
            _updateDisposable = ZindleScheduler.LateUpdate(_onUpdate);
    }

    /// <summary>
    /// Begins all nodes and determines the duration. Returns false if that is dynamic and no node has one: the clip has ended.
    /// </summary>
    private bool OnBegin()
    {
        foreach (var animation in _animations)
            animation.OnBegin(_transform);

        _duration = _clip.Duration;
        if (!_clip.DynamicDuration)
            return true;

        _duration = -1;
        foreach (var animation in _animations)
            _duration = Math.Max(_duration, animation.GetDuration(_transform));
        if (_duration > 0)
            return true;

        Log.Error($"[ZindleAnimationClip] Cannot evaluate dynamic duration '{_clip.Name}'. Skip clip and complete.",
            _clip);
        End(silently: !_clip.CompleteOnKill);
        return false;
    }

    private void OnUpdate(float deltaTime)
    {
        if (!_transform.Exists())
        {
            Dispose();
            return;
        }

        _elapsedTimeS += GetDelta(deltaTime);
        var time = _elapsedTimeS / _duration;
        if (time < 1)
        {
            Step(time);
            return;
        }

        if (!_clip.Loop)
        {
            End(silently: false);
            return;
        }

        var runNumber = _runNumber;
        Step(1);
        if (runNumber != _runNumber || !OnBegin())
            return;

        _previousTime = 0;
        time = _duration > 0 ? time - MathF.Floor(time) : 0;
        _elapsedTimeS = time * _duration;
        Step(time);
    }

    private void Step(float time)
    {
        var easedTime = _easeFunction(time, 1, Eases.DefaultOvershoot, 0);
        foreach (var animation in _animations)
            animation.OnUpdate(easedTime, _transform);

        // The previous time is updated before the events are raised, as they can restart the clip.
        var previousTime = _previousTime;
        _previousTime = time;
        foreach (var clipEvent in _clip.Events)
        {
            if (previousTime <= clipEvent.EventTimeNormalized && clipEvent.EventTimeNormalized < time)
                _playContext.OnEvent?.Invoke(clipEvent.EventKey);
        }
    }

    private void End(bool silently)
    {
        var context = _playContext;
        Dispose();
        if (silently)
            return;

        // The last step can deactivate the object or restart the clip. The callback is called in any case.
        Step(1);
        context.Complete(_clipInfo);
    }

    private void Dispose()
    {
        _runNumber++;
        _updateDisposable?.Dispose();
        _updateDisposable = null;
    }
}
