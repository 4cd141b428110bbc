/*
 * Plays sounds and music through the sound controller and checks which clips can be heard, and how
 * loudly. The constructor builds a container on the persistent stage of a loop, and the tests then
 * fire signals or call the controller. Time only passes in RunVirtual, so a test decides exactly
 * when a clip or a delay ends.
 */
using Game.Effects;
using Game.Tables;
using Game.Tests.Tables;

namespace Game.Tests.Effects;

public sealed class SoundControllerTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Container _project;
    private readonly GameSettingsProvider _settings;

    public SoundControllerTests()
    {
        _settings = new GameSettingsProvider(_loop);
        _project = new Container(_loop.Stage.Persistent);
        _project.Bind(new GameData(_loop.Module<Assets>().With<SoundData>()));
        // The settings and the data are bound before Start, so the controller can find them.
        _project.Bind(_settings);
        _project.Bind<SoundController>();
        _project.Start();
    }

    /// <summary>Names of all clips that are playing.</summary>
    private string PlayingClips => string.Join(' ', _loop.Stage.FindAll<AudioSource>()
        .Where(static source => source.IsPlaying).Select(static source => source.Clip!.Name));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Variants_of_a_sound_take_turns_until_they_are_reset()
    {
        var chop = new SoundFxData
        {
            Name = "Chop",
            Clip = CreateClip("a"),
            AdditionalClips = [CreateClip("b"), CreateClip("c")],
        };
        var playedClips = new List<string>();
        for (var i = 0; i < 6; i++)
        {
            // Without the reset, the sixth sound would be "c". With it, the turn goes back to "a".
            if (i == 5)
                _project.Signals.Fire(new SignalPlaySoundFxResetSteps(chop));

            _project.Signals.Fire(new SignalPlaySoundFx(chop));
            playedClips.Add(PlayingClips);
            // Each clip lasts 0.2 seconds, so it has ended before the next one and PlayingClips
            // holds a single name.
            _loop.RunVirtual(0.3);
        }

        Assert.Equal(["a", "b", "c", "a", "b", "a"], playedClips);
    }

    [Fact]
    public void The_same_effect_is_not_repeated_within_its_delay_of_game_time()
    {
        // The clip is much longer than the time that passes here, so the first coin can still be
        // heard next to the second.
        var coin = new SoundFxData { Name = "Coin", Clip = CreateClip("coin", 5), DelayPlayDouble = 0.5f };
        Play();

        // The delay doesn't pass while the game is paused.
        using (_loop.Clock.Hold())
            _loop.RunVirtual(1);

        Play();
        Assert.Equal("coin", PlayingClips);

        // Now 0.6 seconds of game time have passed, more than the delay of 0.5.
        _loop.RunVirtual(0.6);
        Play();
        Assert.Equal("coin coin", PlayingClips);

        // Ends only one of the two coins.
        _project.Signals.Fire(new SignalStopSoundFx(coin));
        Assert.Equal("coin", PlayingClips);

        void Play() => _project.Signals.Fire(new SignalPlaySoundFx(coin));
    }

    [Fact]
    public void Music_that_is_switched_off_waits_for_the_switch()
    {
        var sound = _project.Get<ISoundController>();
        sound.PlayMusicTrack(true);
        _settings.MusicOn = false;
        sound.PlayMusicTrack(new MusicTrackData { Name = "Home", Clip = CreateClip("tune") });
        Assert.Equal("", PlayingClips);

        // The track requested while music was off has been remembered, and starts without being
        // passed again.
        sound.PlayMusicTrack(true);
        _loop.RunVirtual(1);
        Assert.Equal("tune", PlayingClips);
    }

    [Fact]
    public void Music_is_softer_during_a_fanfare_even_if_the_game_is_paused()
    {
        _project.Get<ISoundController>().PlayMusicTrack(new MusicTrackData { Name = "Home", Clip = CreateClip("tune") });
        // The source is kept, so that its volume can be read again after the fanfare.
        var music = _loop.Stage.FindAll<AudioSource>().Single(static source => source.Clip?.Name == "tune");
        var horn = new SoundFxData { Name = "Horn", Clip = CreateClip("horn", 1), IsFanfare = true };

        // The clock is held until the test ends, so the return to full volume can't depend on game
        // time.
        using var pause = _loop.Clock.Hold();
        _project.Signals.Fire(new SignalPlaySoundFx(horn));
        _loop.RunVirtual(0.9);
        Assert.Equal(0.5f, music.Volume);

        // This makes 1.1 seconds in all, just past the end of the horn, which lasts 1.
        _loop.RunVirtual(0.2);
        Assert.Equal(1, music.Volume);
    }

    /// <summary>
    /// The samples are all zero, since only the length and the name of a clip matter here. They are
    /// created when the clip asks for them.
    /// </summary>
    private static SoundClip CreateClip(string name, float seconds = 0.2f) =>
        new(name, 1, seconds, () => new short[(int)(seconds * SoundClip.SampleRate)]);
}
