/*
 * Tells the container which classes handle unlocking, building and upgrading, and how each is
 * bound. Most are named one by one, with Eager added to some; the unlock rules are found by their
 * interface, and ConstructionTimer is the transient one.
 */
using Game.Tables;

namespace Game.Buildings;

/// <summary>Bindings for unlocking, building and upgrading.</summary>
public sealed class BuildingInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<BuildingsProvider>().Eager();
        Container.Bind<BuildingsController>().Eager();
        Container.Bind<UpgradeBuildingController>().Eager();
        Container.Bind<BuildingActionController>().Eager();
        Container.Bind<UpgradeProvider>().Eager();
        Container.Bind<UnlockBuildingRuleMatcher>();

        // Binds whatever classes ClassesOf returns for IUnlockBuildingRule, under their own types,
        // so none of the rules is named here.
        foreach (var rule in NamedTypes.ClassesOf<IUnlockBuildingRule>())
            Container.Bind(rule);

        Container.Bind<BuildingUnlocker>();
        Container.Bind<Introductions>();
        Container.Bind<SavedProgressRestorer>();
        Container.Bind<BuildingRewards>();
        Container.Bind<CastleExpandAnimation>();
        Container.Bind<RequiredLevelSigns>();

        // Transient, since new buildings and upgrades need separate instances.
        Container.Bind<ConstructionTimer>().Transient();
        Container.Bind<BuildCompletion>();
        Container.Bind<RatingRequests>().Eager();
        Container.Bind<BuildingAnalytics>();
        Container.Bind<LevelPurchase>();
    }
}
