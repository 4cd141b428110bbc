using Game.Ui;

namespace Game.UiViews;

/// <summary>What can be learned at the castle.</summary>
public sealed class UiUpgradesCastleView : UiViewCanvasGroup
{
    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Holds the tabs.</summary>
    public SceneObject ToggleGroup { get; set; } = null!;

    public UiTabProductsView UiTabProductsView { get; set; } = null!;

    public UiTabBuildingsView UiTabBuildingsView { get; set; } = null!;

    public UiCurrenciesShowView UiCurrenciesShowView { get; set; } = null!;
}

/// <summary>Keeps a place for goods that get better.</summary>
public sealed class UiTabProductsView : UiView;

/// <summary>Technologies under the level of the castle that opens them.</summary>
public sealed class UiTabBuildingsView : UiView
{
    public UiCollection<UiItemCastleUpgradesHeader> CollectionUiItemCastleUpgradesHeader { get; set; } = null!;

    /// <summary>Says that there is nothing left to learn.</summary>
    public SceneObject NothingLeft { get; set; } = null!;
}
