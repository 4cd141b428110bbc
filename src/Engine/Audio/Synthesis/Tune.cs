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
    /// <summary>Frames per second. See <see cref="SoundClip.IsHalfRate"/>.</summary>
    private const int FrameRate = SoundClip.SampleRate / 2;

    /// <summary>The position of each letter is its distance from C in semitones.</summary>
    private const string NoteNames = "c d ef g a b";

    private readonly List<(TuneTrack Track, List<Note> Notes)> _tracks;
    private readonly float _secondsPerBeat;

    public Tune(float beatsPerMinute, params TuneTrack[] tracks)
    {
        _secondsPerBeat = 60 / beatsPerMinute;
        _tracks = tracks.Select(track => (track, Parse(track.Notes).ToList())).ToList();

        var beats = _tracks.Select(track => track.Notes.Sum(note => note.Beats)).ToList();
        var wrongTrack = beats.FindIndex(length => MathF.Abs(length - beats[0]) > 0.01f);
        if (wrongTrack >= 0)
        {
            throw new FormatException(
                $"track {wrongTrack} must have {beats[0]} beats like track 0, but has {beats[wrongTrack]}");
        }

        Seconds = beats[0] * _secondsPerBeat;
    }

    /// <summary>Strength of the reverb, from 0 to 1.</summary>
    public float Reverb { get; init; } = 0.25f;

    public float Seconds { get; }

    public SoundClip ToClip(string name) => new(name, channels: 2, Seconds, Render) { IsHalfRate = true };

    private unsafe short[] Render()
    {
        var length = (int)(Seconds * FrameRate) * 2;

        // Native memory is returned at once, whereas the managed heap would keep this size.
        var memory = NativeMemory.AllocZeroed((nuint)length, sizeof(float));
        try
        {
            var samples = new Span<float>(memory, length);
            foreach (var (track, notes) in _tracks)
                Play(track, notes, samples);

            AddReverb(samples);
            Levels.Normalise(samples, peak: 0.85f);
            return SoundClip.Pack(samples);
        }
        finally
        {
            NativeMemory.Free(memory);
        }
    }

    private void Play(TuneTrack track, List<Note> notes, Span<float> samples)
    {
        var leftVolume = MathF.Sqrt((1 - track.Pan) / 2);
        var rightVolume = MathF.Sqrt((1 + track.Pan) / 2);
        var random = new Random(1);

        // PERF: a tune plays the same few notes over and over; each is rendered once.
        var soundByNote = new Dictionary<(float Pitch, float Beats), float[]>();
        var beat = 0f;
        foreach (var note in notes)
        {
            foreach (var pitch in note.Pitches)
            {
                if (!soundByNote.TryGetValue((pitch, note.Beats), out var sound))
                {
                    var layers = track.Instrument(pitch + track.Transpose, note.Beats * _secondsPerBeat);
                    sound = HalveRate(SoundRecipe.Render(layers.ToList(), random));
                    soundByNote.Add((pitch, note.Beats), sound);
                }

                // Notes are slightly late and differently loud, as if played by a person.
                var seconds = beat * _secondsPerBeat + random.NextSingle() * 0.012f;
                var strength = track.Volume * note.Strength * (0.85f + 0.3f * random.NextSingle());
                var index = (int)(seconds * FrameRate) * 2 % samples.Length;
                foreach (var sample in sound)
                {
                    samples[index] += sample * strength * leftVolume;
                    samples[index + 1] += sample * strength * rightVolume;
                    index += 2;
                    if (index == samples.Length)
                        index = 0;
                }
            }

            beat += note.Beats;
        }
    }

    /// <summary>Halves the number of samples. They are smoothed first, or high frequencies would be distorted.</summary>
    private static float[] HalveRate(float[] samples)
    {
        var halved = new float[samples.Length / 2 - 1];
        for (var i = 0; i < halved.Length; i++)
            halved[i] = (samples[2 * i] + 3 * samples[2 * i + 1] + 3 * samples[2 * i + 2] + samples[2 * i + 3]) / 8;
        return halved;
    }

    /// <summary>
    /// Adds reverb: four echoes that feed each other and lose their high frequencies. It also continues from the end of
    /// the loop to its beginning.
    /// </summary>
    private void AddReverb(Span<float> samples)
    {
        if (Reverb <= 0)
            return;

        // The lengths have no common divisor, so that the echoes rarely coincide.
        var echoesA = new float[659];
        var echoesB = new float[811];
        var echoesC = new float[997];
        var echoesD = new float[1213];
        var softA = 0f;
        var softB = 0f;
        var softC = 0f;
        var softD = 0f;

        // The first round, through the last seconds, only fills the echoes.
        var frames = samples.Length / 2;
        for (var i = -Math.Min(frames, 2 * FrameRate); i < frames; i++)
        {
            var index = (i < 0 ? i + frames : i) * 2;
            var left = samples[index];
            var right = samples[index + 1];

            // Two rounds later, so that it is never negative.
            var echoTime = i + 2 * frames;
            ref var echoA = ref echoesA[echoTime % echoesA.Length];
            ref var echoB = ref echoesB[echoTime % echoesB.Length];
            ref var echoC = ref echoesC[echoTime % echoesC.Length];
            ref var echoD = ref echoesD[echoTime % echoesD.Length];

            // Each echo loses its high frequencies.
            softA += (echoA - softA) * 0.6f;
            softB += (echoB - softB) * 0.6f;
            softC += (echoC - softC) * 0.6f;
            softD += (echoD - softD) * 0.6f;
            if (i >= 0)
            {
                samples[index] += (softA + softC) * Reverb;
                samples[index + 1] += (softB + softD) * Reverb;
            }

            // Each echo receives all four, with signs that spread the energy evenly. From a feedback of 0.5 on, the reverb would
            // never end.
            const float feedback = 0.4f;
            var sumAB = softA + softB;
            var differenceAB = softA - softB;
            var sumCD = softC + softD;
            var differenceCD = softC - softD;
            echoA = left + (sumAB + sumCD) * feedback;
            echoB = right + (differenceAB + differenceCD) * feedback;
            echoC = left + (sumAB - sumCD) * feedback;
            echoD = right + (differenceAB - differenceCD) * feedback;
        }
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

    /// <summary>Returns the semitones of a note: "c4" is 60, "f#4" 66, "bb3" 58.</summary>
    private static float Pitch(string name)
    {
        var semitones = NoteNames.IndexOf(name[0]);
        if (name.Length < 2 || semitones < 0
            || !int.TryParse(name[^1..], CultureInfo.InvariantCulture, out var octave))
        {
            throw new FormatException($"'{name}' is not a note such as c4, f#4 or bb3");
        }

        var accidental = 0;
        if (name.Length > 2)
            accidental = name[1] == '#' ? 1 : -1;
        return 12 * (octave + 1) + semitones + accidental;
    }

    private sealed record Note(float[] Pitches, float Beats, float Strength);
}
