using System.Collections;

namespace Engine.Audio.Synthesis;

/// <summary>
/// A sound written as layers:
/// <code>
/// new SoundRecipe { new Tone { Note = 88, Decay = 0.3f }, new Tone { Note = 93, At = 0.07f, Decay = 0.5f } }
/// </code>
/// </summary>
public sealed class SoundRecipe : IEnumerable<SoundLayer>
{
    private readonly List<SoundLayer> _layers = [];

    public void Add(SoundLayer layer) => _layers.Add(layer);

    public IEnumerator<SoundLayer> GetEnumerator() => _layers.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public SoundClip ToClip(string name) => new(name, channels: 1, _layers.Max(layer => layer.End), () =>
    {
        // A fixed seed makes the sound the same in each run. Variants, whose names end in a digit, get their own noise.
        var samples = Render(_layers, new Random(name[^1]));
        Levels.NormaliseLoudness(samples);
        return SoundClip.Pack(samples);
    });

    internal static float[] Render(IReadOnlyCollection<SoundLayer> layers, Random random)
    {
        var samples = new float[(int)(layers.Max(layer => layer.End) * SoundClip.SampleRate) + 1];
        foreach (var layer in layers)
            layer.Mix(samples.AsSpan((int)(layer.At * SoundClip.SampleRate)), random);
        return samples;
    }
}
