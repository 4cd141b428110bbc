using Game.Ui;

namespace Game.UiViews;

/// <summary>The elements at the upper edge of the screen. On islands, only the settings button is visible.</summary>
public sealed class UiSchemeMainTop : UiSchemeBuilder
{
    public override void Initialize()
    {
        AddPresenter<UiPlayerResourcesViewPresenter>();
        AddPresenter<UiSettingsOpenViewPresenter>();
        AddPresenter<UiCastleProgressViewPresenter>();
        AddPresenter<UiOfferResourcesButtonViewPresenter>();
    }
}
