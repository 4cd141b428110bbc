using Zindle.Animator;

namespace Game.Effects;

/// <summary>
/// Plays animation clips by name on all animators of a model. The animators are only searched once, so create a new instance
/// when parts were added or removed.
/// </summary>
public sealed class ModelClips(SceneObject model)
{
    private readonly List<StateAnimator> _stateAnimators = model.GetAllInChildren<StateAnimator>(withInactive: true);
    private readonly List<ZindleAnimator> _clipAnimators = model.GetAllInChildren<ZindleAnimator>(withInactive: true);

    public bool Has(string clip) => _stateAnimators.Exists(animator => animator.LengthOf(clip) is not null)
        || _clipAnimators.Exists(clipAnimator => clipAnimator.HasClip(clip));

    /// <summary>Returns the length of the longest clip with this name in seconds, or 0 if there is none.</summary>
    public float Seconds(string clip)
    {
        var longest = 0f;
        foreach (var animator in _stateAnimators)
            longest = MathF.Max(longest, animator.LengthOf(clip) ?? 0);
        foreach (var clipAnimator in _clipAnimators)
            longest = MathF.Max(longest, clipAnimator.HasClip(clip) ? clipAnimator.GetClipDuration(clip) : 0);
        return longest;
    }

    /// <param name="isFirstOnly">Whether only the first part with this clip plays it.</param>
    public void Play(string clip, bool isFirstOnly = false)
    {
        var isKnown = false;
        var isPlaying = false;
        foreach (var animator in _stateAnimators)
        {
            if (!animator.Exists() || animator.LengthOf(clip) is null)
                continue;

            isKnown = true;
            if (!animator.Object.IsActiveInHierarchy || (isFirstOnly && isPlaying))
                continue;

            animator.SetTrigger(clip);
            isPlaying = true;
        }

        foreach (var clipAnimator in _clipAnimators)
        {
            if (!clipAnimator.Exists() || !clipAnimator.HasClip(clip))
                continue;

            isKnown = true;
            if (!clipAnimator.Object.IsActiveInHierarchy || (isFirstOnly && isPlaying))
                continue;

            clipAnimator.Play(clip);
            isPlaying = true;
        }

        if (!isKnown)
            GameLoop.Current.Module<MissingClips>().LogMissingClip(model, clip);
    }

    /// <summary>Stops the running clips at their current positions.</summary>
    public void Stop() => _clipAnimators.ForEach(static clipAnimator => clipAnimator.Kill());

    /// <summary>Logs every missing clip once for each model.</summary>
    private sealed class MissingClips : LoopModule
    {
        private readonly HashSet<(string Model, string Clip)> _loggedClips = [];

        public void LogMissingClip(SceneObject model, string clip)
        {
            if (_loggedClips.Add((model.Path, clip)))
                Log.Warning($"'{model.Path}' has no clip '{clip}'", model);
        }
    }
}

public static class ModelClipsExtensions
{
    /// <inheritdoc cref="ModelClips.Play"/>
    public static void Play(this SceneObject model, string clip) => new ModelClips(model).Play(clip);
}
