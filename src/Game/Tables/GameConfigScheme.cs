namespace Game.Tables;

/// <summary>A row of the settings page: it belongs to one of four lists that have nothing to do with each other.</summary>
public sealed record GameConfigScheme
{
    public string Key { get; init; } = "";

    public string Value { get; init; } = "";

    public string Languages { get; init; } = "";

    [Refers(To.Text)]
    public string LanguageTitleLoc { get; init; } = "";

    /// <summary>A language that needs another font than the rest.</summary>
    public string FontOverrideID { get; init; } = "";

    public string FontOverrideFont { get; init; } = "";

    [Unique(IsOptional = true)]
    [Refers(To.Feature)]
    public string FeatureUnlock { get; init; } = "";

    [Refers(To.Building)]
    public string ReqBuilding { get; init; } = "";

    public int ReqBuildingLv { get; init; }

    public bool ShowTutorialUI { get; init; }

    [Refers(To.Icon)]
    public string UnlockIcon { get; init; } = "";
}

/// <summary>The building that opens a feature, and how the player is told.</summary>
public sealed record FeatureUnlockData(string ReqBuilding, int ReqBuildingLv, bool ShowTutorialUI, string UnlockIcon);
