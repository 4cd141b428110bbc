namespace Game.Workshops;

/// <summary>Piles, machines, recipes, and who carries goods between them.</summary>
public sealed class WorkshopInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<StockRecords>();
        Container.Bind<CarrierDelivery>();
        Container.Bind<ProductionSigns>();
        Container.Bind<WorkshopSpeed>();
        Container.Bind<RecipesService>();
        Container.Bind<Crafting>();
        Container.Bind<WarehouseCollection>();
    }
}
