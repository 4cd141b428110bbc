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
/// <param name="animationKey">Key of the clip that is played whenever the animator is enabled. Empty for none.</param>
public sealed class ZindleAnimatorClips(string animationKey = "") : IEnumerable<ClipInfo>
{
    private readonly List<ClipInfo> _array = [];

    public bool PlayOnEnable => AnimationKey.Length > 0;

    public string AnimationKey { get; } = animationKey;

    public IReadOnlyList<ClipInfo> Array => _array;

    /// <param name="playOnComplete">Key of the clip that is played after this one. Empty for none.</param>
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

/// <param name="PlayOnComplete">Key of the next clip. Empty for none.</param>
public sealed record ExtendedBehaviour(string PlayOnComplete);
