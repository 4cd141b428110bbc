/*
 * Connects the controls of the settings window to the stored settings and to the sound, vibration
 * and screen modules. Initialize subscribes to the controls once, and Open refreshes what may have
 * changed since. Switches write to gameSettingsProvider first, then ApplySettings passes the
 * stored values on and sets the switches from them, so the provider decides what is shown. The
 * language list is a nested view whose choice takes effect only with its OK button. Leaving the
 * island or the game is left to SettingsExits.
 */
using AppVersion;
using Game.App;
using Game.Effects;
using Game.Online;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Controls the settings window. On islands, the game is paused while it is open.</summary>
public sealed class UiSettingsViewPresenter(
    GameData gameData,
    IGameSettingsProvider gameSettingsProvider,
    ISoundController soundController,
    IModalWindowController modalWindowController,
    IQuorvoKit quorvoKit,
    ServiceSettings serviceSettings,
    DeviceIdentity deviceIdentity,
    SettingsExits settingsExits,
    ISceneController sceneController,
    GameLoop loop)
    : UiWindowPresenter<UiSettingsView>
{
    /// <summary>Frame rates to choose from. 0 means the refresh rate of the screen.</summary>
    private static readonly int[] FrameRates = [30, 60, 0];

    private readonly Mixer _mixer = loop.Module<Sounds>().Mixer;
    private readonly Vibration _vibration = loop.Module<Vibration>();
    /// <summary>
    /// The language marked in the list. It is only a candidate until ChooseLanguage applies it.
    /// </summary>
    private string _selectedSystemLanguage = "";
    /// <summary>
    /// The hold on the game clock, or null while this window doesn't pause the game.
    /// </summary>
    private IDisposable? _gamePause;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        settingsExits.Begin(_view, Close);
        On(_view.ButtonSupport, ContactSupport);

        ShowConsent();
        On(_view.ButtonWithdrawConsent, () =>
        {
            quorvoKit.RevokeGdprConsent();
            ShowConsent();
        });

        On(_view.ButtonSelectLanguage, OpenLanguages);
        On(_view.UiLangSelectView.ButtonOk, ChooseLanguage);
        On(_view.UiLangSelectView.ButtonCancel, _view.UiLangSelectView.Hide);
        On(_view.UiLangSelectView.ButtonClose, _view.UiLangSelectView.Hide);

        ListenToSoundSettings();
        ListenToScreenSettings();
        ApplySettings();

        // F11 changes the full-screen setting too.
        var screen = loop.Module<Screen>();
        // Adding the subscription to Disposables also removes the handler from the screen's event
        // when the presenter is disposed.
        Observable.FromEvent(call => screen.Changed += call, call => screen.Changed -= call)
            .Subscribe(_ => ApplySettings()).AddTo(Disposables);
    }

    public override void Dispose()
    {
        base.Dispose();
        // The window may still be open at this point, and then Close hasn't released the clock.
        _gamePause?.Dispose();
    }

    public void Open()
    {
        // A second Open without a Close keeps the first hold. Another one would overwrite the
        // field, and the first could no longer be released.
        if (sceneController.IsTravelLevel)
            _gamePause ??= loop.Clock.Hold();
        settingsExits.Show(_view);
        _view.RootHaptic.Active = _vibration.CanVibrate();
        ShowWithAnimation();
        // Close doesn't touch the language list, so it may still be open from the last time.
        _view.UiLangSelectView.Hide();
        ShowTexts();
    }

    private void ListenToSoundSettings()
    {
        _view.HapticSettingItem.Clicked.Subscribe(_ =>
        {
            gameSettingsProvider.HapticOn = _view.HapticSettingItem.IsOn;
            ApplySettings();
        }).AddTo(Disposables);
        _view.MusicSettingItem.Clicked.Subscribe(_ => SwitchMusic()).AddTo(Disposables);
        _view.SoundSettingItem.Clicked.Subscribe(_ => SwitchSound()).AddTo(Disposables);

        // The sliders get their stored values before the subscriptions below, so that this doesn't
        // count as a change by the player.
        _view.MusicVolume.Value = gameSettingsProvider.MusicVolume;
        _view.SoundVolume.Value = gameSettingsProvider.SoundVolume;
        _view.MusicVolume.Changed.Subscribe(value =>
        {
            gameSettingsProvider.MusicVolume = value;
            soundController.ApplyVolume();
        }).AddTo(Disposables);
        _view.SoundVolume.Changed.Subscribe(value => gameSettingsProvider.SoundVolume = value).AddTo(Disposables);
    }

    private void ListenToScreenSettings()
    {
        _view.FullScreenSettingItem.Clicked.Subscribe(_ =>
            gameSettingsProvider.FullScreen = _view.FullScreenSettingItem.IsOn).AddTo(Disposables);
        On(_view.ButtonFrameRate, () =>
        {
            // IndexOf returns -1 for a rate that isn't in the list, which leads to index 0 and
            // thus 30. From 60 at index 1 the next is 0; from 0 at index 2 the remainder of 3 by 3
            // leads back to 30.
            var nextIndex = Array.IndexOf(FrameRates, gameSettingsProvider.FrameRate) + 1;
            gameSettingsProvider.FrameRate = FrameRates[nextIndex % FrameRates.Length];
            ShowTexts();
        });
    }

    private void Close()
    {
        _gamePause?.Dispose();
        // Null lets the next Open take a new hold.
        _gamePause = null;
        HideWithAnimation();
    }

    private void ContactSupport()
    {
        // The question is only asked if a server for saved games is configured. Declining it still
        // leads to the help.
        if (serviceSettings.SaveStore.Length > 0)
            modalWindowController.UiNotificationOkCancel(Translate("ui_settings_support_save"), SendSavedGame, ShowHelp);
        else
            SendSavedGame();
    }

    /// <summary>
    /// Sends the saved game to the support, before the player writes to them. Without a configured server, it isn't sent.
    /// </summary>
    private void SendSavedGame()
    {
        _signalBus.Fire<SignalOpenSupport>();
        ShowHelp();
    }

    /// <summary>
    /// Opens the support page. If there is none, the player gets instructions for the game, and his device id if saved games
    /// are sent to a server.
    /// </summary>
    private void ShowHelp()
    {
        if (quorvoKit.HasSupportPage)
        {
            quorvoKit.OpenSupportPage();
            return;
        }

        var message = Translate("ui_settings_help");
        if (serviceSettings.SaveStore.Length > 0)
            message += $"\n\n{Translate("ui_settings_support_device", deviceIdentity.Id)}";
        modalWindowController.UiNotificationOk(message);
    }

    /// <summary>
    /// Applies all settings and shows them. Music needs sound, but its own setting is kept while the sound is off.
    /// </summary>
    private void ApplySettings()
    {
        _mixer.IsPaused = !gameSettingsProvider.SoundOn;
        _view.HapticSettingItem.IsOn = gameSettingsProvider.HapticOn;
        _vibration.IsOn = gameSettingsProvider.HapticOn;
        _view.SoundSettingItem.IsOn = gameSettingsProvider.SoundOn;
        // With MusicOn true and SoundOn false, the switch shows off while the stored value stays
        // true, so the music switch comes back with the sound.
        _view.MusicSettingItem.IsOn = gameSettingsProvider.MusicOn && gameSettingsProvider.SoundOn;
        _view.FullScreenSettingItem.IsOn = gameSettingsProvider.FullScreen;
    }

    private void SwitchMusic()
    {
        // Takes the state of the switch instead of inverting the setting, because the two differ
        // while the sound is off. A click on the switch then turns it on: MusicOn stays true and
        // SoundOn becomes true as well.
        gameSettingsProvider.MusicOn = _view.MusicSettingItem.IsOn;
        if (gameSettingsProvider.MusicOn)
            gameSettingsProvider.SoundOn = true;
        // Comes before the track is started, so that the mixer is no longer paused if the sound
        // has just been turned on.
        ApplySettings();
        soundController.PlayMusicTrack(gameSettingsProvider.MusicOn);
    }

    private void SwitchSound()
    {
        // Inverts the stored value; ApplySettings then sets the switch to match.
        gameSettingsProvider.SoundOn = !gameSettingsProvider.SoundOn;
        ApplySettings();
    }

    private void ShowTexts()
    {
        _view.TextCurrentLanguage.Value = GetTitle(_localization.GetCurrentLanguage());
        // A rate of 0 has no number to show, so a translated text stands for the refresh rate of
        // the screen.
        _view.TextFrameRate.Value = gameSettingsProvider.FrameRate > 0
            ? $"{gameSettingsProvider.FrameRate}"
            : Translate("ui_settings_frames_screen");
        _view.TextVersion.Value = $"{Translate("ui_settings_build")}: {AppVersionService.Text}";
        _view.TextConfigVersion.Value = $"{Translate("ui_settings_config")}: {quorvoKit.BuildVersion}";
    }

    /// <summary>
    /// Runs again after the consent is withdrawn, since the answer of quorvoKit may have changed.
    /// </summary>
    private void ShowConsent() => _view.ButtonWithdrawConsent.Object.Active = quorvoKit.IsGdprApplicable;

    private string GetTitle(string language) => Translate(gameData.GetLanguageTitle(language));

    private void OpenLanguages()
    {
        var list = _view.UiLangSelectView.CollectionUiSettingsItemLang;
        _view.UiLangSelectView.Show(true);
        // The rows are built anew each time, so their titles follow the current language and none
        // appears twice.
        list.Clear();
        foreach (var language in _localization.GetAvailableLanguages)
        {
            var item = list.AddItem();
            item.SystemLanguage = language;
            item.TextLang.Value = GetTitle(language);
            // Each row captures its own language, and the subscription ends with the row when the
            // list is cleared.
            item.ButtonSelect.Clicked.Subscribe(_ => Select(language)).EndWith(item.Object);
        }

        // The rows must exist before one can be marked. This also resets a choice that was
        // cancelled earlier, so OK without a click changes nothing.
        Select(_localization.GetCurrentLanguage());

        void Select(string language)
        {
            _selectedSystemLanguage = language;
            foreach (var item in list.GetItems())
                item.RootSelected.Active = item.SystemLanguage == language;
        }
    }

    private void ChooseLanguage()
    {
        _view.UiLangSelectView.Hide();
        if (_selectedSystemLanguage == _localization.GetCurrentLanguage())
            return;

        _localization.ChangeLanguage(_selectedSystemLanguage);
        // The texts and the message come after the change, since they are looked up in the current
        // language.
        ShowTexts();
        modalWindowController.UiNotificationOk(Translate("ui_settings_language_update_notif"));
    }
}
