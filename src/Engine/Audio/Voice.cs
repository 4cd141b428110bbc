namespace Engine.Audio;

/// <summary>One clip being played.</summary>
public sealed class Voice(SoundClip clip, float volume, bool loop)
{
    /// <summary>
    /// Fraction by which the volume approaches its target with each sample. A sudden change would be heard as a click.
    /// </summary>
    private const float Smoothing = 0.002f;

    private double _frame;
    private float _volumeNow = volume;
    private volatile bool _isStopping;

    public SoundClip Clip { get; } = clip;

    public float Volume { get; set; } = volume;

    public bool IsPlaying { get; private set; } = true;

    /// <summary>Fades out within a few milliseconds.</summary>
    public void Stop() => _isStopping = true;

    internal void Mix(Span<float> into)
    {
        if (!Clip.IsReady)
        {
            IsPlaying &= !_isStopping;
            return;
        }

        var samples = Clip.Samples;
        var channels = Clip.Channels;
        var frames = samples.Length / channels;
        var target = _isStopping ? 0 : Volume;
        var frame = (int)_frame;
        for (var i = 0; i < into.Length; i += 2)
        {
            if (frame >= frames)
            {
                if (!loop)
                {
                    IsPlaying = false;
                    break;
                }

                frame = 0;
            }

            _volumeNow += (target - _volumeNow) * Smoothing;
            var volume = _volumeNow / short.MaxValue;
            into[i] += samples[frame * channels] * volume;
            into[i + 1] += samples[frame * channels + channels - 1] * volume;
            frame++;
        }

        _frame = frame;
        if (_isStopping && _volumeNow < 0.01f)
            IsPlaying = false;
    }

    internal void Skip(float seconds)
    {
        if (_isStopping)
            IsPlaying = false;
        _frame += seconds * SoundClip.SampleRate;
        var frames = Clip.Seconds * SoundClip.SampleRate;
        if (_frame < frames)
            return;
        if (loop)
            _frame %= frames;
        else
            IsPlaying = false;
    }
}
