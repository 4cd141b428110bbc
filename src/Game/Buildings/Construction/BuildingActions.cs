namespace Game.Buildings;

public enum EBuildingUnlockAction
{
    None = 0,

    /// <summary>The camera zooms out, so that the player sees where the plot is.</summary>
    ShowUnlockMap = 1,
}

public enum EBuildingBuildAction
{
    None = 0,

    /// <summary>The camera zooms out and flies to the building, which then appears.</summary>
    CameraTargetOutIn = 1,
    CastleExpand = 2,

    /// <summary>The camera visits several targets, see <see cref="FlyToTargetSettings"/>.</summary>
    FlyToTarget = 3,
}

public enum EUpgradeTrigger
{
    /// <summary>The zone opens an upgrade window.</summary>
    Default = 0,

    /// <summary>The hero pays step by step while he stands in the zone.</summary>
    DropZone = 1,
}

public enum EBuildingUpgradeAction
{
    None = 0,
    CastleExpand = 1,
}
