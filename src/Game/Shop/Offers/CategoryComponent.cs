/*
 * Stores the category within which offers compete to be active.
 */
namespace Game.Shop;

public sealed class CategoryComponent : IComponent
{
    public string Value = null!;

    public override string ToString() => $"Category: {Value}";
}
