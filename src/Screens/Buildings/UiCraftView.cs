using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>What a kitchen can make.</summary>
public sealed class UiCraftView : UiViewCanvasGroup
{
    public Text TextCaptionBuilding { get; set; } = null!;

    public Image IconBuilding { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public UiCollection<ItemCraft> CollectionItemCraft { get; set; } = null!;

    /// <summary>Of an ingredient's amount.</summary>
    public Color ColorEnough { get; init; }

    public Color ColorNotEnough { get; init; }
}

/// <summary>A recipe: what goes in, what comes out, and what can be done now.</summary>
public sealed class ItemCraft : UiView
{
    public UiCurrencyView UiCurrencyResourceOut { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionCurrencyView { get; set; } = null!;

    public Button ButtonCraft { get; set; } = null!;

    /// <summary>On that button: what it does, or why it can't.</summary>
    public Text TextCraft { get; set; } = null!;

    public SceneObject RootStateDone { get; set; } = null!;

    /// <summary>Something else is being made.</summary>
    public SceneObject ButtonLocked { get; set; } = null!;

    public SceneObject RootInputDone { get; set; } = null!;

    /// <summary>Invites to press what would be a plain button.</summary>
    public SceneObject ButtonUpgradeOverlay { get; set; } = null!;

    public Button ButtonClaim { get; set; } = null!;

    public UiTimerSpeedUpItem UiTimerSpeedUp { get; set; } = null!;

    public string RecipeId { get; set; } = "";

    public GameEntity Entity { get; set; } = null!;

    public override void ResetItemState()
    {
        foreach (var part in new[]
                 {
                     RootStateDone, ButtonClaim.Object, RootInputDone, ButtonUpgradeOverlay, ButtonLocked,
                     UiTimerSpeedUp.Object,
                 })
            part.Active = false;
        ButtonCraft.Object.Active = true;
    }
}
