namespace Game.UiViews;

/// <summary>What the hero wears, and the popups about it.</summary>
public sealed class HeroScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<InventoryCells>();
        Container.Bind<HeroInWindow>();
        Container.Bind<SkinsTab>();
        Bind<UiCharacterUpgradeView, UiCharacterUpgradeViewPresenter>();
        Bind<UiCharacterItemMergeView, UiCharacterItemMergeViewPresenter>();
        Bind<UiCharacterItemInfoView, UiCharacterItemInfoViewPresenter>();
        Bind<UiCharacterItemDisassembleView, UiCharacterItemDisassembleViewPresenter>();
    }
}
