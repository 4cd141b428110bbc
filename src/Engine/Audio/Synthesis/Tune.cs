using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine.Audio.Synthesis;

/// <summary>Creates the sound of a single note.</summary>
/// <param name="note">Pitch in semitones. 69 is A4 (440 hertz).</param>
/// <param name="seconds">How long the note is held. The sound may last longer.</param>
public delegate IEnumerable<SoundLayer> Instrument(float note, float seconds);

/// <summary>
/// Notes as text, separated by spaces: "c4" is one beat, "c4:2" two, "c4+e4+g4:0.5" a chord, "-" a rest, "c4:2!"
/// louder, "c4:2?" softer. "|" is ignored and can separate bars.
/// </summary>
public sealed record TuneTrack(Instrument Instrument, string Notes)
{
    public float Volume { get; init; } = 1;

    /// <summary>-1 is left, 1 right.</summary>
    public float Pan { get; init; }

    /// <summary>Semitones added to every note.</summary>
    public float Transpose { get; init; }
}

/// <summary>Music that loops seamlessly: notes that last beyond the end continue at the beginning.</summary>
public sealed class Tune
{
    /// <summary>The position of each letter is its distance from C in semitones.</summary>
    private const string NoteNames = "c d ef g a b";

    private readonly List<(TuneTrack Track, List<Note> Notes)> _tracks;
    private readonly float _secondsPerBeat;

    public Tune(float beatsPerMinute, params TuneTrack[] tracks)
    {
        _secondsPerBeat = 60 / beatsPerMinute;
        _tracks = tracks.Select(track => (track, Parse(track.Notes).ToList())).ToList();
        var beats = _tracks.Select(track => track.Notes.Sum(note => note.Beats)).ToList();
        var wrong = beats.FindIndex(length => MathF.Abs(length - beats[0]) > 0.01f);
        if (wrong >= 0)
            throw new FormatException($"track {wrong} must have {beats[0]} beats like track 0, but has {beats[wrong]}");
        Seconds = beats[0] * _secondsPerBeat;
    }

    /// <summary>Strength of the reverb, from 0 to 1.</summary>
    public float Reverb { get; init; } = 0.25f;

    public float Seconds { get; }

    public SoundClip ToClip(string name) => new(name, 2, Seconds, Render);

    private unsafe short[] Render()
    {
        var length = (int)(Seconds * SoundClip.SampleRate) * 2;
        // Native memory is returned at once, whereas the managed heap would keep this size.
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
            var start = (int)(beat * _secondsPerBeat * SoundClip.SampleRate) * 2;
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

    /// <summary>Adds echoes that swap left and right. They also continue from the end of the loop to its beginning.</summary>
    private void AddRoom(Span<float> samples)
    {
        if (Reverb <= 0)
            return;
        ReadOnlySpan<(int Delay, float Strength)> echoes =
        [
            Echo(0.031f, 0.5f), Echo(0.067f, 0.4f), Echo(0.113f, 0.32f), Echo(0.171f, 0.24f), Echo(0.241f, 0.17f),
            Echo(0.337f, 0.1f),
        ];
        // A ring buffer of the latest samples without echoes. It begins with the end of the loop.
        var heard = samples[^echoes[^1].Delay..].ToArray();
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = samples[i];
            foreach (var (delay, strength) in echoes)
                samples[i] += heard[(i + heard.Length - delay) % heard.Length] * strength;
            heard[i % heard.Length] = sample;
        }

        (int, float) Echo(float seconds, float strength) => ((int)(seconds * SoundClip.SampleRate) * 2 + 1, strength * Reverb);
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
        var step = NoteNames.IndexOf(name[0]);
        if (name.Length < 2 || step < 0
            || !int.TryParse(name[^1..], CultureInfo.InvariantCulture, out var octave))
            throw new FormatException($"'{name}' is not a note such as c4, f#4 or bb3");
        var sign = name.Length < 3 ? 0 : name[1] == '#' ? 1 : -1;
        return 12 * (octave + 1) + step + sign;
    }

    private sealed record Note(float[] Pitches, float Beats, float Strength);
}
