namespace Game.Buildings;

/// <summary>A customer or a seller.</summary>
public interface IVisitsShop
{
    /// <summary>The shop where a customer queues or a seller works, if any.</summary>
    BuildingView? VisitedShop { get; }
}
