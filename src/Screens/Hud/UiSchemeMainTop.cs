using Game.Ui;

namespace Game.UiViews;

/// <summary>What stands along the upper edge at home.</summary>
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
