/*
 * Holds the recipes of the short sounds and turns them into named clips. Recipes lists each sound
 * as a name and a set of layers, made by small voice methods such as Wood, Chime or Air that fix
 * the character and leave pitch, length and start to the caller. Variants and Series expand one
 * recipe into several names, and Rise strings notes together with echoes. All runs the list once,
 * and Note gives callers the same names that Series produced, so both depend on NoteSuffixes.
 */
using Engine.Audio.Synthesis;

namespace Content.Sounds;

/// <summary>All short sounds. The game plays them by their names.</summary>
public static class SoundClips
{
    /// <summary>
    /// One letter for each step of a series. Its length is also the limit in Note: step 7 of "Tap"
    /// gives "TapE", and step -1 gives "TapA".
    /// </summary>
    private const string NoteSuffixes = "ABCDE";

    /// <summary>
    /// Filled once, when the class is first used, and then shared. The recipes themselves aren't
    /// kept.
    /// </summary>
    public static IReadOnlyList<SoundClip> All { get; } = [.. Recipes().Select(static sound => sound.Recipe.ToClip(sound.Name))];

    /// <summary>
    /// Returns the name of a sound in a series of rising notes. After its end, the last one is repeated.
    /// </summary>
    /// <param name="series">A series of five notes. "Star" only has three, so its steps end at 2.</param>
    /// <param name="step">Starts at 0.</param>
    public static string Note(string series, int step) => series + NoteSuffixes[Math.Clamp(step, 0, NoteSuffixes.Length - 1)];

