namespace Game.Tables;

/// <summary>
/// A row of the settings table, which consists of four independent lists side by side: settings, languages, fonts and
/// features.
/// </summary>
public sealed record GameConfigScheme
{
    public string Key { get; init; } = "";

    public string Value { get; init; } = "";

    public string Languages { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string LanguageTitleLoc { get; init; } = "";

    /// <summary>Id of a language that needs a different font.</summary>
    public string FontOverrideID { get; init; } = "";

    public string FontOverrideFont { get; init; } = "";

    [Unique(IsOptional = true)]
    [Refers(ReferenceKind.Feature)]
    public string FeatureUnlock { get; init; } = "";

    [Refers(ReferenceKind.Building)]
    public string ReqBuilding { get; init; } = "";

    public int ReqBuildingLv { get; init; }

    public bool ShowTutorialUI { get; init; }

    [Refers(ReferenceKind.Icon)]
    public string UnlockIcon { get; init; } = "";
}

/// <summary>The building that unlocks a feature, and how the player is told about it.</summary>
public sealed record FeatureUnlockData(string ReqBuilding, int ReqBuildingLv, bool ShowTutorialUI, string UnlockIcon);
