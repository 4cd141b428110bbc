using Engine.Logging;
using Engine.Scenes;

namespace Zindle.Animator;

/// <summary>
/// Plays clips by key on its own object, one at a time. Whoever waits for a clip is called exactly once, unless the
/// clip loops or is interrupted: at its end, or at once when there is nothing to play.
/// </summary>
public sealed class ZindleAnimator : SceneComponent, IAnimator
{
    /// <summary>Clips that start each other when they are killed would never come to an end.</summary>
    private const int DeepestKill = 16;

    private ZindleClip? _currentZindleClip;
    private int _killDepth;

    public ZindleAnimatorClips Clips { get; init; } = [];

    /// <summary>What it does when a clip reaches the event of this key.</summary>
    public Dictionary<string, Action> Events { get; } = [];

    /// <summary>Clips go on while game time is held: for windows that stop the game.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>The clip started last, also after it has ended by itself; empty after a kill.</summary>
    public string CurrentClipKey => _currentZindleClip?.Key ?? "";

    public float CurrentClipElapsedTimeS => _currentZindleClip?.ElapsedTimeS ?? 0;

    public void Play(string key) => Play(key, null);

    public void Play(string key, Action? onComplete)
    {
        if (!CanPlay)
        {
            Log.Error($"[ZindleAnimator] Object {(this.Exists() ? "disabled in hierarchy" : "already destroyed")}", this);
            onComplete?.Invoke();
            return;
        }

        if (!Clips.TryGetValue(key, out var clip))
        {
            onComplete?.Invoke();
            return;
        }

        var isOutermost = _killDepth == 0;
        // What a killed clip starts in its last call becomes current, and is killed in turn.
        while (_currentZindleClip is not null)
            KillInternal();
        if (isOutermost)
            _killDepth = 0;
        _currentZindleClip = new ZindleClip(this, key, clip, onComplete);
        _currentZindleClip.Play();
    }

    /// <summary>The quiet form: nothing happens to what isn't seen.</summary>
    public void PlayEvent(string key)
    {
        if (CanPlay)
            Play(key);
    }

    public void Kill()
    {
        KillInternal();
        _killDepth = 0;
    }

    /// <summary>Seconds with the delay; 0 for a key without a clip.</summary>
    public float GetClipDuration(string key) => Clips.TryGetValue(key, out var clip) ? clip.Delay + clip.Duration : 0;

    public bool HasClip(string key) => Clips.ContainsKey(key);

    private bool CanPlay => this.Exists() && Object.IsActiveInHierarchy;

    protected override void OnEnabled()
    {
        if (Clips.AnimationKey.Length > 0)
            Play(Clips.AnimationKey);
    }

    protected override void OnDisabled()
    {
        _currentZindleClip?.Kill(dispose: true);
        _currentZindleClip = null;
    }

    private void KillInternal()
    {
        if (_currentZindleClip is not { } clip)
            return;
        _currentZindleClip = null;
        clip.Kill(dispose: ++_killDepth > DeepestKill);
    }
}
