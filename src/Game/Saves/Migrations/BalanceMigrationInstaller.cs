/*
 * Supplies BalanceMigrationService with the migrations loaded as assets and with the app version,
 * up to which it updates a saved game from an older one.
 */
using AppVersion;

namespace Game.Saves;

/// <summary>Binds the balance migrations. Needed in every scene that uses a saved game.</summary>
public sealed class BalanceMigrationInstaller : Installer
{
    [Inject]
    private readonly Assets _assets = null!;

    [Inject]
    private readonly IAppVersionService _appVersionService = null!;

    public string MigrationResourcesLocation { get; init; } = "Game/BalanceMigrations";

    public override void InstallBindings()
    {
        Container.Bind<BalanceMigrationService>().With(_appVersionService.Version);
        // These are ready-made instances; GuardedStep injects their dependencies right before
        // running each one.
        foreach (var migration in _assets.GetAll<ABalanceMigrationStrategy>(MigrationResourcesLocation))
            Container.Bind<IBalanceMigration>(migration);
    }
}
