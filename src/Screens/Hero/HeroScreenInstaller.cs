/*
 * Registers the helpers that the hero's windows share, then pairs four views with their
 * presenters, so that constructors such as those of SkinsTab and UiCharacterItemInfoViewPresenter
 * can ask for HeroPreview and the others.
 */
namespace Game.UiViews;

/// <summary>Installs the window with the hero's equipment, and its popups.</summary>
public sealed class HeroScreenInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<InventoryCells>();
        Container.Bind<HeroPreview>();
        Container.Bind<SkinsTab>();
        Bind<UiCharacterUpgradeView, UiCharacterUpgradeViewPresenter>();
        Bind<UiCharacterItemMergeView, UiCharacterItemMergeViewPresenter>();
        Bind<UiCharacterItemInfoView, UiCharacterItemInfoViewPresenter>();
        Bind<UiCharacterItemDisassembleView, UiCharacterItemDisassembleViewPresenter>();
    }
}
