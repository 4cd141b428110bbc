/*
 * Registers the battle services in the container, with the controllers and the target provider
 * marked as eager, and BattleStart and ArmyTransfer bound without that mark.
 */
using Engine.Composition;
using Game.Controllers.Levels;
using Game.Providers;

namespace Game.Installers;

/// <summary>Battles, and the army that comes along.</summary>
public sealed class BattleInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<BattleController>().Eager();
        Container.Bind<ProgressBattleController>().Eager();
        Container.Bind<CastleMainDestroyController>().Eager();
        Container.Bind<TargetBuildingProvider>().Eager();
        Container.Bind<BattleStart>();
        Container.Bind<ArmyTransfer>();
    }
}
