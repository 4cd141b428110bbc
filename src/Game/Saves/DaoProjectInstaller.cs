using AppVersion;
using Game.Tables;

namespace Game.Saves;

/// <summary>Loading and saving, for the whole run.</summary>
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
        foreach (var migration in Kinds.ClassesOf<IDataMigration>())
            Container.Bind(migration);
    }
}
