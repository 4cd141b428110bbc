namespace Game.Guide;

/// <summary>The arrow that shows the player where to go for a mission.</summary>
public enum MissionArrowType
{
    /// <summary>A large arrow, for the first missions of a new player.</summary>
    Tutorial = 0,

    /// <summary>A small arrow.</summary>
    Common = 1,

    None = 2,

    /// <summary>For targets that aren't in the level, such as a button. The mission's class creates it.</summary>
    Custom = 3,
}
