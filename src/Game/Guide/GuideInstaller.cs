/*
 * Registers the classes of the guide with the container, which can then supply their constructor
 * parameters. The last two are also marked eager, so they don't wait until another class asks for
 * them.
 */
using Game.Buildings;

namespace Game.Guide;

/// <summary>Installs everything that shows the player what to do next.</summary>
public sealed class GuideInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<TargetIndicatorsController>();
        Container.Bind<UiTutorialBacklightIndicatorService>();
        Container.Bind<ResourceTargetProvider>();
        Container.Bind<GoodsSearch>();
        Container.Bind<MissingGoodsOffer>();
        Container.Bind<MissingResourceOffers>();
        Container.Bind<PriceHelp>();
        Container.Bind<BuildingArrowNavigationController>().Eager();
        Container.Bind<BattleGuide>().Eager();
    }
}
