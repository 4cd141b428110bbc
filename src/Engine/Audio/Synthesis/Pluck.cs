namespace Engine.Audio.Synthesis;

/// <summary>
/// A plucked string (Karplus-Strong synthesis): a burst of noise repeats in a loop and loses its high frequencies.
/// </summary>
public sealed record Pluck : SoundLayer
{
    public float Note { get; init; } = 69;

    /// <summary>From 0, soft like nylon, to 1, sharp like steel.</summary>
    public float Brightness { get; init; } = 0.5f;

    protected override Func<float, float> Waves(Random random)
    {
        // The period consists of the loop, the fraction of a sample below, and half a sample for the averaging.
        var period = SoundClip.SampleRate / Tone.Hertz(Note) - 0.5f;
        var loop = new float[Math.Max(2, (int)period)];
        var fraction = period - loop.Length;
        var soft = 0f;
        for (var i = 0; i < loop.Length; i++)
        {
            soft += (random.NextSingle() * 2 - 1 - soft) * (0.2f + 0.8f * Brightness);
            loop[i] = soft * 1.6f;
        }

        // A constant offset would never decay.
        var offset = loop.Average();
        for (var i = 0; i < loop.Length; i++)
            loop[i] -= offset;

        var index = 0;
        var lastRead = 0f;
        var lastTuned = 0f;
        return _ =>
        {
            var read = loop[index];
            var tuned = read + (lastRead - read) * fraction;
            loop[index] = (tuned + lastTuned) * 0.4985f;
            lastRead = read;
            lastTuned = tuned;
            index = (index + 1) % loop.Length;
            return tuned;
        };
    }
}
