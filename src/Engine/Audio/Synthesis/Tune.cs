using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine.Audio.Synthesis;

/// <summary>What one played note sounds like.</summary>
/// <param name="note">Semitones, with 69 for the a of 440 hertz.</param>
/// <param name="seconds">How long the note is held; the instrument may ring on.</param>
public delegate IEnumerable<SoundLayer> Instrument(float note, float seconds);

/// <summary>
/// Notes as text, separated by blanks: "c4" is one beat, "c4:2" two, "c4+e4+g4:0.5" a chord, "-" a rest, "c4:2!" louder,
/// "c4:2?" softer. "|" only helps the eye.
/// </summary>
public sealed record TuneTrack(Instrument Instrument, string Notes)
{
    public float Volume { get; init; } = 1;

    /// <summary>-1 is left, 1 right.</summary>
    public float Pan { get; init; }

    /// <summary>Semitones added to every note.</summary>
    public float Transpose { get; init; }
}

/// <summary>Music that loops without a seam: what rings beyond the end is heard again at the beginning.</summary>
public sealed class Tune
{
    private const string Names = "c d ef g a b";

    private readonly List<(TuneTrack Track, List<Note> Notes)> _tracks;
    private readonly float _secondsPerBeat;

    public Tune(float beatsPerMinute, params TuneTrack[] tracks)
    {
        _secondsPerBeat = 60 / beatsPerMinute;
        _tracks = tracks.Select(track => (track, Parse(track.Notes).ToList())).ToList();
        var beats = _tracks.Select(track => track.Notes.Sum(note => note.Beats)).ToList();
        var wrong = beats.FindIndex(length => MathF.Abs(length - beats[0]) > 0.01f);
        if (wrong >= 0)
            throw new FormatException($"track {wrong} has {beats[wrong]} beats, the first one {beats[0]}");
        Seconds = beats[0] * _secondsPerBeat;
    }

    /// <summary>Share of the sound that comes back from the walls.</summary>
    public float Room { get; init; } = 0.25f;

    public float Seconds { get; }

    public SoundClip ToClip(string name) => new(name, 2, Seconds, Render);

    private unsafe short[] Render()
    {
        var length = (int)(Seconds * SoundClip.Rate) * 2;
        // Managed memory would stay as large as this makes it for a moment.
        var memory = NativeMemory.AllocZeroed((nuint)length, sizeof(float));
        try
        {
            var samples = new Span<float>(memory, length);
            foreach (var (track, notes) in _tracks)
                Play(track, notes, samples);
            AddRoom(samples);
            Levels.Normalise(samples, 0.85f);
            return SoundClip.Pack(samples);
        }
        finally
        {
            NativeMemory.Free(memory);
        }
    }

    private void Play(TuneTrack track, List<Note> notes, Span<float> into)
    {
        var (left, right) = (MathF.Sqrt((1 - track.Pan) / 2), MathF.Sqrt((1 + track.Pan) / 2));
        var random = new Random(1);
        // PERF: a tune plays the same few notes over and over; each is rendered once.
        var rendered = new Dictionary<(float Pitch, float Beats), float[]>();
        var beat = 0f;
        foreach (var note in notes)
        {
            var start = (int)(beat * _secondsPerBeat * SoundClip.Rate) * 2;
            foreach (var pitch in note.Pitches)
            {
                if (!rendered.TryGetValue((pitch, note.Beats), out var sound))
                {
                    var layers = track.Instrument(pitch + track.Transpose, note.Beats * _secondsPerBeat);
                    sound = SoundRecipe.Render(layers.ToList(), random);
                    rendered.Add((pitch, note.Beats), sound);
                }

                var strength = track.Volume * note.Strength;
                for (var i = 0; i < sound.Length; i++)
                {
                    var at = (start + i * 2) % into.Length;
                    into[at] += sound[i] * strength * left;
                    into[at + 1] += sound[i] * strength * right;
                }
            }

            beat += note.Beats;
        }
    }

    /// <summary>A few echoes, crossed between the ears; they too run round the loop.</summary>
    private void AddRoom(Span<float> samples)
    {
        if (Room <= 0)
            return;
        ReadOnlySpan<(int Delay, float Strength)> echoes =
        [
            Echo(0.031f, 0.5f), Echo(0.067f, 0.4f), Echo(0.113f, 0.32f), Echo(0.171f, 0.24f), Echo(0.241f, 0.17f),
            Echo(0.337f, 0.1f),
        ];
        // What was heard last, without its echoes.
        var heard = samples[^echoes[^1].Delay..].ToArray();
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = samples[i];
            foreach (var (delay, strength) in echoes)
                samples[i] += heard[(i + heard.Length - delay) % heard.Length] * strength;
            heard[i % heard.Length] = sample;
        }

        (int, float) Echo(float seconds, float strength) => ((int)(seconds * SoundClip.Rate) * 2 + 1, strength * Room);
    }

    private static IEnumerable<Note> Parse(string text)
    {
        foreach (var word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
                continue;
            var strength = word[^1] switch { '!' => 1.35f, '?' => 0.6f, _ => 1f };
            var parts = word.TrimEnd('!', '?').Split(':');
            var beats = parts.Length > 1 ? float.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
            var pitches = parts[0] == "-" ? [] : parts[0].Split('+').Select(Pitch).ToArray();
            yield return new Note(pitches, beats, strength);
        }
    }

    /// <summary>"c4" is 60, "f#4" 66, "bb3" 58.</summary>
    private static float Pitch(string name)
    {
        var step = Names.IndexOf(name[0]);
        if (name.Length < 2 || step < 0
            || !int.TryParse(name[^1..], CultureInfo.InvariantCulture, out var octave))
            throw new FormatException($"'{name}' is no note like c4, f#4 or bb3");
        var sign = name.Length < 3 ? 0 : name[1] == '#' ? 1 : -1;
        return 12 * (octave + 1) + step + sign;
    }

    private sealed record Note(float[] Pitches, float Beats, float Strength);
}