    /// <summary>
    /// Layers of a sound overlap, each starting at its own time, by default 0. Mind the order of
    /// the arguments: Wood, Stone, Thump and Slide begin with the note and take the start last,
    /// Chime, Coin, Brass and Drop take it second, and Crack and Air take it first. In Variants the
    /// shift may change more than the pitch: for SwordSwing a shift of 1.3 gives 0.14 + 0.013 =
    /// 0.153 seconds and a filter that ends at 3800 + 520 = 4320. The coins follow the naming of
    /// Variants by hand, because each has its own interval.
    /// </summary>
    private static IEnumerable<(string Name, SoundRecipe Recipe)> Recipes() =>
    [
        // Buttons and windows
        ("ButtonClick", [Wood(79, 0.07f), Click(4200)]),
        ("WindowOpen", [Wood(67), Wood(74, 0.2f, 0.05f), Air(0, 0.16f, 700, 2600, 0.25f)]),
        ("Denied", [Wood(55, 0.12f), Wood(52, 0.2f, 0.09f)]),
        ("NewTask", [.. Rise([72, 76, 79], 0.09f, Chime)]),
        ("TaskDone", [.. Rise([72, 76, 79, 84], 0.07f, Chime), Sparkle(0.22f)]),
        ("UnlockFeature", [.. Rise([67, 71, 74, 79, 83], 0.06f, Chime), Sparkle(0.3f)]),
        ("TargetHighlight", [Wood(76), Wood(83, 0.25f, 0.08f)]),
        ("BuildingHighlight", [Chime(79, 0), Chime(86, 0.09f)]),

        // Goods
        .. Variants("PickupWood", static shift => [Wood(62 + shift, 0.1f), Wood(69 + shift, 0.09f, 0.03f), Click(2500)]),
        .. Variants("PickupStone", static shift => [Stone(70 + shift, 0.08f), Stone(77 + shift, 0.06f, 0.03f)]),
        // Many coins in a row play a small melody.
        ("PickupCoin", [Coin(88, 0), Coin(93, 0.06f)]),
        ("PickupCoin2", [Coin(86, 0), Coin(91, 0.06f)]),
        ("PickupCoin3", [Coin(91, 0), Coin(96, 0.06f)]),
        ("PickupCoin4", [Coin(84, 0), Coin(91, 0.06f)]),
        ("PickupGem", [Chime(91, 0), Chime(98, 0.05f), Sparkle(0.08f)]),
        .. Variants("PickupSoft", static shift => [Air(0, 0.09f, 900, 400, 0.7f), Wood(72 + shift, 0.12f)]),
        .. Variants("DropGoods", static shift => [Thump(48 + shift, 0.12f, 0.6f), Wood(60 + shift, 0.1f, 0.01f), Click(1800)]),

        // Work
        .. Variants("Chop", static shift =>
            [Thump(50 + shift, 0.12f, 0.4f), Wood(57 + shift, 0.1f), Wood(76 + shift, 0.05f), Crack(0, 0.07f, 900, 4500, 0.9f)]),
        ("TreeFall",
        [
            Crack(0, 0.12f, 500, 3000, 0.5f), Crack(0.14f, 0.1f, 600, 3500, 0.6f), Air(0.15f, 0.5f, 900, 300, 0.5f),
            Thump(38, 0.4f, 1, 0.5f), Air(0.5f, 0.35f, 2500, 600, 0.4f),
        ]),
        .. Variants("Mine", static shift =>
        [
            Stone(75 + shift, 0.14f), Stone(82.5f + shift, 0.1f), Crack(0, 0.05f, 1700, 6800, 0.3f),
            Thump(51 + shift, 0.08f, 0.4f),
        ]),
        ("RockBreak",
        [
            Crack(0, 0.2f, 300, 3800, 0.9f), Thump(40, 0.3f, 1), Stone(69, 0.1f, 0.08f), Stone(74, 0.1f, 0.16f),
            Stone(71, 0.1f, 0.23f),
        ]),
        ("Shear", [Crack(0, 0.04f, 3500, 9000, 0.6f), Crack(0.09f, 0.05f, 3000, 8500, 0.7f), Stone(95, 0.05f, 0.09f)]),
        ("Splash", [Air(0, 0.3f, 3200, 500, 0.9f), Drop(64, 0.04f), Drop(71, 0.11f), Drop(67, 0.19f)]),
        ("Sheep", [Bleat(0, 0.45f)]),
        ("Bell", [Chime(74, 0), Chime(86, 0), Chime(74, 0.45f)]),

        // People
        .. Variants("Step", static shift => [Thump(52 + shift, 0.05f, 0.8f), Crack(0, 0.03f, 300, 1500, 0.3f)]),

        // Buildings
        ("BuildingBuild",
        [
            Wood(60, 0.12f), Wood(60, 0.12f, 0.11f), Wood(64, 0.12f, 0.22f), Thump(43, 0.3f, 0.9f, 0.33f),
            Chime(79, 0.36f), Chime(84, 0.44f),
        ]),
        ("BuildingUpgrade", [Thump(45, 0.2f, 0.8f), .. Rise([67, 72, 76, 79], 0.07f, Chime), Sparkle(0.25f)]),
        .. Variants("BuildingDamage", static shift => [Thump(43 + shift, 0.2f, 1), Crack(0, 0.12f, 400, 2600, 0.8f)]),
        ("BuildingFall",
        [
            Thump(36, 0.5f, 1), Crack(0, 0.35f, 200, 2200, 0.9f), Crack(0.18f, 0.25f, 300, 3000, 0.6f),
            Thump(33, 0.6f, 0.9f, 0.32f), Air(0.3f, 0.8f, 1200, 250, 0.5f),
        ]),
        ("Upgrade", [.. Rise([72, 79, 84], 0.06f, Chime), Sparkle(0.15f)]),
        ("TownHallFireWork", [Air(0, 0.35f, 600, 4500, 0.3f), Thump(50, 0.25f, 0.8f, 0.36f), Sparkle(0.4f), Sparkle(0.55f)]),
        ("ChestOpen", [Wood(52, 0.12f), Air(0.05f, 0.2f, 500, 1500, 0.3f), .. Rise([76, 79, 83, 88], 0.06f, Chime)]),

        // Finished and upgraded buildings
        ("ScaffoldShakes", [Slide(43, 5, 0.12f), Slide(45, 6, 0.1f, 0.16f), Wood(57, 0.08f, 0.06f),
            Wood(57, 0.08f, 0.2f), Wood(59, 0.1f, 0.32f)]),
        ("ScaffoldBursts", [Crack(0, 0.14f, 500, 4200, 0.8f), Wood(64, 0.1f), Wood(60, 0.12f, 0.06f), Wood(67, 0.1f, 0.13f)]),
        ("WallsLand", [Thump(46, 0.3f, 1), Wood(55, 0.12f), Crack(0, 0.1f, 300, 2500, 0.5f)]),
        ("RoofLands", [Thump(48, 0.18f, 0.8f), Wood(55, 0.12f, 0.01f)]),
        .. Series("Tap", [67, 69, 71, 74, 76], static note => [Wood(note, 0.12f), Click(3200)]),
        .. Series("Drum", [45, 48, 50, 52, 57], static note => [Thump(note, 0.22f, 1), Wood(note + 12, 0.1f)]),
        ("GainSign", [Chime(84, 0), Chime(88, 0.07f)]),
        ("ClothUnrolls", [Air(0, 0.1f, 900, 3000, 0.6f), Air(0.12f, 0.09f, 2600, 900, 0.7f), Thump(55, 0.06f, 0.5f, 0.22f)]),

        // A captured castle
        ("KeepTrembles", [Thump(44, 0.25f, 0.8f), Thump(43, 0.25f, 0.9f, 0.14f),
            Thump(45, 0.25f, 1, 0.27f), Air(0, 0.45f, 500, 1400, 2)]),
        ("GateBursts", [Thump(40, 0.35f, 1), Crack(0, 0.25f, 350, 3200, 1), Stone(62, 0.14f, 0.08f), Stone(57, 0.16f, 0.19f)]),
        .. Series("Star", [84, 88, 91], static note => [Chime(note, 0.04f), Air(0, 0.08f, 1000, 4000, 0.2f), Sparkle(0.08f)]),

        // Chests, ships and large machines
        ("ChestHops", [Wood(55, 0.1f), Thump(50, 0.1f, 0.8f, 0.02f)]),
        ("StepsAboard", [Thump(47, 0.1f, 0.9f), Wood(52, 0.1f, 0.01f), Drop(62, 0.09f)]),
        .. Variants("GroundStruck", static shift =>
            [Thump(42 + shift, 0.4f, 1), Crack(0, 0.16f, 250, 1800, 0.9f), Stone(60 + shift, 0.1f, 0.12f)]),

        // Battle
        ("Horn", [Brass(55, 0), Brass(62, 0.22f), Brass(62, 0.44f), Thump(38, 0.3f, 0.7f, 0.22f)]),
        .. Variants("SwordSwing", static shift => [Air(0, 0.14f + shift * 0.01f, 900, 3800 + shift * 400, 0.6f)]),
        .. Variants("SwordHit", static shift =>
        [
            Stone(86 + shift, 0.16f), Stone(91.3f + shift * 1.5f, 0.12f), Thump(50 + shift, 0.1f, 0.7f),
            Crack(0, 0.04f, 2000, 7000, 0.25f),
        ]),
        .. Variants("BowShot", static shift => [String(57 + shift, 0.14f), Air(0.02f, 0.14f, 3500, 1400, 0.4f)]),
        .. Variants("ArrowHit", static shift =>
            [Wood(64 + shift, 0.08f), Thump(52 + shift, 0.08f, 0.6f), Crack(0, 0.03f, 800, 4000, 0.3f)]),
        ("BallistaActivation", [Wood(50, 0.12f), Wood(53, 0.12f, 0.1f), Wood(57, 0.14f, 0.2f), String(45, 0.3f, 0.3f)]),
        ("BallistaAttack", [String(38, 0.35f), Thump(41, 0.2f, 1), Air(0.03f, 0.4f, 2600, 700, 0.6f)]),
        ("Pop", [Drop(67, 0), Air(0, 0.08f, 900, 2400, 0.3f)]),
        .. Variants("CharacterDeath", static shift => [Slide(64 + shift * 2, -14, 0.3f), Thump(45 + shift, 0.15f, 0.7f, 0.24f)]),
        .. Variants("HeroHurt", static shift => [Thump(48 + shift, 0.12f, 0.9f), Slide(60 + shift, -5, 0.12f)]),

        // Important moments
        ("StarShow", [Air(0, 0.12f, 800, 4000, 0.25f), Chime(84, 0.1f), Chime(91, 0.15f)]),
        ("StarApply", [Thump(48, 0.15f, 0.6f), Chime(88, 0), Sparkle(0.05f)]),
        ("LevelUp", [.. Rise([60, 67, 72, 76, 79, 84], 0.07f, Chime), Sparkle(0.4f), Sparkle(0.55f)]),
        ("LevelComplete",
        [
            .. Rise([67, 72, 76], 0.12f, Brass), Brass(79, 0.36f), Brass(76, 0.6f), Brass(79, 0.72f), Brass(84, 0.84f),
            Thump(41, 0.4f, 0.8f, 0.84f), Sparkle(0.9f),
        ]),
        ("Defeat", [Brass(67, 0), Brass(64, 0.25f), Brass(60, 0.5f), Thump(36, 0.6f, 0.7f, 0.5f)]),
        ("LevelTransitionStart", [Air(0, 0.7f, 300, 1800, 0.7f), Chime(67, 0.1f)]),
        ("LevelTransitionEnd", [Air(0, 0.7f, 1800, 300, 0.7f), Chime(72, 0.25f)]),
    ];

