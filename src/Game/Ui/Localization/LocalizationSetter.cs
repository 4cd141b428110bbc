/*
 * Keeps lists of views and writes the translation of each key into their text elements, once when
 * a view is added and again after each change of language. Views of scenes and views of the
 * project are in separate lists, because closing a scene only cleans up the first. A change of
 * language also reorders the fallbacks of the default font, which Dispose restores.
 */
using Engine.Ui.Texts;
using Game.Tables;
using R3;

namespace Game.Ui;

/// <summary>Translates the texts of views, and updates them when the player changes the language.</summary>
public sealed class LocalizationSetter(ILocalizationProvider localizationProvider, GameData gameData, Scene scene)
    : ILocalizationSetter, IInitialize, IDisposable
{
    private readonly List<UiView> _localizedObjects = [];
    private readonly List<UiView> _localizedProjectObjects = [];
    private readonly CompositeDisposable _disposables = [];
    private readonly FontFamily _font = Text.DefaultFont;
    private IReadOnlyList<string> _defaultFonts = [];

    public void Initialize()
    {
        // Remembered before any reordering, since UpdateFont and Dispose both return to this
        // order.
        _defaultFonts = _font.Fallbacks;
        localizationProvider.OnChangeLanguage.Subscribe(OnChangeLanguage).AddTo(_disposables);
        scene.Stage.SceneClosed += OnSceneClosed;
    }

    public void Dispose()
    {
        _disposables.Dispose();
        scene.Stage.SceneClosed -= OnSceneClosed;
        _font.Reorder(_defaultFonts);
    }

    public void InitLocalizableProject(UiView view) => Add(view, _localizedProjectObjects);

    public void InitLocalizable(UiView view) => Add(view, _localizedObjects);

    public void Remove(UiView view)
    {
        _localizedObjects.Remove(view);
        _localizedProjectObjects.Remove(view);
    }

    /// <summary>
    /// Project views are left alone here and only leave their list through Remove.
    /// </summary>
    public void Clear() => _localizedObjects.RemoveAll(static view => !view.Exists());

    private void OnSceneClosed(Scene closedScene) => Clear();

    private void Add(UiView view, List<UiView> list)
    {
        // A view that is added twice is kept once, and one without text fields needs no updates.
        if (view.LocalizationFields.Count == 0 || list.Contains(view))
            return;

        list.Add(view);
        Apply(view);
    }

    private void OnChangeLanguage(string language)
    {
        UpdateFont(language);
        foreach (var view in _localizedObjects.Concat(_localizedProjectObjects))
            Apply(view);
    }

    /// <summary>
    /// Gives priority to the font of the current language. Some languages share characters that look different in each of
    /// them.
    /// </summary>
    private void UpdateFont(string language)
    {
        // Starts from the default order, so that the priority of the previous language doesn't
        // remain if the new one has no font of its own.
        _font.Reorder(_defaultFonts);
        if (!gameData.HasOverrideFontAsset(language, out var font) || !_defaultFonts.Contains(font))
            return;

        // With the fallbacks A, B, C and the font C, the new order is C, A, B.
        _font.Reorder([font, .. _defaultFonts.Where(other => other != font)]);
        Log.Info($"TryOverrideFont apply fontAssetName = {font}");
    }

    private void Apply(UiView view)
    {
        foreach (var (text, key) in view.LocalizationFields)
            text.Value = localizationProvider.Get(key);
    }
}
