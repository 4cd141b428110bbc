using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The recipes of a kitchen.</summary>
public sealed class UiCraftView : UiViewCanvasGroup
{
    public Text TextCaptionBuilding { get; set; } = null!;

    public Image IconBuilding { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public UiCollection<ItemCraft> CollectionItemCraft { get; set; } = null!;

    /// <summary>Text colour of an ingredient of which the player has enough.</summary>
    public Color ColorEnough { get; init; }

    /// <summary>Text colour of an ingredient of which the player has too little.</summary>
    public Color ColorNotEnough { get; init; }
}

/// <summary>A recipe with its ingredients, its product and its current state.</summary>
public sealed class ItemCraft : UiView
{
    public UiCurrencyView UiCurrencyResourceOut { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionCurrencyView { get; set; } = null!;

    public Button ButtonCraft { get; set; } = null!;

    /// <summary>Covers <see cref="ButtonCraft"/> while an ingredient is missing.</summary>
    public UiMissingButton ButtonMissing { get; set; } = null!;

    public SceneObject RootStateDone { get; set; } = null!;

    /// <summary>Shown while another recipe is being prepared.</summary>
    public SceneObject ButtonLocked { get; set; } = null!;

    public SceneObject RootInputDone { get; set; } = null!;

    /// <summary>Highlight of the button.</summary>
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
                     UiTimerSpeedUp.Object, ButtonMissing.Object,
                 })
        {
            part.Active = false;
        }

        ButtonCraft.Object.Active = true;
    }
}
