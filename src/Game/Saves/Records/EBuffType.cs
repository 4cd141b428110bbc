namespace Game.Saves;

/// <summary>Saved as a number, so existing values must not change.</summary>
public enum EBuffType : ushort
{
    None = 0,
    IncreaseObjectDamage = 1,
}
