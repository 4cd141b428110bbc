using R3;

namespace Game.Ui;

/// <summary>Provides the texts in the player's language.</summary>
public interface ILocalizationProvider
{
    Observable<string> OnChangeLanguage { get; }

    string Get(string key, params object[] args);

    bool HasKey(string key);

    string GetCurrentLanguage();

    IReadOnlyList<string> GetAvailableLanguages { get; }

    void ChangeLanguage(string language);

    string GetTime(TimeSpan time);

    /// <summary>Selects the first language, or the second one if the first is selected already.</summary>
    void ChangeLocalization();
}
