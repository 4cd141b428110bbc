namespace Engine.Audio;

/// <summary>One clip being played.</summary>
/// <param name="previous">The voice from whose position this one continues, or null to play from the beginning.</param>
public sealed class Voice(SoundClip clip, float volume, bool loop, Voice? previous)
{
    /// <summary>
    /// Fraction by which the volume approaches its target with each sample. A sudden change would be heard as a click.
    /// Music fades within about a second.
    /// </summary>
    private readonly float _smoothing = loop ? 0.00008f : 0.002f;

    /// <summary>The next frame to play, at the full sample rate. A frame has one sample for each channel.</summary>
    private double _position = previous?._position ?? 0;
    private float _currentVolume = loop ? 0 : volume;
    private volatile bool _isStopping;

    public SoundClip Clip { get; } = clip;

    public float Volume { get; set; } = volume;

    public bool IsPlaying { get; private set; } = true;

    /// <summary>Fades out: sounds within a few hundredths of a second, music within about a second.</summary>
    public void Stop() => _isStopping = true;

    /// <summary>Adds the next part of the clip to stereo samples.</summary>
    internal void Mix(Span<float> output)
    {
        if (!Clip.IsReady)
        {
            if (_isStopping)
                IsPlaying = false;
            return;
        }

        // At half rate, every second frame is interpolated between two stored ones.
        var samples = Clip.Samples;
        var channels = Clip.Channels;
        var rateShift = Clip.IsHalfRate ? 1 : 0;
        var frameCount = (samples.Length / channels) << rateShift;
        var targetVolume = _isStopping ? 0 : Volume;
        var frame = (int)_position;
        for (var i = 0; i < output.Length; i += 2)
        {
            if (frame >= frameCount)
            {
                if (!loop)
                {
                    IsPlaying = false;
                    break;
                }

                frame = 0;
            }

            var index = (frame >> rateShift) * channels;
            float left = samples[index];
            float right = samples[index + channels - 1];
            if ((frame & rateShift) != 0)
            {
                var nextIndex = index + channels < samples.Length ? index + channels : 0;
                left = (left + samples[nextIndex]) / 2;
                right = (right + samples[nextIndex + channels - 1]) / 2;
            }

            _currentVolume += (targetVolume - _currentVolume) * _smoothing;
            var factor = _currentVolume / short.MaxValue;
            output[i] += left * factor;
            output[i + 1] += right * factor;
            frame++;
        }

        _position = frame;
        if (_isStopping && _currentVolume < 0.001f)
            IsPlaying = false;
    }

    /// <summary>Advances without playing.</summary>
    internal void Skip(float seconds)
    {
        if (_isStopping)
            IsPlaying = false;

        _position += seconds * SoundClip.SampleRate;
        var frameCount = Clip.Seconds * SoundClip.SampleRate;
        if (_position < frameCount)
            return;

        if (loop)
            _position %= frameCount;
        else
            IsPlaying = false;
    }
}
