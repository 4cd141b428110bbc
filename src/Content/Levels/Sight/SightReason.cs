namespace Content.Levels;

/// <summary>Why one looks through a thing, or doesn't although it hides the hero.</summary>
internal enum SightReason
{
    /// <summary>It hides nothing that matters.</summary>
    Harmless,

    /// <summary>A camera has come for it.</summary>
    IsShown,

    /// <summary>People walk on it: it stays, and he shows through it.</summary>
    CarriesPeople,

    /// <summary>It is no house: whoever stands behind it is drawn before it.</summary>
    IsSlender,

    /// <summary>It is no house, and stands before those whom the hero fights, or before what a camera shows: it is gone.</summary>
    HidesScene,

    /// <summary>One would see little else: it is gone.</summary>
    FillsPicture,

    /// <summary>Or his rival, or what a camera shows instead of him: it is cut open.</summary>
    HidesHero,
}
