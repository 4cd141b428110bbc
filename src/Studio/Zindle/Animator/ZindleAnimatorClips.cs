using System.Collections;

namespace Zindle.Animator;

/// <summary>
/// The clips of an animator by key:
/// <code>
/// new ZindleAnimatorClips
/// {
///     { "show", new() { Duration = 0.3f, Nodes = { new ScaleXYZNode { RangeOverall = (0, 1) } } } },
///     { "hide", new() { Duration = 0.2f, Nodes = { new UiAlphaCurveNode { FromToValue = (1, 0) } } } },
/// }
/// </code>
/// </summary>
/// <param name="animationKey">The clip that plays whenever the animator is switched on; empty for none.</param>
public sealed class ZindleAnimatorClips(string animationKey = "") : IEnumerable<ClipInfo>
{
    private readonly List<ClipInfo> _array = [];

    public bool PlayOnEnable => AnimationKey.Length > 0;

    public string AnimationKey { get; } = animationKey;

    public IReadOnlyList<ClipInfo> Array => _array;

    /// <param name="playOnComplete">The key of the clip that follows this one.</param>
    public void Add(string key, ZindleAnimationClip? clip, string playOnComplete = "")
    {
        if (clip is { Name: "" })
            clip.Name = key;
        _array.Add(new ClipInfo(key, clip, new ExtendedBehaviour(playOnComplete)));
    }

    public IEnumerator<ClipInfo> GetEnumerator() => _array.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public sealed record ClipInfo(string Key, ZindleAnimationClip? Value, ExtendedBehaviour ExtendedBehaviour)
{
    public int KeyHash { get; } = NameHash.Of(Key);
}

/// <param name="PlayOnComplete">Empty for none.</param>
public sealed record ExtendedBehaviour(string PlayOnComplete);
