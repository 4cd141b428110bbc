namespace Zindle.Animator;

/// <summary>A written clip. It is shared; each animator that plays it makes a <see cref="ZindleClip"/> of it.</summary>
public sealed class ZindleAnimationClip
{
    /// <summary>For messages. A clip without a name takes the key under which it is listed first.</summary>
    public string Name { get; set; } = "";

    public bool Loop { get; init; }

    /// <summary>
    /// When another clip interrupts this one, it jumps to its end and calls back. Leave it off for "hide": a "show"
    /// that comes between would first switch the object off.
    /// </summary>
    public bool CompleteOnKill { get; init; }

    /// <summary>Seconds before the clip begins.</summary>
    public float Delay { get; init; }

    /// <summary>The longest duration of the nodes is taken, each time the clip begins.</summary>
    public bool DynamicDuration { get; init; }

    public EEaseType Ease { get; init; } = EEaseType.Linear;

    public ClipEvents Events { get; init; } = [];

    public List<IZindleAnimationNode?> Nodes { get; init; } = [];

    /// <summary>Seconds from beginning to end.</summary>
    public float Duration { get; init; }

    /// <summary>Seconds from the call until the clip is over.</summary>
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

/// <param name="EventTimeNormalized">From 0 to 1, before easing. Nothing happens at exactly 1.</param>
public readonly record struct ClipEvent(string Key, float EventTimeNormalized)
{
    public int EventKey { get; } = NameHash.Of(Key);
}
