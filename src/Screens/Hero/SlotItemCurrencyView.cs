using Engine.Scenes;
using Libs.OpenUI;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>An amount that was won.</summary>
public sealed class SlotItemCurrencyView : UiView
{
    public UiCurrencyView CurrencyView { get; set; } = null!;

    public SceneObject RootRarityNormal { get; set; } = null!;

    public SceneObject RootRarityUnique { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void SetRarity(bool isUnique) =>
        (RootRarityNormal.Active, RootRarityUnique.Active) = (!isUnique, isUnique);

    public void PlayFxShow() => ZindleAnimator.PlayEvent("show");
}
