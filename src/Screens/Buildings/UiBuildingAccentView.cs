using Game.Ui;

namespace Game.UiViews;

/// <summary>Introduces a building: what it does, or what its new level has improved.</summary>
public sealed class UiBuildingAccentView : UiViewCanvasGroup
{
    /// <summary>Seconds in which the fog fades in.</summary>
    public const float FogEnableDuration = 2;

    public Button ButtonCloseBack { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    public Text TextLevel { get; set; } = null!;

    public Text TextCaptionUpgradeTitle { get; set; } = null!;

    public UiCollection<UiItemBuildingUpgradeView> CollectionUiItemBuildingUpgradeView { get; set; } = null!;

    /// <summary>Distance from the camera at which the fog starts, in world units.</summary>
    public float FogStart { get; init; } = 25;

    /// <summary>Distance from the camera at which the fog is opaque, in world units.</summary>
    public float FogEnd { get; init; } = 40;
}

/// <summary>An improvement, with the values before and after.</summary>
public sealed class UiItemBuildingUpgradeView : UiView
{
    public Text TextCaptionUpgradeTitle { get; set; } = null!;

    public Text TextValueBefore { get; set; } = null!;

    public Text TextValueAfter { get; set; } = null!;
}
