using Game.Ui;

namespace Game.UiViews;

/// <summary>The window with the technologies of the castle.</summary>
public sealed class UiUpgradesCastleView : UiViewCanvasGroup
{
    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Parent of the tabs.</summary>
    public SceneObject ToggleGroup { get; set; } = null!;

    public UiTabProductsView UiTabProductsView { get; set; } = null!;

    public UiTabBuildingsView UiTabBuildingsView { get; set; } = null!;

    public UiCurrenciesShowView UiCurrenciesShowView { get; set; } = null!;
}

/// <summary>Placeholder for a page with upgrades of goods.</summary>
public sealed class UiTabProductsView : UiView;

/// <summary>The page with the technologies, grouped by the level of the castle that unlocks them.</summary>
public sealed class UiTabBuildingsView : UiView
{
    public UiCollection<UiItemCastleUpgradesHeader> CollectionUiItemCastleUpgradesHeader { get; set; } = null!;

    /// <summary>Shown when there are no technologies left.</summary>
    public SceneObject NothingLeft { get; set; } = null!;
}
