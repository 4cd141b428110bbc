namespace Game.Ui;

/// <summary>The button to the settings.</summary>
public interface IUiSettingsOpenViewPresenter
{
    void ShowPanel();

    void HidePanel();
}
