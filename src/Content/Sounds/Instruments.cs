/*
 * Turns one note into the layers of sound that together form an instrument's voice. The methods
 * share one signature, a note in semitones and a length in seconds, so that a TuneTrack can take
 * each of them as its instrument. They keep no state and build new layers on each call. Sustained
 * voices scale their hold with the length, while plucked and struck ones ignore it and fade at
 * their own pace.
 */
using Engine.Audio.Synthesis;

namespace Content.Sounds;

/// <summary>The instruments of the music: wood, strings, a whistle and drums.</summary>
internal static class Instruments
{
    /// <summary>
    /// The second tone lies 24 semitones, two octaves, above the note and fades about five times
    /// faster, so it colours only the stroke.
    /// </summary>
    public static IEnumerable<SoundLayer> Marimba(float note, float seconds) =>
    [
        new Tone { Note = note, Decay = 0.75f, Volume = 0.8f },
        new Tone { Note = note + 24, Decay = 0.16f, Volume = 0.22f },
        new NoiseBurst { Decay = 0.015f, LowPass = 3200, Volume = 0.25f },
    ];

    public static IEnumerable<SoundLayer> Harp(float note, float seconds) =>
        [new Pluck { Note = note, Brightness = 0.35f, Hold = 0.05f, Decay = 1.6f, Volume = 0.6f }];

    /// <summary>
    /// Differs from the harp by twice the brightness and less than half the decay, which keeps fast
    /// patterns distinct.
    /// </summary>
    public static IEnumerable<SoundLayer> Lute(float note, float seconds) =>
        [new Pluck { Note = note, Brightness = 0.75f, Hold = 0.02f, Decay = 0.7f, Volume = 0.6f }];

    /// <summary>
    /// The octave above and the breath of noise are far quieter than the main tone.
    /// </summary>
    public static IEnumerable<SoundLayer> Whistle(float note, float seconds) =>
    [
        new Tone { Note = note, Attack = 0.06f, Hold = seconds * 0.7f, Decay = 0.3f, Vibrato = 0.18f, Volume = 0.45f },
        new Tone
        {
            Wave = Wave.Triangle, Note = note + 12, Attack = 0.08f, Hold = seconds * 0.5f, Decay = 0.25f,
            Vibrato = 0.18f, Volume = 0.07f,
        },
        new NoiseBurst { Attack = 0.03f, Decay = 0.09f, HighPass = 1800, LowPass = 5000, Volume = 0.05f },
    ];

    public static IEnumerable<SoundLayer> Strings(float note, float seconds) =>
    [
        new Tone
        {
            // The two saws are 0.13 semitones apart, which makes them beat against each other like
            // several players.
            Wave = Wave.Saw, Note = note - 0.06f, Attack = 0.5f, Hold = seconds * 0.8f, Decay = 0.9f, LowPass = 900,
            Volume = 0.16f,
        },
        new Tone
        {
            Wave = Wave.Saw, Note = note + 0.07f, Attack = 0.6f, Hold = seconds * 0.8f, Decay = 0.9f, LowPass = 1100,
            Volume = 0.16f,
        },
    ];

    /// <summary>
    /// Holds for only 0.3 of the length, so repeated notes stay separate.
    /// </summary>
    public static IEnumerable<SoundLayer> Bass(float note, float seconds) =>
    [
        new Tone { Note = note, Attack = 0.006f, Hold = seconds * 0.3f, Decay = 0.5f, Volume = 0.8f },
        new Tone { Wave = Wave.Triangle, Note = note, Decay = 0.25f, LowPass = 700, Volume = 0.35f },
    ];

    public static IEnumerable<SoundLayer> Horn(float note, float seconds) =>
    [
        new Tone
        {
            // The low-pass filter rises from 700 to 1500, so the tone gets brighter as it sounds.
            Wave = Wave.Saw, Note = note, Attack = 0.05f, Hold = seconds * 0.75f, Decay = 0.25f, LowPass = 700,
            LowPassEnd = 1500, Vibrato = 0.08f, Volume = 0.35f,
        },
        new Tone { Wave = Wave.Triangle, Note = note, Attack = 0.04f, Hold = seconds * 0.7f, Decay = 0.3f, Volume = 0.3f },
    ];

    /// <summary>A large drum. The note only changes the pitch of the drumhead, not the noise of the stroke.</summary>
    public static IEnumerable<SoundLayer> BigDrum(float note, float seconds) =>
    [
        new Tone { Note = note + 7, Glide = -9, GlideSeconds = 0.12f, RingRatio = 1, RingDepth = 1.5f, Decay = 0.45f },
        new NoiseBurst { Decay = 0.05f, LowPass = 1800, Volume = 1 },
    ];

    /// <summary>
    /// Only the tone follows the note; the noise is the same for high and low strokes.
    /// </summary>
    public static IEnumerable<SoundLayer> HandDrum(float note, float seconds) =>
    [
        new Tone { Note = note, Glide = -5, GlideSeconds = 0.06f, Decay = 0.16f, Volume = 0.7f },
        new NoiseBurst { Decay = 0.06f, HighPass = 500, LowPass = 3500, Volume = 0.3f },
    ];

    /// <summary>
    /// Ignores both parameters, so the c4 in the shaker patterns only marks when to play.
    /// </summary>
    public static IEnumerable<SoundLayer> Shaker(float note, float seconds) =>
        [new NoiseBurst { Attack = 0.015f, Decay = 0.07f, HighPass = 4500, Volume = 0.3f }];
}
