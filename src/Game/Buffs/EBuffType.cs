namespace Game.Buffs;

/// <summary>Stands in saved games as a number.</summary>
public enum EBuffType : ushort
{
    None = 0,
    IncreaseObjectDamage = 1,
}
