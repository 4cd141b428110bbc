using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A level of the castle with the technologies that it unlocks.</summary>
public sealed class UiItemCastleUpgradesHeader : UiView
{
    /// <summary>Needs the clip "collapse".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public UiCollection<UiItemCastleUpgradesCastle> CollectionUiItemCastleUpgradesCastle { get; set; } = null!;

    public int BuildingLevel { get; set; }

    /// <summary>Whether the entry is being removed from the list.</summary>
    public bool IsDestroy { get; set; }

    public override void ResetItemState()
    {
        IsDestroy = false;
        Transform.LocalScale = Vector3.One;
    }
}