    // The voices of the sounds. Notes are in semitones, where 69 is A4, times in seconds, and filters in hertz.

    private static Tone Wood(float note, float decay = 0.18f, float at = 0) =>
        new() { At = at, Note = note, RingRatio = 3.9f, RingDepth = 0.5f, Decay = decay * 1.6f, Volume = 0.7f };

    /// <summary>
    /// Has over twice the ring depth of Wood at a lower volume. The decay is stretched by 1.5, so
    /// 0.14 becomes 0.21 seconds. It has no default here, since stones range from short clinks to
    /// heavy blocks.
    /// </summary>
    private static Tone Stone(float note, float decay, float at = 0) =>
        new() { At = at, Note = note, RingRatio = 2.76f, RingDepth = 1.1f, Decay = decay * 1.5f, Volume = 0.45f };

    /// <summary>
    /// Takes just the note and the start, which is the shape Rise expects of a voice. Rise([72, 76,
    /// 79], 0.09f, Chime) starts notes at 0, 0.09 and 0.18, and their echoes 0.17 later, at 0.17,
    /// 0.26 and 0.35, with a quarter of the volume, 0.125.
    /// </summary>
    private static Tone Chime(float note, float at) =>
        new() { At = at, Note = note, RingRatio = 3.5f, RingDepth = 0.7f, Decay = 0.55f, Volume = 0.5f };

