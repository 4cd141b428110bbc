namespace Game.UiViews;

/// <summary>The button to the settings.</summary>
public interface IUiSettingsOpenViewPresenter
{
    void ShowPanel();

    void HidePanel();
}
