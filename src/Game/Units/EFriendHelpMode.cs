namespace Game.Units;

/// <summary>Whose attackers a unit turns on.</summary>
public enum EFriendHelpMode
{
    Ignore = 0,
    Anyone = 1,
    Squad = 2,
}
