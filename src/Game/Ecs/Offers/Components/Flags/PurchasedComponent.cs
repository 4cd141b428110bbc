/*
 * Marks an offer as purchased by its presence; it holds no data.
 */
using Engine.Entities;

namespace Game.Ecs.Offers.Components.Flags;

public sealed class PurchasedComponent : IComponent
{
    public override string ToString() => "IsPurchased";
}
