/*
 * Registers the workshop classes in the container, so that WarehouseCollection and WorkshopSpeed,
 * for example, get their constructor parameters from there.
 */
namespace Game.Workshops;

/// <summary>Services for piles, production, recipes and porters.</summary>
public sealed class WorkshopInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<StockSaving>();
        Container.Bind<CarrierDelivery>();
        Container.Bind<ProductionSigns>();
        Container.Bind<WorkshopSpeed>();
        Container.Bind<RecipesService>();
        Container.Bind<Crafting>();
        Container.Bind<WarehouseCollection>();
    }
}
