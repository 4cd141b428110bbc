using Game.Ui;

namespace Game.UiViews;

/// <summary>The hero as he is dressed and armed, and what he could wear instead.</summary>
public sealed class UiCharacterUpgradeView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    /// <summary>Names the open page.</summary>
    public Text TextCaption { get; set; } = null!;

    /// <summary>Holds the tabs.</summary>
    public SceneObject ToggleGroup { get; set; } = null!;

    public UiTabSkinsView UiTabSkinsView { get; set; } = null!;

    public UiTabWeaponView UiTabWeaponView { get; set; } = null!;

    public UiTabToolsView UiTabToolsView { get; set; } = null!;

    public UiTabResourcesView UiTabResourcesView { get; set; } = null!;

    /// <summary>A live picture of the hero.</summary>
    public Image ImageHero { get; set; } = null!;

    /// <summary>Where the copy of the hero stands.</summary>
    public Transform SpawnPointPlayerMain { get; set; } = null!;
}