    /// <summary>
    /// Shorter than a chime and with another ring ratio. Each coin sound plays two of these 0.06
    /// seconds apart, the second one higher, so they overlap.
    /// </summary>
    private static Tone Coin(float note, float at) =>
        new() { At = at, Note = note, RingRatio = 1.41f, RingDepth = 0.9f, Decay = 0.3f, Volume = 0.5f };

    /// <summary>
    /// Also fits Rise. The low-pass filter opens from 900 to 1800, so a note gets brighter as it
    /// sounds. LevelComplete uses Rise for its first three notes and goes on at 0.36 with single
    /// notes, which keep the 0.12 spacing but have no echo.
    /// </summary>
    private static Tone Brass(float note, float at) => new()
    {
        At = at,
        Wave = Wave.Saw,
        Note = note,
        Attack = 0.02f,
        Hold = 0.12f,
        Decay = 0.45f,
        LowPass = 900,
        LowPassEnd = 1800,
        Vibrato = 0.1f,
        Volume = 0.5f,
    };

    /// <summary>
    /// The glide of -12 semitones, an octave, takes half the decay, so a longer thump also falls
    /// more slowly: 0.25 seconds of glide for a decay of 0.5. Volume comes before the start here,
    /// unlike in Wood and Stone, so a third argument is loudness and not time.
    /// </summary>
    private static Tone Thump(float note, float decay, float volume, float at = 0) => new()
    {
        At = at,
        Note = note,
        Glide = -12,
        GlideSeconds = decay * 0.5f,
        // The overtones are all that small loudspeakers play of a deep sound.
        RingRatio = 1,
        RingDepth = 1.8f,
        Decay = decay,
        Volume = volume,
    };

    /// <summary>
    /// The glide is relative to the note: -14 falls by more than an octave, 5 rises. The tone
    /// outlasts the given seconds, as hold and decay add up to 1.4 times that: 0.3 gives 0.12 + 0.3
    /// = 0.42.
    /// </summary>
    private static Tone Slide(float note, float glide, float seconds, float at = 0) => new()
    {
        At = at,
        Wave = Wave.Triangle,
        Note = note,
        Glide = glide,
        Hold = seconds * 0.4f,
        Decay = seconds,
        LowPass = 1600,
        Volume = 0.5f,
    };

    /// <summary>
    /// A rising glide of 14 semitones within 0.07 seconds, just under the decay of 0.09, so the
    /// pitch arrives before the sound is gone. Splash uses three at uneven times to sound like
    /// separate drops.
    /// </summary>
    private static Tone Drop(float note, float at) =>
        new() { At = at, Note = note, Glide = 14, GlideSeconds = 0.07f, Decay = 0.09f, Volume = 0.4f };

