namespace Game.Saves;

/// <summary>The stat that an upgrade line improves. Saved games contain the numbers, tables and missions the names.</summary>
public enum EUpgradeSequenceType
{
    Damage = 0,
    ObjectsDamage = 1,
    Health = 2,
    Speed = 3,
    MaxStack = 4,
    SpeedWeapon = 5,
    DamageDecrease = 6,
    ObjectsDamageItemTypeAxe = 7,
    ObjectsDamageItemTypePickaxe = 8,
    ObjectsDamageItemTypeFishingRod = 9,
    ObjectsDamageItemTypeScissors = 10,
}

public enum EUpgradeSequenceApplyType
{
    Add = 0,
    Multiply = 1,
    Replace = 2,
}
