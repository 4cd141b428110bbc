using Game.Ui;

namespace Game.UiViews;

/// <summary>Presents a building: what it is for, or what its new level has brought.</summary>
public sealed class UiBuildingAccentView : UiViewCanvasGroup
{
    public Button ButtonCloseBack { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    public Text TextLevel { get; set; } = null!;

    public Text TextCaptionUpgradeTitle { get; set; } = null!;

    public UiCollection<UiItemBuildingUpgradeView> CollectionUiItemBuildingUpgradeView { get; set; } = null!;

    /// <summary>Units before the camera.</summary>
    public float FogStart { get; init; } = 25;

    public float FogEnd { get; init; } = 40;

    /// <summary>Seconds until it has come.</summary>
    public const float FogEnableDuration = 2;
}

/// <summary>A value before and after.</summary>
public sealed class UiItemBuildingUpgradeView : UiView
{
    public Text TextCaptionUpgradeTitle { get; set; } = null!;

    public Text TextValueBefore { get; set; } = null!;

    public Text TextValueAfter { get; set; } = null!;
}
