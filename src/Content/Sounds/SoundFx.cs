using Game.Effects;

namespace Content.Sounds;

/// <summary>
/// The sounds as the game asks for them. "Chop2" is none of its own but takes turns with "Chop".
/// </summary>
public static class SoundFx
{
    /// <summary>Percent, for those that are heard all the time.</summary>
    private static readonly Dictionary<string, int> Volumes = new()
    {
        ["ButtonClick"] = 70,
        ["PickupWood"] = 60,
        ["PickupStone"] = 60,
        ["PickupCoin"] = 55,
        ["PickupSoft"] = 60,
        ["DropGoods"] = 60,
        ["Step"] = 16,
        ["SwordSwing"] = 45,
        ["SwordHit"] = 60,
        ["ArrowHit"] = 70,
        ["Pop"] = 60,
    };

    /// <summary>
    /// Seconds of the game in which the same one is not heard again, for those of which many come at once. What a window
    /// plays has none: while it holds the game, they wouldn't end.
    /// </summary>
    private static readonly Dictionary<string, float> Pauses = new()
    {
        ["SwordHit"] = 0.09f,
        ["Pop"] = 0.12f,
        ["ButtonClick"] = 0,
        ["WindowOpen"] = 0,
    };

    private static readonly Dictionary<string, SoundFxData> Known = Make().ToDictionary(static sound => sound.Name);

    public static IReadOnlyCollection<SoundFxData> All => Known.Values;

    public static SoundFxData Get(string name) => Known.TryGetValue(name, out var sound)
        ? sound
        : throw new ArgumentException($"[SoundFx] there is no sound '{name}'");

    private static IEnumerable<SoundFxData> Make() =>
        from clip in SoundEffects.All
        group clip by clip.Name.TrimEnd('2', '3', '4') into takes
        select new SoundFxData
        {
            Name = takes.Key,
            Clip = takes.First(),
            AdditionalClips = [.. takes.Skip(1)],
            // A rain of coins shall sound like one, not like a wall.
            DelayPlayDouble = takes.Key.StartsWith("Pickup", StringComparison.Ordinal) ? 0.05f
                : Pauses.GetValueOrDefault(takes.Key, 0.02f),
            VolumePercent = Volumes.GetValueOrDefault(takes.Key, 100),
        };
}
