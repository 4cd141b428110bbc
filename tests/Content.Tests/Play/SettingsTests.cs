using Game.UiViews;
using ProjectContext;

namespace Content.Tests.Play;

public sealed class SettingsTests
{
    [Fact]
    public void One_press_brings_the_music_back_after_everything_was_silent()
    {
        using var player = new HomePlayer();
        player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings, atMost: 20);
        player.Press<UiSettingsView>(static window => window.SoundSettingItem);
        Assert.False(player.Screen<UiSettingsView>()!.MusicSettingItem.IsOn);
        player.Press<UiSettingsView>(static window => window.MusicSettingItem);
        Assert.True(player.Ask<IGameSettingsProvider>() is { MusicOn: true, SoundOn: true });
    }
}
