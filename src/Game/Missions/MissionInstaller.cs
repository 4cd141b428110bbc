/*
 * Registers the mission services, then binds each named subclass of Mission under its name.
 */
using Game.Tables;

namespace Game.Missions;

/// <summary>Installs the main missions, and all mission types that the tables can use.</summary>
public sealed class MissionInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ShipToIslands>();
        Container.Bind<NextLevelGift>();
        Container.Bind<MissionsMockGenerateProvider>();
        Container.Bind<MissionFactory>();
        Container.Bind<MissionsController>().Eager();
        Container.Bind<MissionAnalytics>().Eager();
        Container.Bind<MissionCounters>().Eager();
        Container.Bind<MissionCompleteOfferTrigger>().Eager();
        Container.Bind<TimedOfferChoice>();
        Container.Bind<TimedOffers>().Eager();
        // MissionFactory looks a mission up by the type name in its row. Transient bindings give
        // each row its own instance, which matters because a mission ends only once and then
        // disposes itself.
        foreach (var kind in NamedTypes.Of<Mission>().Values)
            Container.Bind(kind.Class).As<Mission>().WithId(kind.Name).Transient();
    }
}
