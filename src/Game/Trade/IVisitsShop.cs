using Game.Buildings;

namespace Game.Trade;

/// <summary>A customer or a seller.</summary>
public interface IVisitsShop
{
    /// <summary>At whose counter he stands or queues.</summary>
    BuildingView? VisitedShop { get; }
}
