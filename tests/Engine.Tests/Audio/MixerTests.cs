using Engine.Audio;
using Engine.Audio.Synthesis;

namespace Engine.Tests.Audio;

public sealed class MixerTests
{
    private static readonly SoundClip Second =
        new("second", 1, 1, () => Enumerable.Repeat(0.5f, SoundClip.Rate).ToArray());

    [Fact]
    public void A_sound_ends_after_its_length_a_loop_only_when_it_is_stopped()
    {
        var mixer = new Mixer();
        var once = mixer.Play(Second, 1, loop: false);
        var loop = mixer.Play(Second, 1, loop: true);

        mixer.Skip(0.9f);
        Assert.True(once.IsPlaying);
        mixer.Skip(0.2f);
        Assert.False(once.IsPlaying);
        mixer.Skip(100);
        Assert.True(loop.IsPlaying);
        loop.Stop();
        mixer.Skip(0.1f);
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void Many_loud_sounds_never_exceed_what_the_device_takes()
    {
        _ = Second.Samples;
        var mixer = new Mixer();
        for (var i = 0; i < 15; i++)
            mixer.Play(Second, 1, loop: false);
        var heard = new float[4096];
        mixer.Fill(heard);

        Assert.InRange(heard.Max(), 0.9f, 1f);
    }

    [Theory]
    [InlineData("c4 e4", "c4:3")]
    [InlineData("c4 h4", "c4:2")]
    public void A_tune_with_a_false_note_or_a_short_track_is_refused(string first, string second)
    {
        IEnumerable<SoundLayer> Beep(float note, float seconds) => [new Tone { Note = note }];

        Assert.Throws<FormatException>(() => new Tune(100, new TuneTrack(Beep, first), new TuneTrack(Beep, second)));
    }
}
