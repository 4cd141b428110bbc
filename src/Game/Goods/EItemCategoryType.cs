/*
 * Sorts items into five kinds, with Custom as the default value.
 */
namespace Game.Goods;

public enum EItemCategoryType : byte
{
    Custom = 0,
    Currency = 1,
    Item = 2,
    Skin = 3,
    LootCollection = 4,
}
