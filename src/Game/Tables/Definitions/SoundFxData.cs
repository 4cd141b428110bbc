namespace Game.Tables;

/// <summary>A sound effect. Its clips are played in turn.</summary>
public sealed class SoundFxData : Definition
{
    public string Id => Name;

    public SoundClip? Clip { get; init; }

    public IReadOnlyList<SoundClip> AdditionalClips { get; init; } = [];

    /// <summary>Seconds before the same effect can be played again. 0 for no limit.</summary>
    public float DelayPlayDouble { get; init; }

    public int VolumePercent { get; init; } = 100;

    public float Volume => VolumePercent * 0.01f;

    /// <summary>Whether the music is softer while the effect is playing.</summary>
    public bool IsFanfare { get; init; }

    public bool IsValid => Clip is not null;
}
