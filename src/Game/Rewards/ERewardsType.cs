/*
 * Distinguishes the kinds of reward, with None as the value of an unset field.
 */
namespace Game.Rewards;

public enum ERewardsType
{
    None = 0,
    Skin = 1,
    Currency = 2,
    LootCollection = 3,
    Item = 4,
}
