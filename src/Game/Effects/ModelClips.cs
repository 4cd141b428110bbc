using Zindle.Animator;

namespace Game.Effects;

/// <summary>
/// Plays clips by their names on a model, whichever animators it has. They are looked up once: parts that come or go
/// need a new one.
/// </summary>
public sealed class ModelClips(SceneObject model)
{
    private readonly List<StateAnimator> _bodies = model.GetAllInChildren<StateAnimator>(withInactive: true);
    private readonly List<ZindleAnimator> _shows = model.GetAllInChildren<ZindleAnimator>(withInactive: true);

    public bool Has(string clip) => _bodies.Exists(body => body.LengthOf(clip) is not null)
        || _shows.Exists(show => show.HasClip(clip));

    /// <summary>Seconds of the longest one of this name; 0 if there is none.</summary>
    public float Seconds(string clip)
    {
        var longest = 0f;
        foreach (var body in _bodies)
            longest = MathF.Max(longest, body.LengthOf(clip) ?? 0);
        foreach (var show in _shows)
            longest = MathF.Max(longest, show.HasClip(clip) ? show.GetClipDuration(clip) : 0);
        return longest;
    }

    /// <param name="isFirstOnly">Leaves all further parts that know the clip as they are.</param>
    public void Play(string clip, bool isFirstOnly = false)
    {
        var (isKnown, isPlaying) = (false, false);
        foreach (var body in _bodies)
        {
            if (!body.Exists() || body.LengthOf(clip) is null)
                continue;
            isKnown = true;
            if (!body.Object.IsActiveInHierarchy || (isFirstOnly && isPlaying))
                continue;
            body.SetTrigger(clip);
            isPlaying = true;
        }

        foreach (var show in _shows)
        {
            if (!show.Exists() || !show.HasClip(clip))
                continue;
            isKnown = true;
            if (!show.Object.IsActiveInHierarchy || (isFirstOnly && isPlaying))
                continue;
            show.Play(clip);
            isPlaying = true;
        }

        if (!isKnown)
            GameLoop.Current.Module<MissingClips>().Tell(model, clip);
    }

    /// <summary>Whatever plays now stays as it is.</summary>
    public void Stop() => _shows.ForEach(static show => show.Kill());

    /// <summary>Says once for each model what it can't do.</summary>
    private sealed class MissingClips : LoopModule
    {
        private readonly HashSet<(string Model, string Clip)> _told = [];

        public void Tell(SceneObject model, string clip)
        {
            if (_told.Add((model.Path, clip)))
                Log.Warning($"'{model.Path}' has no clip '{clip}'", model);
        }
    }
}

public static class ModelClipsExtensions
{
    /// <inheritdoc cref="ModelClips.Play"/>
    public static void Play(this SceneObject model, string clip) => new ModelClips(model).Play(clip);
}