    /// <summary>
    /// The pitch is fixed; only start and length vary. Fast, deep vibrato makes the voice tremble,
    /// and the low-pass filter closes from 1400 to 700, the reverse of Brass, so the call gets
    /// duller towards its end. For 0.45 seconds the hold is 0.225 and the decay 0.27.
    /// </summary>
    private static Tone Bleat(float at, float seconds) => new()
    {
        At = at,
        Wave = Wave.Saw,
        Note = 61,
        Glide = -3,
        Vibrato = 1.1f,
        VibratoHertz = 11,
        Attack = 0.04f,
        Hold = seconds * 0.5f,
        Decay = seconds * 0.6f,
        LowPass = 1400,
        LowPassEnd = 700,
        Volume = 0.6f,
    };

    /// <summary>
    /// The only plucked voice here, used for bows and the ballista. The decay is stretched by 1.5:
    /// a bow's 0.14 becomes 0.21 seconds, the ballista's 0.35 becomes 0.525.
    /// </summary>
    private static Pluck String(float note, float decay, float at = 0) =>
        new() { At = at, Note = note, Brightness = 0.6f, Decay = decay * 1.5f, Volume = 0.9f };

    /// <summary>
    /// Has no start parameter, so it falls on the beginning of the sound and sharpens its attack.
    /// The caller picks only the brightness, from 1800 for dropped goods to 4200 for a button.
    /// </summary>
    private static NoiseBurst Click(float lowPass) => new() { Decay = 0.012f, LowPass = lowPass, Volume = 0.4f };

    /// <summary>
    /// Only the band between the two filters is heard, so highPass has to stay below lowPass. The
    /// attack is nearly instant, which separates a crack from the slow swell of Air, and the decay
    /// is stretched by 1.5.
    /// </summary>
    private static NoiseBurst Crack(float at, float decay, float highPass, float lowPass, float volume) => new()
    {
        At = at,
        Attack = 0.001f,
        Decay = decay * 1.5f,
        HighPass = highPass,
        LowPass = lowPass,
        // The filters leave about a third.
        Volume = volume * 3,
    };

    /// <summary>A whoosh. The low-pass filter moves from one frequency to the other.</summary>
    private static NoiseBurst Air(float at, float seconds, float from, float to, float volume) => new()
    {
        At = at,
        Attack = seconds * 0.35f,
        Decay = seconds * 0.9f,
        HighPass = Math.Min(from, to) * 0.4f,
        LowPass = from,
        LowPassEnd = to,
        Volume = volume,
    };

    /// <summary>
    /// Pitch and length are fixed, and it is quiet enough to lie over other layers. It is mostly
    /// placed near the end of a sound; LevelUp uses two, at 0.4 and 0.55, to let the shimmer last
    /// longer.
    /// </summary>
    private static Tone Sparkle(float at) => new()
    {
        At = at,
        Note = 100,
        Glide = 7,
        RingRatio = 5.1f,
        RingDepth = 1.2f,
        Attack = 0.01f,
        Decay = 0.5f,
        Volume = 0.16f,
        Vibrato = 0.5f,
        VibratoHertz = 17,
    };

    /// <summary>
    /// Names each note through Note, so [84, 88, 91] for "Star" gives StarA, StarB and StarC. A
    /// series can have at most five notes: a sixth would be clamped to the suffix E and share its
    /// name with the fifth.
    /// </summary>
    private static IEnumerable<(string Name, SoundRecipe Recipe)> Series(string name, float[] notes,
        Func<float, SoundRecipe> recipe) => notes.Select((note, step) => (Note(name, step), recipe(note)));

    /// <summary>
    /// Returns four variants of a sound that is often repeated. The same one again and again would be tiring.
    /// </summary>
    /// <param name="recipe">Receives the change of pitch in semitones.</param>
    private static IEnumerable<(string Name, SoundRecipe Recipe)> Variants(string name, Func<float, SoundRecipe> recipe) =>
        [(name, recipe(0)), (name + "2", recipe(1.3f)), (name + "3", recipe(-0.9f)), (name + "4", recipe(0.6f))];

    /// <summary>Returns notes one after the other, each with a soft echo.</summary>
    private static IEnumerable<SoundLayer> Rise(float[] notes, float step, Func<float, float, SoundLayer> voice) =>
        notes.Select((note, index) => voice(note, index * step))
            .SelectMany(static note => new[] { note, note with { At = note.At + 0.17f, Volume = note.Volume * 0.25f } });
}
