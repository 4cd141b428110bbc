/*
 * Holds the offer's id from the tables, by which its entity is found.
 */
namespace Game.Shop;

public sealed class GuidComponent : IComponent
{
    public string Value = null!;

    public override string ToString() => $"Guid: {Value}";
}
