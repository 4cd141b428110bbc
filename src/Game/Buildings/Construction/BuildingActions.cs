namespace Game.Buildings;

public enum EBuildingUnlockAction
{
    None = 0,

    /// <summary>The camera goes out on its way there: the player sees where on the holm the plot lies.</summary>
    ShowUnlockMap = 1,
}

public enum EBuildingBuildAction
{
    None = 0,

    /// <summary>The camera goes out, flies there, sees the building appear and comes back.</summary>
    CameraTargetOutIn = 1,
    CastleExpand = 2,

    /// <summary>A tour of all that is new.</summary>
    FlyToTarget = 3,
}

public enum EUpgradeTrigger
{
    /// <summary>The zone opens a window.</summary>
    Default = 0,

    /// <summary>The hero pays into the zone.</summary>
    DropZone = 1,
}

public enum EBuildingUpgradeAction
{
    None = 0,
    CastleExpand = 1,
}
