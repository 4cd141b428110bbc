/*
 * Looks up translated texts by key and switches between languages. Initialize reads the list of
 * languages and selects one through ChangeLanguage, which loads the texts, sets the number format
 * shared through ExtensionsUi, stores the choice and notifies the subscribers last. Until then the
 * table of texts is empty, and Get returns the key itself.
 */
using System.Globalization;
using Core;
using R3;

namespace Game.Ui;

/// <summary>Loads the texts of each language from the assets.</summary>
public sealed class LocalizationProvider(Assets assets) : ILocalizationProvider, IInitialize, IDisposable
{
    private const string Folder = "Languages/";
    private const string DefaultLanguage = "English";

    private readonly Subject<string> _onChangeLanguage = new();
    private readonly StringPrefs _chosenLanguage = new("Language", "");
    private IReadOnlyDictionary<string, string> _languageSet = new Dictionary<string, string>();
    private string _selectedLanguage = DefaultLanguage;

    public IReadOnlyList<string> GetAvailableLanguages { get; private set; } = [];

    public Observable<string> OnChangeLanguage => _onChangeLanguage;

    public void Initialize()
    {
        if (assets.Find<IReadOnlyList<string>>(Folder + "Info") is { } languages)
            GetAvailableLanguages = languages;
        else
            Log.Error("Error : LocalizationProvider InitAvailableLanguages not found Info.json");

        // New players get the language of their system, if it is available.
        var language = _chosenLanguage.Value.Length > 0 ? _chosenLanguage.Value : SystemLanguage.Name;
        // ChangeLanguage also stores the result, so the next start finds a chosen language and
        // doesn't ask the system again.
        ChangeLanguage(GetAvailableLanguages.Contains(language) ? language : DefaultLanguage);
    }

    /// <summary>
    /// The number format is static and would otherwise outlive this object with the separator of
    /// the last language.
    /// </summary>
    public void Dispose() => ExtensionsUi.NumberFormat = NumberFormatInfo.InvariantInfo;

    public string Get(string key, params object[] args)
    {
        if (!_languageSet.TryGetValue(key, out var text))
        {
            Log.Error($"LocalizationProvider key not found {key}");
            return key;
        }

        // Without arguments the text isn't treated as a format, so braces in it stay as they are.
        if (args.Length == 0)
            return text;

        try
        {
            return string.Format(ExtensionsUi.NumberFormat, text, args).Replace("\\n", "\n");
        }
        catch (FormatException exception)
        {
            return $"ERROR: {exception.Message}";
        }
    }

    public bool HasKey(string key) => _languageSet.ContainsKey(key);

    /// <summary>Returns the number of texts whose key contains the template.</summary>
    public int GetTemplateCount(string template) =>
        _languageSet.Keys.Count(key => key.Contains(template, StringComparison.Ordinal));

    public string GetCurrentLanguage() => _selectedLanguage;

    public void ChangeLanguage(string language)
    {
        if (!GetAvailableLanguages.Contains(language))
        {
            Log.Warning($"LocalizationProvider ChangeLanguage Localization not found for language = {language}");
            return;
        }

        _selectedLanguage = language;
        if (assets.Find<IReadOnlyDictionary<string, string>>(Folder + language) is { } texts)
            _languageSet = texts;
        else
            Log.Error($"LocalizationProvider SetLanguage Localization not found for language = {language}");

        // Set before the subscribers are notified, so that numbers they format in response already
        // have the new separator. A new NumberFormatInfo is invariant in everything else.
        ExtensionsUi.NumberFormat = new NumberFormatInfo
        {
            NumberDecimalSeparator = _languageSet.GetValueOrDefault("decimal_separator", "."),
        };

        _chosenLanguage.Value = language;
        _onChangeLanguage.OnNext(language);
    }

    public void ChangeLocalization()
    {
        // With English and German in the list, English isn't found after the first entry, so index
        // 1 is selected. From German, or any later language, it goes back to index 0. The list
        // needs at least two entries.
        var isOtherLanguageSelected = GetAvailableLanguages.Skip(1).Contains(_selectedLanguage);
        ChangeLanguage(GetAvailableLanguages[isOtherLanguageSelected ? 0 : 1]);
    }

    /// <summary>Formats a duration with its largest units: "2d 5h", " 5h 30min", " 45sec".</summary>
    public string GetTime(TimeSpan time)
    {
        // Minutes are left out from one day on, and seconds from one hour on. One day and 20
        // minutes therefore gives only the days, and a duration of zero gives an empty text.
        var text = time.Days > 0 ? time.Days + Get("day") : "";
        if (time.Hours > 0)
            text += $" {time.Hours}{Get("hour")}";
        if (time.Minutes > 0 && time.Days == 0)
            text += $" {time.Minutes}{Get("min")}";
        if (time.Seconds > 0 && time is { Days: 0, Hours: 0 })
            text += $" {time.Seconds}{Get("seconds")}";
        return text;
    }
}
