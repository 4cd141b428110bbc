namespace Engine.Audio.Synthesis;

/// <summary>One part of a sound: a tone, a pluck or a burst of noise.</summary>
public abstract record SoundLayer
{
    /// <summary>Seconds from the beginning of the sound.</summary>
    public float At { get; init; }

    public float Volume { get; init; } = 1;

    /// <summary>Seconds until full volume.</summary>
    public float Attack { get; init; } = 0.002f;

    /// <summary>Seconds at full volume.</summary>
    public float Hold { get; init; }

    /// <summary>Seconds of fading out.</summary>
    public float Decay { get; init; } = 0.2f;

    /// <summary>Cutoff frequency of a low-pass filter, in hertz. 0 for no filter.</summary>
    public float LowPass { get; init; }

    /// <summary>Cutoff frequency at the end. 0 keeps it constant.</summary>
    public float LowPassEnd { get; init; }

    public float Length => Attack + Hold + Decay;

    public float End => At + Length;

    /// <summary>Adds the layer to the samples, which must begin at the start of the layer.</summary>
    public void Mix(Span<float> samples, Random random)
    {
        var count = Math.Min(samples.Length, (int)(Length * SoundClip.SampleRate));
        var filter = new LowPassFilter(LowPass);
        var wave = CreateWave(random);
        for (var i = 0; i < count; i++)
        {
            var time = (float)i / SoundClip.SampleRate;
            var sample = wave(time);
            if (LowPassEnd > 0)
                filter.SetFrequency(LowPass * MathF.Pow(LowPassEnd / LowPass, time / Length));
            if (LowPass > 0)
                sample = filter.Filter(sample);

            samples[i] += sample * Envelope(time) * Volume;
        }
    }

    /// <summary>
    /// Creates the unfiltered wave: a function of time that is called once for each sample, in order.
    /// </summary>
    protected abstract Func<float, float> CreateWave(Random random);

    /// <summary>The volume at this time, from 0 to 1.</summary>
    private float Envelope(float time)
    {
        if (time < Attack)
            return time / Attack;

        time -= Attack + Hold;
        if (time < 0)
            return 1;

        // Loudness is perceived logarithmically, so an exponential decay sounds even. The last eighth also fades to
        // zero.
        var remaining = 1 - time / Decay;
        return remaining <= 0 ? 0 : MathF.Exp(-5 * (1 - remaining)) * Math.Min(1, remaining * 8);
    }

    private struct LowPassFilter
    {
        private float _fraction;
        private float _firstStage;
        private float _secondStage;

        public LowPassFilter(float frequency) => SetFrequency(frequency);

        public void SetFrequency(float frequency)
        {
            // Samples can't hold frequencies above half their rate.
            frequency = Math.Min(frequency, SoundClip.SampleRate * 0.45f);
            _fraction = 1 - MathF.Exp(-MathF.Tau * frequency / SoundClip.SampleRate);
        }

        public float Filter(float sample)
        {
            _firstStage += (sample - _firstStage) * _fraction;
            _secondStage += (_firstStage - _secondStage) * _fraction;
            return _secondStage;
        }
    }
}
