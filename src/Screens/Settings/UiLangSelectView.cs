/*
 * Holds the controls of the language list; UiSettingsViewPresenter rebuilds the rows at each
 * opening and reacts to the buttons.
 */
using Game.Ui;

namespace Game.UiViews;

/// <summary>The list of available languages.</summary>
public sealed class UiLangSelectView : UiView
{
    public Button ButtonOk { get; set; } = null!;

    public Button ButtonCancel { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public UiCollection<UiSettingsItemLang> CollectionUiSettingsItemLang { get; set; } = null!;
}
