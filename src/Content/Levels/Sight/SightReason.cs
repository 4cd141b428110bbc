namespace Content.Levels;

/// <summary>How an object is treated that may hide the hero, and why.</summary>
internal enum SightReason
{
    /// <summary>Hides nothing important.</summary>
    Harmless,

    /// <summary>The camera is showing this object. It stays as it is.</summary>
    IsShown,

    /// <summary>People walk on it. It stays as it is, and the hero is drawn over it.</summary>
    CarriesPeople,

    /// <summary>
    /// Hides parts of somebody, but isn't a building, such as a tree or a pole. It stays as it is, and he is drawn over it.
    /// </summary>
    IsSlender,

    /// <summary>The same, but in front of a fight or of what the camera shows. It is hidden.</summary>
    HidesScene,

    /// <summary>Covers much of the screen. It is hidden.</summary>
    FillsPicture,

    /// <summary>A building that hides the hero, his opponent or what the camera shows. It is cut open.</summary>
    HidesHero,
}
