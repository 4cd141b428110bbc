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
        _project.Bind(_settings);
        _project.Bind<SoundController>();
        _project.Start();
    }

    /// <summary>Names of all clips that are playing.</summary>
    private string Heard => string.Join(' ', _loop.Stage.FindAll<AudioSource>()
        .Where(static source => source.IsPlaying).Select(static source => source.Clip!.Name));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Takes_of_an_effect_take_turns_until_they_begin_anew()
    {
        var chop = new SoundFxData { Name = "Chop", Clip = Clip("a"), AdditionalClips = [Clip("b"), Clip("c")] };
        var heard = new List<string>();
        for (var i = 0; i < 6; i++)
        {
            if (i == 5)
                _project.Signals.Fire(new SignalPlaySoundFxResetSteps(chop));
            _project.Signals.Fire(new SignalPlaySoundFx(chop));
            heard.Add(Heard);
            _loop.RunVirtual(0.3);
        }

        Assert.Equal(["a", "b", "c", "a", "b", "a"], heard);
    }

    [Fact]
    public void The_same_effect_is_not_repeated_within_its_delay_of_game_time()
    {
        var coin = new SoundFxData { Name = "Coin", Clip = Clip("coin", 5), DelayPlayDouble = 0.5f };
        void Play() => _project.Signals.Fire(new SignalPlaySoundFx(coin));

        Play();
        using (_loop.Clock.Hold())
            _loop.RunVirtual(1);
        Play();
        Assert.Equal("coin", Heard);

        _loop.RunVirtual(0.6);
        Play();
        Assert.Equal("coin coin", Heard);

        _project.Signals.Fire(new SignalStopSoundFx(coin));
        Assert.Equal("coin", Heard);
    }

    [Fact]
    public void Music_that_is_switched_off_waits_for_the_switch()
    {
        var sound = _project.Get<ISoundController>();
        sound.PlayMusicTrack(true);
        _settings.MusicOn = false;
        sound.PlayMusicTrack(new MusicTrackData { Name = "Home", Clip = Clip("tune") });
        Assert.Equal("", Heard);

        sound.PlayMusicTrack(true);
        _loop.RunVirtual(1);
        Assert.Equal("tune", Heard);
    }

    [Fact]
    public void Music_is_softer_during_a_fanfare_even_if_the_game_is_paused()
    {
        _project.Get<ISoundController>().PlayMusicTrack(new MusicTrackData { Name = "Home", Clip = Clip("tune") });
        var music = _loop.Stage.FindAll<AudioSource>().Single(static source => source.Clip?.Name == "tune");
        using var _ = _loop.Clock.Hold();
        _project.Signals.Fire(new SignalPlaySoundFx(new SoundFxData { Name = "Horn", Clip = Clip("horn", 1), IsFanfare = true }));
        _loop.RunVirtual(0.9);
        Assert.Equal(0.5f, music.Volume);

        _loop.RunVirtual(0.2);
        Assert.Equal(1, music.Volume);
    }

    private static SoundClip Clip(string name, float seconds = 0.2f) =>
        new(name, 1, seconds, () => new short[(int)(seconds * SoundClip.SampleRate)]);
}
