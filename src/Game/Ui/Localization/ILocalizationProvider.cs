using R3;

namespace Game.Ui;

/// <summary>The player's texts in the language that he has chosen.</summary>
public interface ILocalizationProvider
{
    Observable<string> OnChangeLanguage { get; }

    string Get(string key, params object[] args);

    bool HasKey(string key);

    string GetCurrentLanguage();

    IReadOnlyList<string> GetAvailableLanguages { get; }

    void ChangeLanguage(string language);

    string GetTime(TimeSpan time);

    /// <summary>The other one of two languages.</summary>
    void ChangeLocalization();
}
