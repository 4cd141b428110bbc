using Engine.Scenes;
using Engine.Ui;
using Game.Ui;
using Game.World;

namespace Game.UiViews;

/// <summary>What can be learned at the castle.</summary>
public sealed class UiUpgradesCastleView : UiViewCanvasGroup
{
    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Names the open page.</summary>
    public Text TextCaption { get; set; } = null!;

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
    public EFeatureUnlockType FeatureUnlockType { get; init; } = EFeatureUnlockType.CastleUpgrade;

    public ScrollView ScrollRect { get; set; } = null!;

    /// <summary>Seconds.</summary>
    public float ScrollDuration { get; init; } = 0.3f;

    public UiCollection<UiItemCastleUpgradesHeader> CollectionUiItemCastleUpgradesHeader { get; set; } = null!;

    public void ScrollToTarget(RectTransform target, Action? complete = null)
    {
        ScrollRect.Reveal(target);
        Loop.Timers.AfterUnscaled(ScrollDuration, () => complete?.Invoke()).EndWith(this);
    }
}
