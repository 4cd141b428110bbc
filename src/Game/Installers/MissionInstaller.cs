/*
 * Registers the mission services and maps each mission type from MissionTypes to the class that
 * carries it out. The classes are all bound as Mission and told apart by their type, so code that
 * creates a mission needs only the type and not the class. GameSceneInstallers installs this group
 * among its controllers.
 */
using Engine.Composition;
using Game.Controllers.Missions;
using Game.Models.Missions;
using Game.Models.Missions.Kinds;

namespace Game.Installers;

/// <summary>The chain of missions and every kind of mission that the tables may name.</summary>
public sealed class MissionInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<Harbour>();
        Container.Bind<NextLevelGift>();
        Container.Bind<MissionsMockGenerateProvider>();
        Container.Bind<MissionsController>().Eager();
        BindKinds();
    }

    /// <summary>
    /// A new kind of mission needs a line here, or its type can't be resolved to a class.
    /// </summary>
    private void BindKinds()
    {
        Bind<MissionAttackXTimes>(MissionTypes.AttackXTimes);
        Bind<MissionBuildBuildingX>(MissionTypes.BuildBuildingX);
        Bind<MissionCompleteXMissions>(MissionTypes.CompleteXMissions);
        Bind<MissionDefeatXEnemies>(MissionTypes.DefeatXEnemies);
        Bind<MissionDestroyXEnemyUnitsFromBallista>(MissionTypes.DestroyXEnemyUnitsFromBallista);
        // The only kind whose class isn't called "Mission" followed by the name of its constant.
        Bind<StubMission>(MissionTypes.DummyMission);
        Bind<MissionGameLaunch>(MissionTypes.GameLaunch);
        Bind<MissionGetLevelX>(MissionTypes.GetLevelX);
        Bind<MissionGetXResOfTypeY>(MissionTypes.GetXResOfTypeY);
        Bind<MissionGetXResOfTypeYFromZ>(MissionTypes.GetXResOfTypeYFromZ);
        Bind<MissionGetXResOfTypeYTutorial>(MissionTypes.GetXResOfTypeYTutorial);
        Bind<MissionGotoIslandX>(MissionTypes.GotoIslandX);
        Bind<MissionMergeEquipmentXTimes>(MissionTypes.MergeEquipmentXTimes);
        Bind<MissionPickupInteractiveObjectX>(MissionTypes.PickupInteractiveObjectX);
        Bind<MissionSpendXResOfTypeYInZ>(MissionTypes.SpendXResOfTypeYInZ);
        Bind<MissionSpendXResOfTypeYInZTutorial>(MissionTypes.SpendXResOfTypeYInZTutorial);
        Bind<MissionUnlockBuildingByDestroyResourceX>(MissionTypes.UnlockBuildingByDestroyResourceX);
        Bind<MissionUpgradeBuildingXToLevelY>(MissionTypes.UpgradeBuildingXToLevelY);
        Bind<MissionUpgradeEquipmentXTimes>(MissionTypes.UpgradeEquipmentXTimes);
        Bind<MissionWinBattleXTimes>(MissionTypes.WinBattleXTimes);
        Bind<MissionWinXBattles>(MissionTypes.WinXBattles);
    }

    /// <summary>
    /// The type serves as the id: asking for a Mission with the id MissionTypes.GameLaunch gives a
    /// MissionGameLaunch. Transient makes a new object for each request, so two missions of the
    /// same kind don't share their progress.
    /// </summary>
    private void Bind<T>(string type) where T : Mission => Container.Bind<T>().As<Mission>().WithId(type).Transient();
}
