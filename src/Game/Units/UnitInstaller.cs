/*
 * Binds the unit services in one container and marks all but UnitMaker as eager.
 */
namespace Game.Units;

/// <summary>Registers the services for units.</summary>
public sealed class UnitInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CharacterProvider>().Eager();
        Container.Bind<CharacterFactory>().Eager();
        // Its constructor takes an ICharacterFactory, which Awaken uses after injection.
        Container.Bind<UnitMaker>();
        Container.Bind<CharactersController>().Eager();
    }
}
