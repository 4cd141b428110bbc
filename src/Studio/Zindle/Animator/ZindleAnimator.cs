namespace Zindle.Animator;

/// <summary>
/// Plays clips on its object, one at a time. The callback of a clip is called exactly once: when the clip ends, or at once
/// if there is nothing to play. It isn't called for clips that loop or are interrupted, unless they have
/// <see cref="ZindleAnimationClip.CompleteOnKill"/>.
/// </summary>
public sealed class ZindleAnimator : SceneComponent, IAnimator
{
    /// <summary>
    /// Maximum number of clips that are killed with their callbacks when another one starts. Clips that start each other when
    /// they are killed would otherwise never end.
    /// </summary>
    private const int MaxKillDepth = 16;

    private IZindleAnimationClip[] _playableClips = [];
    private IZindleAnimationClip? _currentZindleClip;
    private Action<int> _onEventCached = null!;
    private Action<ClipInfo> _onCompleteCached = null!;
    private int _killDepth;
    private bool _isInitialized;

    public ZindleAnimatorClips? Clips { get; init; }

    public IReadOnlyList<ZindleAnimatorEvent> Events { get; init; } = [];

    /// <summary>Whether clips continue while the game is paused, for windows that pause it.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Key of the last clip that was started, even if it has ended. Empty if it was killed.</summary>
    public string CurrentClipKey => _currentZindleClip?.Key ?? "";

    public float CurrentClipElapsedTimeS => _currentZindleClip?.ElapsedTimeS ?? 0;

    public void Play(string key) => Play(key, onComplete: null);

    public void Play(string key, Action? onComplete)
    {
        if (CheckDestroyed(printError: true) || !CheckEnabled(printError: true))
            onComplete?.Invoke();
        else
            PlayInternal(key, onComplete);
    }

    /// <summary>Plays a clip without logging errors if that isn't possible. For clips that play other animators.</summary>
    public void PlayEvent(string key)
    {
        if (!CheckDestroyed(printError: false) && CheckEnabled(printError: false))
            PlayInternal(key, onComplete: null);
    }

    public void Kill()
    {
        KillInternal();
        _killDepth = 0;
    }

    /// <summary>Returns the duration in seconds, with the delay, or 0 if there is no such clip.</summary>
    public float GetClipDuration(string key)
    {
        if (CheckDestroyed(printError: true))
            return 0;

        var index = GetClipIndex(key);
        return index < 0 ? 0 : Clips!.Array[index].Value?.FullDuration ?? 0;
    }

    public bool HasClip(string key) => GetClipIndex(key) >= 0;

    public IEnumerable<string> GetClipKeys() => Clips?.Array.Select(static info => info.Key) ?? [];

    protected override void OnEnabled()
    {
        if (Clips is { PlayOnEnable: true })
            Play(Clips.AnimationKey);
    }

    protected override void OnDisabled()
    {
        var clip = _currentZindleClip;
        _currentZindleClip = null;
        clip?.Kill(dispose: true);
    }

    private void Initialize()
    {
        if (_isInitialized)
            return;

        _isInitialized = true;
        _onEventCached = OnClipEvent;
        _onCompleteCached = OnComplete;
        if (Clips is not null)
            _playableClips = [.. Clips.Array.Select(info => info.Value?.Create(info) ?? IZindleAnimationClip.CreateStub(info))];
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
        {
            onComplete?.Invoke();
        }
        else
        {
            // The callback of a killed clip can start another one, which must be killed, too.
            while (_currentZindleClip is not null)
                KillInternal();

            var clip = _playableClips[index];
            _currentZindleClip = clip;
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
        _killDepth++;
        clip.Kill(dispose: _killDepth > MaxKillDepth);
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
        if (clipInfo.ExtendedBehaviour.PlayOnComplete is { Length: > 0 } nextKey)
            Play(nextKey);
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
