namespace Zindle.Animator;

/// <summary>
/// The settings of a clip. They are shared: each animator creates its own <see cref="ZindleClip"/> from them.
/// </summary>
public sealed class ZindleAnimationClip
{
    /// <summary>Name in log messages. By default, it is the first key of the clip.</summary>
    public string Name { get; set; } = "";

    public bool Loop { get; init; }

    /// <summary>
    /// Whether the clip jumps to its end and calls back when another clip interrupts it. Unsuitable for "hide" clips: if
    /// they are interrupted by "show", they would still deactivate the object.
    /// </summary>
    public bool CompleteOnKill { get; init; }

    /// <summary>Seconds before the clip begins.</summary>
    public float Delay { get; init; }

    /// <summary>
    /// Whether the clip lasts as long as its longest node. The duration is determined each time the clip begins.
    /// </summary>
    public bool DynamicDuration { get; init; }

    public EEaseType Ease { get; init; } = EEaseType.Linear;

    public ClipEvents Events { get; init; } = [];

    public List<IZindleAnimationNode?> Nodes { get; init; } = [];

    /// <summary>Duration in seconds, without the delay.</summary>
    public float Duration { get; init; }

    /// <summary>Duration in seconds, with the delay.</summary>
    public float FullDuration
    {
        get
        {
            if (!DynamicDuration)
                return Delay + Duration;

            Log.Error($"Cannot get '{Name}' duration because it evaluated dynamic.", this);
            return 0;
        }
    }

    public IZindleAnimationClip Create(ClipInfo info) => new ZindleClip(info, this);

    public sealed class ClipEvents : List<ClipEvent>
    {
        public void Add(string key, float eventTimeNormalized) => Add(new ClipEvent(key, eventTimeNormalized));
    }
}

/// <param name="EventTimeNormalized">From 0 to 1, before easing. An event at exactly 1 is never raised.</param>
public readonly record struct ClipEvent(string Key, float EventTimeNormalized)
{
    public int EventKey { get; } = NameHash.Of(Key);
}
