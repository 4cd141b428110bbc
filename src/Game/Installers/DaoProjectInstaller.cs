/*
 * Registers the data access for the saved game, its byte converter, the JSON settings and the
 * migrations.
 */
using AppVersion;
using Engine.Composition;
using Game.Dao;
using Game.Dao.Migrations;
using Newtonsoft.Json;

namespace Game.Installers;

/// <summary>Loading and saving, for the whole run.</summary>
public sealed class DaoProjectInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<AppVersionService>();
        // Bound as a finished instance, so that classes asking for the settings get the custom
        // contract resolver.
        Container.Bind(new JsonSerializerSettings { ContractResolver = new JsonCustomResolver() });
        Container.Bind<GameDataDao>();
        Container.Bind<GameDataVersionedByteDataConverter>();
        Container.Bind<GameDataMigration>();
        BindMigrations();
    }

    /// <summary>
    /// Nothing here searches for migrations, so a new one needs its own line.
    /// </summary>
    private void BindMigrations()
    {
        Container.Bind<DataMigrationService>();
        Container.Bind<DataMigration_V_0_12_5>();
        Container.Bind<DataMigration_V_0_13_0>();
    }
}
