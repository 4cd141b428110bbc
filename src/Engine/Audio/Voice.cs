namespace Engine.Audio;

/// <summary>One clip being played.</summary>
/// <param name="before">The voice from whose position this one continues, or null to play from the beginning.</param>
public sealed class Voice(SoundClip clip, float volume, bool loop, Voice? before)
{
    /// <summary>
    /// Fraction by which the volume approaches its target with each sample. A sudden change would be heard as a click.
    /// Music fades within about a second.
    /// </summary>
    private readonly float _smoothing = loop ? 0.00008f : 0.002f;

    private double _frame = before?._frame ?? 0;
    private float _volumeNow = loop ? 0 : volume;
    private volatile bool _isStopping;

    public SoundClip Clip { get; } = clip;

    public float Volume { get; set; } = volume;

    public bool IsPlaying { get; private set; } = true;

    /// <summary>Fades out: sounds within a few milliseconds, music within about a second.</summary>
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
        var halfRate = Clip.IsHalfRate ? 1 : 0;
        var frames = (samples.Length / channels) << halfRate;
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

            _volumeNow += (target - _volumeNow) * _smoothing;
            var volume = _volumeNow / short.MaxValue;
            var at = (frame >> halfRate) * channels;
            float left = samples[at], right = samples[at + channels - 1];
            if ((frame & halfRate) != 0)
            {
                var next = at + channels < samples.Length ? at + channels : 0;
                left = (left + samples[next]) / 2;
                right = (right + samples[next + channels - 1]) / 2;
            }

            into[i] += left * volume;
            into[i + 1] += right * volume;
            frame++;
        }

        _frame = frame;
        if (_isStopping && _volumeNow < 0.001f)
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
