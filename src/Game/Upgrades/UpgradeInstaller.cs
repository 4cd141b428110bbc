/*
 * Registers the controllers, providers and services of the upgrades with the container.
 */
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Installs the hero's upgrades, and all types of technologies.</summary>
public sealed class UpgradeInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<UpgradeSequenceController>().Eager();
        Container.Bind<TechnologiesDataProvider>();
        Container.Bind<UpgradeTechnologiesSequenceController>().Eager();
        // Binds the implementations that NamedTypes finds, each with its name, so a new kind of
        // technology needs no line here.
        foreach (var kind in NamedTypes.Of<ITechnologiesUpgrade>().Values)
            Container.Bind(kind.Class).With(kind.Name);
        Container.Bind<TechnologiesUpgradeProvider>();
        Container.Bind<TechnologyPurchases>();
        Container.Bind<HeroUpgrades>();
    }
}
