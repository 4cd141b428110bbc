using Game.Ui;

namespace Game.UiViews;

/// <summary>What the player can set.</summary>
public sealed class UiSettingsView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public Toggle MusicSettingItem { get; set; } = null!;

    public Toggle SoundSettingItem { get; set; } = null!;

    /// <summary>How loud, beside its switch.</summary>
    public Slider MusicVolume { get; set; } = null!;

    public Slider SoundVolume { get; set; } = null!;

    public Toggle FullScreenSettingItem { get; set; } = null!;

    /// <summary>Each press chooses the next rate.</summary>
    public Button ButtonFrameRate { get; set; } = null!;

    public Text TextFrameRate { get; set; } = null!;

    public Button ButtonSelectLanguage { get; set; } = null!;

    public Button ButtonSupport { get; set; } = null!;

    public Text TextCurrentLanguage { get; set; } = null!;

    /// <summary>Seen only while something is sent that the player may refuse.</summary>
    public Button ButtonWithdrawConsent { get; set; } = null!;

    /// <summary>Seen only on an island that isn't decided.</summary>
    public Button ButtonRetreat { get; set; } = null!;

    public Button ButtonQuit { get; set; } = null!;

    public Text TextVersion { get; set; } = null!;

    public Text TextConfigVersion { get; set; } = null!;

    public UiLangSelectView UiLangSelectView { get; set; } = null!;
}
