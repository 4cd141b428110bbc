/*
 * Checks when voices end, where music resumes, how loud a mix may get, and what happens to sounds
 * and tunes that can't be made. Most tests drive a Mixer by hand: Skip lets time pass without
 * output, while Fill produces stereo samples and advances the voices too. Two tests set HasDevice
 * without a real device, to see that voices still end.
 */
using Engine.Audio.Synthesis;

namespace Engine.Tests.Audio;

public sealed class MixerTests
{
    /// <summary>
    /// A constant level of half the maximum, so a sample above zero means that the clip is heard.
    /// </summary>
    private static readonly SoundClip OneSecond =
        new("second", 1, 1, () => Enumerable.Repeat((short)(short.MaxValue / 2), SoundClip.SampleRate).ToArray());

    [Fact]
    public void A_sound_ends_after_its_length_a_loop_only_when_it_is_stopped()
    {
        var mixer = new Mixer();
        var once = mixer.Play(OneSecond, 1, loop: false);
        var loop = mixer.Play(OneSecond, 1, loop: true);

        mixer.Skip(0.9f);
        Assert.True(once.IsPlaying);

        // The sound is now at 1.1 seconds, past its length of 1.
        mixer.Skip(0.2f);
        Assert.False(once.IsPlaying);

        mixer.Skip(100);
        Assert.True(loop.IsPlaying);

        loop.Stop();
        mixer.Skip(0.1f);
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void Music_continues_where_it_was_stopped()
    {
        // One second of silence, then one that can be heard.
        var clip = new SoundClip("tune", 1, 2, static () => [.. new short[SoundClip.SampleRate], .. OneSecond.Samples]);
        // Renders the clip in advance, so the mixer has its samples from the start.
        _ = clip.Samples;
        var mixer = new Mixer();

        var voice = mixer.Play(clip, 1, loop: true);
        mixer.Skip(1.2f);
        voice.Stop();
        mixer.Skip(0.1f);

        // The music was stopped in its audible second. If it began anew, these 2048 stereo frames
        // would lie in the silent one, and the last sample would be 0.
        mixer.Play(clip, 1, loop: true);
        var samples = new float[4096];
        mixer.Fill(samples);
        Assert.True(samples[^1] > 0);
    }

    [Fact]
    public void Music_that_is_stored_at_half_rate_isnt_played_too_fast()
    {
        var clip = new SoundClip("tune", 1, 1, static () => new short[SoundClip.SampleRate / 2]) { IsHalfRate = true };
        _ = clip.Samples;
        var mixer = new Mixer();
        var voice = mixer.Play(clip, 1, loop: false);

        // In stereo.
        var tenthOfSecond = new float[SoundClip.SampleRate / 10 * 2];
        // Half as many samples at half rate still last one second. Played at full rate, the voice
        // would be over after about 0.5 seconds, well before these 0.9.
        for (var i = 0; i < 9; i++)
            mixer.Fill(tenthOfSecond);
        Assert.True(voice.IsPlaying);

        mixer.Fill(tenthOfSecond);
        mixer.Fill(tenthOfSecond);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void Sounds_end_too_when_their_device_is_gone()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var mixer = loop.Module<Sounds>().Mixer;
        // The mixer now expects a device to fetch samples, but none does, so the game loop itself
        // has to let the voice run out.
        mixer.HasDevice = true;
        var voice = mixer.Play(OneSecond, 1, loop: false);

        loop.RunVirtual(1.1);

        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void Many_loud_sounds_never_exceed_what_the_device_takes()
    {
        _ = OneSecond.Samples;
        var mixer = new Mixer();
        for (var i = 0; i < 15; i++)
            mixer.Play(OneSecond, 1, loop: false);

        var samples = new float[4096];
        mixer.Fill(samples);

        // Fifteen voices at half level would add up to about 7.5. The upper bound shows that the
        // sum is limited, the lower one that it stays loud.
        Assert.InRange(samples.Max(), 0.8f, 0.88f);
    }

    [Fact]
    public async Task A_sound_that_cant_be_rendered_says_so_and_ends()
    {
        Log.ToConsole = false;
        // The error is logged while the mixer works on the clip, not thrown by Play, so the test
        // waits for the first message and gives up after 30 seconds.
        var error = new TaskCompletionSource<string>();
        void Listen(LogRecord record) => error.TrySetResult(record.Text);
        Log.Written += Listen;
        var mixer = new Mixer { HasDevice = true };
        var horn = new SoundClip("horn", 1, 1, static () => throw new FormatException("no tune"));
        var voice = mixer.Play(horn, 1, loop: true);

        Assert.Equal("[horn] FormatException: no tune", await error.Task.WaitAsync(TimeSpan.FromSeconds(30)));

        Log.Written -= Listen;
        // Even a loop has to end here, as it has nothing to play.
        mixer.Fill(new float[64]);
        Assert.False(voice.IsPlaying);
    }

    /// <summary>
    /// In the first row, the tracks have lengths 2 and 3. In the second, both have length 2, so
    /// only the unknown note "h4" can be the cause.
    /// </summary>
    [Theory]
    [InlineData("c4 e4", "c4:3")]
    [InlineData("c4 h4", "c4:2")]
    public void A_tune_with_a_false_note_or_a_short_track_is_refused(string first, string second)
    {
        IEnumerable<SoundLayer> Beep(float note, float seconds) => [new Tone { Note = note }];

        Assert.Throws<FormatException>(() => new Tune(100, new TuneTrack(Beep, first), new TuneTrack(Beep, second)));
    }
}
