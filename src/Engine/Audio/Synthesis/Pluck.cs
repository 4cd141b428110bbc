namespace Engine.Audio.Synthesis;

/// <summary>A string that is plucked: a burst of noise that goes round and loses its edge with every turn.</summary>
public sealed record Pluck : SoundLayer
{
    public float Note { get; init; } = 69;

    /// <summary>0 is soft as a thumb on nylon, 1 sharp as a plectrum on steel.</summary>
    public float Brightness { get; init; } = 0.5f;

    protected override Func<float, float> Waves(Random random)
    {
        // A turn takes the length of the loop, the part of a sample below, and half a sample for the averaging.
        var period = SoundClip.Rate / Tone.Hertz(Note) - 0.5f;
        var loop = new float[Math.Max(2, (int)period)];
        var between = period - loop.Length;
        var soft = 0f;
        for (var i = 0; i < loop.Length; i++)
        {
            soft += (random.NextSingle() * 2 - 1 - soft) * (0.2f + 0.8f * Brightness);
            loop[i] = soft * 1.6f;
        }

        // What is left of an offset would never die away.
        var offset = loop.Average();
        for (var i = 0; i < loop.Length; i++)
            loop[i] -= offset;

        var at = 0;
        var (lastRead, lastTuned) = (0f, 0f);
        return _ =>
        {
            var read = loop[at];
            var tuned = read + (lastRead - read) * between;
            loop[at] = (tuned + lastTuned) * 0.4985f;
            (lastRead, lastTuned) = (read, tuned);
            at = (at + 1) % loop.Length;
            return tuned;
        };
    }
}
