using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiSettingsOpenViewPresenter"/>
public sealed class UiSettingsOpenViewPresenter(UiSettingsViewPresenter settings,
    IPopulationViewHandler populationViewHandler) : UiPresenter<UiSettingsOpenView>, IUiSettingsOpenViewPresenter
{
    public override void Initialize()
    {
        base.Initialize();
        populationViewHandler.Initialize(_view.PopulationView);
        _view.ButtonSettings.Clicked.Subscribe(_ => settings.Open()).AddTo(Disposables);
    }

    public void ShowPanel() => _view.Show(true);

    public void HidePanel() => _view.Hide();
}
