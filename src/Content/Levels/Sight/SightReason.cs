namespace Content.Levels;

/// <summary>Why a thing stays, or makes way. F2 writes it over the thing.</summary>
internal enum SightReason
{
    /// <summary>It hides nothing.</summary>
    Harmless,

    /// <summary>A way leads over it.</summary>
    CarriesPeople,

    /// <summary>The hero or one of his soldiers beats it down.</summary>
    IsStruck,

    /// <summary>The hero can do something with it, or a camera shows it.</summary>
    IsWanted,

    /// <summary>The castle, a keep, or whatever is so large that its place would look empty.</summary>
    IsLandmark,

    /// <summary>One would see little else. This and all that follows makes way.</summary>
    FillsPicture,

    HidesHero,

    HidesRival,

    /// <summary>What it hangs on has made way.</summary>
    HangsOnNothing,
}
