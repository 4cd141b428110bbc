/*
 * Plays the settings window and two neighbours of it, the steering tutorial and the flying reward
 * coins, through a simulated player at the home island. Each test makes its own HomePlayer, opens
 * the settings with the button of the HUD, and then compares three places that must agree: the
 * switches in the window, the settings provider and the Screen module of the loop. Presses and
 * waits advance the game, while RunInFrame calls a service directly inside a frame.
 */
using Game.Guide;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class SettingsTests
{
    [Fact]
    public void One_press_brings_the_music_back_after_everything_was_silent()
    {
        using var player = new HomePlayer();
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings, atMost: 20);
        player.Press<UiSettingsView>(static window => window.SoundSettingItem);
        // One press on the sound switch has silenced the music as well. The press on the music
        // switch that follows must bring back both, since the sound switch isn't touched again
        // before SoundOn is checked.
        Assert.False(player.Screen<UiSettingsView>()!.MusicSettingItem.IsOn);

        player.Press<UiSettingsView>(static window => window.MusicSettingItem);
        player.Press<UiSettingsView>(static window => window.FullScreenSettingItem);
        Assert.True(player.GetService<IGameSettingsProvider>() is { MusicOn: true, SoundOn: true, FullScreen: true });
    }

    [Fact]
    public void The_switch_for_the_full_screen_follows_the_key()
    {
        using var player = new HomePlayer();
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings, atMost: 20);
        // Flips the mode in the Screen module, past the window, so the switch passes only if it
        // follows the screen and not just its own presses.
        player.Loop.Module<Screen>().IsFullScreen ^= true;
        Assert.True(player.Screen<UiSettingsView>()!.FullScreenSettingItem.IsOn);
    }

    [Fact]
    public void Each_press_chooses_the_next_frame_rate_which_holds_at_once_and_is_kept()
    {
        using var player = new HomePlayer();
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings, atMost: 20);
        // Three values in a circle: the fourth press wraps from 0 back to 30, which is also the
        // value that has to be kept.
        foreach (var rate in new[] { 30, 60, 0, 30 })
        {
            player.Press<UiSettingsView>(static window => window.ButtonFrameRate);
            Assert.Equal(rate, player.Loop.Module<Screen>().FrameCap);
        }

        // Overwrites the live cap first, so the 30 that a new provider reports can't have been
        // read from the screen.
        player.Loop.Module<Screen>().FrameCap = 0;
        Assert.Equal(30, new GameSettingsProvider(player.Loop).FrameRate);
    }

    [Fact]
    public void The_steering_tutorial_stays_until_the_hero_moves_and_is_shown_below_open_windows()
    {
        using var player = new HomePlayer();
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings, atMost: 20);
        player.Play(30);
        Assert.NotNull(player.Screen<UiJoystickTutorialView>());

        // Counting starts after the settings have opened, so their own signal isn't included.
        // Showing the tutorial again must then leave the count at 0 and the settings as the last
        // active child of the canvas, in front of it.
        var windows = 0;
        using var _ = player.GetService<SignalBus>().Subscribe<SignalWindowOpen>(() => windows++);
        player.RunInFrame(() => player.GetService<IUiJoystickTutorialViewPresenter>().ActivateScreenHelp(complete: null));
        var canvas = player.Screen<UiSettingsView>()!.Object.Parent!;
        Assert.IsType<UiSettingsView>(canvas.Children.Last(static child => child.Active).Get<UiView>());
        Assert.Equal(0, windows);

        player.Press<UiSettingsView>(static window => window.ButtonClose);
        player.WalkTo(player.Hero.Transform.Position + Vector3.UnitX);
        Assert.Null(player.Screen<UiJoystickTutorialView>());
    }

    [Fact]
    public void Coins_on_their_way_are_counted_behind_a_window_that_opens()
    {
        using var player = new HomePlayer();
        player.WaitForScreen<UiSettingsOpenView>();
        player.Play(5);
        var before = player["RegularCoins"];
        var settings = player.Screen<UiSettingsOpenView>()!.ButtonSettings;
        player.RunInFrame(Fly);
        Assert.True(AreSeen());

        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        player.WaitForScreen<UiSettingsView>(atMost: 0.3);
        // AreSeen looks at the coins of both flights, so the window has to hide those already
        // under way too. Hidden coins still count: the balance must grow by two rewards.
        player.RunInFrame(Fly);
        Assert.False(AreSeen());

        player.Play(2);
        Assert.Equal(before + 2 * player.GetService<IRewardProvider>().GetRewardCoins(1)!.Amount, player["RegularCoins"]);

        void Fly() =>
            player.GetService<UiFxViewPresenter>().Fly(player.GetService<IRewardProvider>().GiveRewardCoins(1), settings.Rect);

        bool AreSeen() => player.All<UiFxItemView>().Exists(static coin => coin.ImageIcon.IsRunning);
    }
}
