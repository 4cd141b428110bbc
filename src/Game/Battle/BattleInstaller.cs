/*
 * Registers the battle services with the container, which supplies their constructor parameters.
 * Some bindings are marked eager, the rest are plain.
 */
namespace Game.Battle;

/// <summary>Registers the services for battles.</summary>
public sealed class BattleInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<BattleController>().Eager();
        Container.Bind<ProgressBattleController>().Eager();
        // Works through the signal it subscribes to in Initialize, so it must exist before a
        // castle falls.
        Container.Bind<CastleMainDestroyController>().Eager();
        Container.Bind<TargetBuildingProvider>().Eager();
        Container.Bind<SoldierTraining>();
        Container.Bind<BallistaService>().Eager();
        Container.Bind<BallistaArms>();
        Container.Bind<BallistaAiming>();
        Container.Bind<BallistaXpGain>();
        Container.Bind<BallistaVolley>().Eager();
        Container.Bind<BattleStart>();
        Container.Bind<BattleEnd>();
        Container.Bind<BattleReward>();
        Container.Bind<ArmyTransfer>();
        Container.Bind<ArmyAdvice>();
        Container.Bind<DepartureScene>();
    }
}
