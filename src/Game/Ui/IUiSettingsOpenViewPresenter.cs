namespace Game.Ui;

/// <summary>The button that opens the settings.</summary>
public interface IUiSettingsOpenViewPresenter
{
    void ShowPanel();

    void HidePanel();
}
