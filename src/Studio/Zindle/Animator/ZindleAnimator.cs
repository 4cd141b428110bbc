namespace Zindle.Animator;

/// <summary>
/// Plays clips by key on its own object, one at a time. Whoever waits for a clip is called exactly once, unless the
/// clip loops or is interrupted: at its end, or at once when there is nothing to play.
/// </summary>
public sealed class ZindleAnimator : SceneComponent, IAnimator
{
    /// <summary>Clips that start each other when they are killed would never come to an end.</summary>
    private const int DeepestKill = 16;

    private IZindleAnimationClip[] _doClips = [];
    private IZindleAnimationClip? _currentZindleClip;
    private Action<int> _onEventCached = null!;
    private Action<ClipInfo> _onCompleteCached = null!;
    private int _killDepth;
    private bool _isInitialized;

    public ZindleAnimatorClips? Clips { get; init; }

    public IReadOnlyList<ZindleAnimatorEvent> Events { get; init; } = [];

    /// <summary>Clips go on while game time is held: for windows that stop the game.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>The clip started last, also after it has ended by itself; empty after a kill.</summary>
    public string CurrentClipKey => _currentZindleClip?.Key ?? "";

    public float CurrentClipElapsedTimeS => _currentZindleClip?.ElapsedTimeS ?? 0;

    public void Play(string key) => Play(key, null);

    public void Play(string key, Action? onComplete)
    {
        if (CheckDestroyed(printError: true) || !CheckEnabled(printError: true))
            onComplete?.Invoke();
        else
            PlayInternal(key, onComplete);
    }

    /// <summary>The quiet form for clips that play other animators.</summary>
    public void PlayEvent(string key)
    {
        if (!CheckDestroyed(printError: false) && CheckEnabled(printError: false))
            PlayInternal(key, null);
    }

    public void Kill()
    {
        KillInternal();
        _killDepth = 0;
    }

    /// <summary>Seconds with the delay; 0 for a key without a clip.</summary>
    public float GetClipDuration(string key)
    {
        if (CheckDestroyed(printError: true))
            return 0;
        var index = GetClipIndex(key);
        return index < 0 ? 0 : Clips!.Array[index].Value?.FullDuration ?? 0;
    }

    public bool HasClip(string key) => GetClipIndex(key) >= 0;

    protected override void OnEnabled()
    {
        if (Clips is { PlayOnEnable: true })
            Play(Clips.AnimationKey);
    }

    protected override void OnDisabled()
    {
        var current = _currentZindleClip;
        _currentZindleClip = null;
        current?.Kill(dispose: true);
    }

    private void Initialize()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        _onEventCached = OnClipEvent;
        _onCompleteCached = OnComplete;
        if (Clips is not null)
            _doClips = [.. Clips.Array.Select(info => info.Value?.Create(info) ?? IZindleAnimationClip.CreateStub(info))];
    }

    private int GetClipIndex(string key)
    {
        if (Clips is null)
            return -1;
        var hash = NameHash.Of(key);
        for (var i = 0; i < Clips.Array.Count; i++)
        {
            if (Clips.Array[i].KeyHash == hash)
                return i;
        }

        return -1;
    }

    private void PlayInternal(string key, Action? onComplete)
    {
        Initialize();
        var isOutermost = _killDepth == 0;
        var index = GetClipIndex(key);
        if (index < 0)
            onComplete?.Invoke();
        else
        {
            // What a killed clip starts in its last call becomes current, and is killed in turn.
            while (_currentZindleClip is not null)
                KillInternal();
            var clip = _currentZindleClip = _doClips[index];
            if (!clip.Initialized)
                clip.Initialize(Transform);
            clip.Play(new PlayContext(_onCompleteCached, _onEventCached, onComplete, IsUnscaled));
        }

        if (isOutermost)
            _killDepth = 0;
    }

    private void KillInternal()
    {
        if (_currentZindleClip is not { } clip)
            return;
        _currentZindleClip = null;
        clip.Kill(dispose: ++_killDepth > DeepestKill);
    }

    private bool CheckDestroyed(bool printError)
    {
        if (this.Exists())
            return false;
        if (printError)
            Log.Error("Object already destroyed", this);
        return true;
    }

    private bool CheckEnabled(bool printError)
    {
        if (Object.IsActiveInHierarchy)
            return true;
        if (printError)
            Log.Error("Object disabled in hierarchy", this);
        return false;
    }

    private void OnComplete(ClipInfo clipInfo)
    {
        if (clipInfo.ExtendedBehaviour.PlayOnComplete is { Length: > 0 } next)
            Play(next);
    }

    private void OnClipEvent(int eventHash)
    {
        foreach (var candidate in Events)
        {
            if (candidate.EventHash != eventHash)
                continue;
            candidate.Invoke();
            return;
        }
    }
}
