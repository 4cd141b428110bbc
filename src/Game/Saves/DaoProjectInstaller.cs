using AppVersion;
using Game.Tables;

namespace Game.Saves;

/// <summary>Binds the services that load and save the game. They exist for the whole run of the program.</summary>
public sealed class DaoProjectInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<AppVersionService>();
        Container.Bind(JsonCustomResolver.Settings);
        Container.Bind<GameDataDao>();
        Container.Bind<GameDataVersionedByteDataConverter>();
        Container.Bind<GameDataMigration>();
        Container.Bind<DataMigrationService>();
        foreach (var migration in NamedTypes.ClassesOf<IDataMigration>())
            Container.Bind(migration);
    }
}
