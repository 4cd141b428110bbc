using Game.App;

namespace Game.Tables;

public interface IGameSettingsProvider
{
    bool HapticOn { get; set; }

    bool MusicOn { get; set; }

    bool SoundOn { get; set; }

    /// <summary>Volume of the music, from 0 to 1.</summary>
    float MusicVolume { get; set; }

    /// <summary>Volume of sound effects, from 0 to 1.</summary>
    float SoundVolume { get; set; }

    bool FullScreen { get; set; }

    /// <summary>Maximum number of frames per second, or 0 for the refresh rate of the monitor.</summary>
    int FrameRate { get; set; }
}

/// <summary>The settings that the player can change. They are stored immediately.</summary>
public sealed class GameSettingsProvider : IGameSettingsProvider
{
    private readonly Preferences _preferences;
    private readonly Screen _screen;

    public GameSettingsProvider(GameLoop loop)
    {
        _preferences = loop.Module<Preferences>();
        _screen = loop.Module<Screen>();
        _screen.FrameCap = _preferences.GetInt(PrefsKeys.FrameRate, _screen.FrameCap);
        _screen.IsFullScreen |= _preferences.GetInt(PrefsKeys.FullScreen) == 1;

        // Full screen can also be toggled with a key.
        _screen.Changed += () => FullScreen = _screen.IsFullScreen;
    }

    public bool HapticOn
    {
        get => IsOn(PrefsKeys.HapticOn);
        set => SetFlag(PrefsKeys.HapticOn, value);
    }

    public bool MusicOn
    {
        get => IsOn(PrefsKeys.MusicOn);
        set => SetFlag(PrefsKeys.MusicOn, value);
    }

    public bool SoundOn
    {
        get => IsOn(PrefsKeys.SoundOn);
        set => SetFlag(PrefsKeys.SoundOn, value);
    }

    public float MusicVolume
    {
        get => _preferences.GetFloat(PrefsKeys.MusicVolume, 1);
        set => _preferences.Set(PrefsKeys.MusicVolume, value);
    }

    public float SoundVolume
    {
        get => _preferences.GetFloat(PrefsKeys.SoundVolume, 1);
        set => _preferences.Set(PrefsKeys.SoundVolume, value);
    }

    public bool FullScreen
    {
        get => _screen.IsFullScreen;
        set
        {
            _screen.IsFullScreen = value;
            if (value != (_preferences.GetInt(PrefsKeys.FullScreen) == 1))
                SetFlag(PrefsKeys.FullScreen, value);
        }
    }

    public int FrameRate
    {
        get => _screen.FrameCap;
        set
        {
            _screen.FrameCap = value;
            _preferences.Set(PrefsKeys.FrameRate, value);
        }
    }

    private bool IsOn(string key) => _preferences.GetInt(key, 1) == 1;

    private void SetFlag(string key, bool value) => _preferences.Set(key, value ? 1 : 0);
}
