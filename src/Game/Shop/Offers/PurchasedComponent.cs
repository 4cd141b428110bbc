/*
 * Marks an offer as bought, so that its contents are given and it then ends.
 */
namespace Game.Shop;

public sealed class PurchasedComponent : IComponent
{
    public override string ToString() => "IsPurchased";
}
