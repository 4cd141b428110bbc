namespace Engine.Audio.Synthesis;

/// <summary>
/// A plucked string (Karplus-Strong synthesis): a burst of noise repeats in a loop and loses its high frequencies.
/// </summary>
public sealed record Pluck : SoundLayer
{
    public float Note { get; init; } = 69;

    /// <summary>From 0, soft like nylon, to 1, sharp like steel.</summary>
    public float Brightness { get; init; } = 0.5f;

    protected override Func<float, float> CreateWave(Random random)
    {
        // The period consists of the loop, the fraction of a sample below, and half a sample for the averaging.
        var period = SoundClip.SampleRate / Tone.Hertz(Note) - 0.5f;
        var loop = new float[Math.Max(2, (int)period)];
        var fraction = period - loop.Length;

        // The softer the string, the smoother the noise. Smoothing also makes it quieter, which the gain compensates.
        var smoothing = 0.2f + 0.8f * Brightness;
        const float gain = 1.6f;
        var smoothNoise = 0f;
        for (var i = 0; i < loop.Length; i++)
        {
            smoothNoise += (random.NextSingle() * 2 - 1 - smoothNoise) * smoothing;
            loop[i] = smoothNoise * gain;
        }

        // A constant offset would never decay.
        var offset = loop.Average();
        for (var i = 0; i < loop.Length; i++)
            loop[i] -= offset;

        var index = 0;
        var previousSample = 0f;
        var previousTunedSample = 0f;
        return _ =>
        {
            var sample = loop[index];
            var tunedSample = sample + (previousSample - sample) * fraction;

            // The average of two samples loses high frequencies. Slightly less than half lets the string fade out.
            loop[index] = (tunedSample + previousTunedSample) * 0.4985f;
            previousSample = sample;
            previousTunedSample = tunedSample;
            index = (index + 1) % loop.Length;
            return tunedSample;
        };
    }
}
