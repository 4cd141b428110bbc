/*
 * Puts the level's user interface together by running one installer per group of screens. The
 * window controller is bound ahead of them and two schemes after them, all three eagerly.
 */
using Game.Ui;
using Game.UiViews.Console;

namespace Game.UiViews;

/// <summary>Installs all screens of a level. Screens that are installed later are drawn in front of the earlier ones.</summary>
public sealed class GameUiInstaller : ScreenInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<WindowsController>().Eager();

        // Moving one of these lines changes what covers what: the currency HUD comes after the
        // shop and is drawn over it, and the console is in front of both.
        Container.Install(new HudInstaller());
        Container.Install(new IndicatorInstaller());
        Container.Install(new HintInstaller());
        Container.Install(new BuildingScreenInstaller());
        Container.Install(new WarehouseScreenInstaller());
        Container.Install(new ExchangeInstaller());
        Container.Install(new UpgradeScreenInstaller());
        Container.Install(new RewardScreenInstaller());
        Container.Install(new SettingsInstaller());
        Container.Install(new BattleScreenInstaller());
        Container.Install(new MissionScreenInstaller());
        Container.Install(new DailyScreenInstaller());
        Container.Install(new HeroScreenInstaller());
        Container.Install(new OfferScreenInstaller());
        Container.Install(new ShopScreenInstaller());
        Container.Install(new RatingInstaller());
        Container.Install(new NewsInstaller());
        Container.Install(new SpeedUpInstaller());
        Container.Install(new CurrencyHudInstaller());
        Container.Install(new ConsoleInstaller());

        Container.Bind<UiSchemeMainTop>().Eager();
        Container.Bind<UiSchemeOfferNoAds>().Eager();
    }
}
