/*
 * Opens the settings window on a button click or the navigator's Escaped event, and gives the
 * population view to its handler.
 */
using Game.Ui;
using Game.World;

namespace Game.UiViews;

/// <inheritdoc cref="IUiSettingsOpenViewPresenter"/>
public sealed class UiSettingsOpenViewPresenter(UiSettingsViewPresenter settingsWindow,
    IPopulationViewHandler populationViewHandler, GameLoop loop) : UiPresenter<UiSettingsOpenView>, IUiSettingsOpenViewPresenter
{
    public override void Initialize()
    {
        base.Initialize();
        populationViewHandler.Initialize(_view.PopulationView);
        On(_view.ButtonSettings, () => settingsWindow.Open());
        // Dispose must remove this same handler, or the navigator would keep calling a disposed
        // presenter.
        loop.Module<FocusNavigator>().Escaped += Escape;
    }

    public override void Dispose()
    {
        base.Dispose();
        loop.Module<FocusNavigator>().Escaped -= Escape;
    }

    public void ShowPanel() => _view.Show(true);

    public void HidePanel() => _view.Hide();

    private void Escape()
    {
        // Checked at each event, because the subscription stays active while the panel is hidden.
        if (IsShow() && !loop.Module<HudAreas>().IsPartlyHidden)
            settingsWindow.Open();
    }
}
