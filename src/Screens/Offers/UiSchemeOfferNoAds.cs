using Game.Ui;

namespace Game.UiViews;

/// <summary>Windows in which the player buys, selects or changes something. Nothing uses this group yet.</summary>
public sealed class UiSchemeOfferNoAds : UiSchemeBuilder
{
    public override void Initialize()
    {
        AddPresenter<UiShopViewPresenter>();
        AddPresenter<UiChestRewardPresenter>();
        AddPresenter<UiSettingsViewPresenter>();
        AddPresenter<UiBarracksUpgradeViewPresenter>();
        AddPresenter<UiBattleActivateMapViewPresenter>();
    }
}
