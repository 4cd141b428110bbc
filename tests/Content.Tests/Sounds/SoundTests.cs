/*
 * Checks the sound effects and the music by calculating with their samples, and plays two effects
 * through the sound controller while the clock is held. The sound data is examined by reflection,
 * so a new moment without a sound fails at once.
 */
using Content.Sounds;
using Game.Effects;
using Game.Tables;
using Game.Ui;

namespace Content.Tests.Sounds;

public sealed class SoundTests
{
    [Fact]
    public void Every_effect_is_short_and_can_be_heard_on_small_loudspeakers()
    {
        foreach (var clip in SoundClips.All)
        {
            Assert.InRange(clip.Seconds, 0.05f, 2.5f);
            var bass = 0f;
            var energy = 0f;
            var loudest = 0f;

            // Removes the bass, which small loudspeakers can't play, and averages the energy over less than a tenth of a second.
            foreach (var sample in clip.Samples)
            {
                // The bass follows the samples slowly, and what remains is the audible part: a
                // jump from 0 to 1000 moves it to 40 and leaves 960.
                bass += (sample - bass) * 0.04f;
                // The square is averaged over roughly 1 / 0.0003, or 3333 samples, so a single
                // peak hardly counts. Its root, below, is the loudness on a scale up to 1.
                energy += (MathF.Pow((sample - bass) / short.MaxValue, 2) - energy) * 0.0003f;
                loudest = Math.Max(loudest, MathF.Sqrt(energy));
            }

            Assert.True(loudest is > 0.05f and < 0.2f, $"{clip.Name}: {loudest}");
        }
    }

    [Fact]
    public void Every_moment_has_its_sound()
    {
        using var loop = new GameLoop();
        GameContent.AddTo(loop.Module<Assets>());
        var sounds = loop.Module<Assets>().Get<GameData>(GameData.AssetPath).Sounds;
        Assert.All(typeof(SoundData).GetProperties(), moment => Assert.NotNull(moment.GetValue(sounds)));
    }

    [Fact]
    public void Music_loops_without_a_jump()
    {
        foreach (var clip in new[] { Music.Home, Music.Battle })
        {
            var samples = clip.Samples;
            var largestStep = 0;

            // Samples of the left and the right channel alternate.
            for (var i = 2; i < samples.Length; i++)
                largestStep = Math.Max(largestStep, Math.Abs(samples[i] - samples[i - 2]));

            // From the end to the start, the left channel goes from the second-last sample to the
            // first. This step must be less than half the largest one within the music, so that it
            // doesn't stand out.
            Assert.True(Math.Abs(samples[0] - samples[^2]) < largestStep / 2, clip.Name);
        }
    }

    [Fact]
    public void A_window_that_holds_the_game_is_heard_with_every_click()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var assets = loop.Module<Assets>();
        GameContent.AddTo(assets);
        var project = new Container(loop.Stage.Persistent);
        project.Bind(assets.Get<GameData>(GameData.AssetPath));
        project.Bind(new GameSettingsProvider(loop));
        project.Bind<SoundController>();
        project.Start();

        // The sounds must start and finish although the game's clock stands still.
        using var _ = loop.Clock.Hold();
        for (var click = 0; click < 2; click++)
        {
            project.Signals.Fire(new SignalButtonClick(null!));
            project.Signals.Fire(new SignalWindowOpen(null!));
            // One source plays the click and one the window. In the second round, the count is
            // only right if the first two have ended by then.
            Assert.Equal(2, loop.Stage.FindAll<AudioSource>().Count(static source => source.IsPlaying));
            loop.RunVirtual(3);
        }
    }
}
