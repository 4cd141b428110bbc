using Game.Ui;

namespace Game.UiViews;

/// <summary>The hero's window, with pages for his skins, weapons, tools and goods.</summary>
public sealed class UiCharacterUpgradeView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    /// <summary>Title of the open page.</summary>
    public Text TextCaption { get; set; } = null!;

    /// <summary>Parent of the tabs.</summary>
    public SceneObject ToggleGroup { get; set; } = null!;

    public UiTabSkinsView UiTabSkinsView { get; set; } = null!;

    public UiTabWeaponView UiTabWeaponView { get; set; } = null!;

    public UiTabToolsView UiTabToolsView { get; set; } = null!;

    public UiTabResourcesView UiTabResourcesView { get; set; } = null!;

    /// <summary>Live image of the hero.</summary>
    public Image ImageHero { get; set; } = null!;

    /// <summary>Parent of the copy of the hero.</summary>
    public Transform SpawnPointPlayerMain { get; set; } = null!;
}
