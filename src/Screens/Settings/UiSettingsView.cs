using Game.Ui;

namespace Game.UiViews;

/// <summary>The settings window.</summary>
public sealed class UiSettingsView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public Toggle HapticSettingItem { get; set; } = null!;

    /// <summary>Parent of the switch for vibration. Only shown with a gamepad that can vibrate.</summary>
    public SceneObject RootHaptic { get; set; } = null!;

    public Toggle MusicSettingItem { get; set; } = null!;

    public Toggle SoundSettingItem { get; set; } = null!;

    public Slider MusicVolume { get; set; } = null!;

    public Slider SoundVolume { get; set; } = null!;

    public Toggle FullScreenSettingItem { get; set; } = null!;

    /// <summary>Each click selects the next frame rate.</summary>
    public Button ButtonFrameRate { get; set; } = null!;

    public Text TextFrameRate { get; set; } = null!;

    public Button ButtonSelectLanguage { get; set; } = null!;

    public Button ButtonSupport { get; set; } = null!;

    public Text TextCurrentLanguage { get; set; } = null!;

    /// <summary>Only shown if data is sent to which the player can object.</summary>
    public Button ButtonWithdrawConsent { get; set; } = null!;

    /// <summary>Only shown on an island whose battle isn't over.</summary>
    public Button ButtonRetreat { get; set; } = null!;

    public Button ButtonQuit { get; set; } = null!;

    public Text TextVersion { get; set; } = null!;

    public Text TextConfigVersion { get; set; } = null!;

    public UiLangSelectView UiLangSelectView { get; set; } = null!;
}
