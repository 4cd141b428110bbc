namespace Game.Units;

/// <summary>Defines which other units a unit helps when they are attacked.</summary>
public enum EFriendHelpMode
{
    Ignore = 0,
    Anyone = 1,
    Squad = 2,
}
