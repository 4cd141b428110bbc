using Game.Tables;

namespace Game.Effects;

/// <summary>A sound effect as the game asks for it: its clips take turns.</summary>
public sealed class SoundFxData : Definition
{
    public string Id => Name;

    public SoundClip? Clip { get; init; }

    public IReadOnlyList<SoundClip> AdditionalClips { get; init; } = [];

    /// <summary>Seconds in which the same effect is not heard again; 0 lets all of them through.</summary>
    public float DelayPlayDouble { get; init; }

    public int VolumePercent { get; init; } = 100;

    public float Volume => VolumePercent * 0.01f;

    public bool IsValid => Clip is not null;
}
