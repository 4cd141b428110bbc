/*
 * Holds the controls of one row and the language by which the presenter finds the selected row.
 */
using Game.Ui;

namespace Game.UiViews;

/// <summary>A language in the list.</summary>
public sealed class UiSettingsItemLang : UiView
{
    public Text TextLang { get; set; } = null!;

    public SceneObject RootSelected { get; set; } = null!;

    public Button ButtonSelect { get; set; } = null!;

    public string SystemLanguage { get; set; } = "";
}
