namespace Game.Shop;

public enum EOfferDurationType : byte
{
    /// <summary>Ends when its window is closed.</summary>
    OneShot = 0,

    /// <summary>Stays until the offer is bought.</summary>
    Permanent = 1,

    Temporary = 2,
}

public enum EOfferPeriodType : byte
{
    OneTime = 0,
}

[Flags]
public enum EOfferShowElements : byte
{
    None = 0,

    /// <summary>A flag of its own, not the combination of the others.</summary>
    All = 1,
    Button = 2,
    Shop = 4,
}

public enum EOfferTriggerType : byte
{
    BuildingLevel = 0,
    MissionComplete = 1,
}
