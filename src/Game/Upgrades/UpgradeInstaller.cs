using Game.Tables;

namespace Game.Upgrades;

/// <summary>
/// What the ward learns: the hero's training, and technologies with everything that they change.
/// </summary>
public sealed class UpgradeInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<UpgradeSequenceController>().Eager();
        Container.Bind<TechnologiesDataProvider>();
        Container.Bind<UpgradeTechnologiesSequenceController>().Eager();
        foreach (var kind in Kinds.Of<ITechnologiesUpgrade>().Values)
            Container.Bind(kind.Class).With(kind.Name);
        Container.Bind<TechnologiesUpgradeProvider>();
        Container.Bind<TechnologyLessons>();
        Container.Bind<HeroTraining>();
    }
}
