/*
 * Presents an offer of recruits as a reward, in two variants that differ in view type, interface
 * and ad placement. The generic base does the work in Open: it reads the camp from the entity,
 * takes caption and picture from the kind of character there, and lets the combined power count
 * up. The sealed classes just pass their placement constant to the base, which hands it on through
 * AdPlacement.
 */
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Game.Goods;
using Game.Rewards;
using Game.Ui;
using Game.World;

namespace Game.UiViews;

/// <summary>Shows who would join, and how strong they are together.</summary>
public abstract class RecruitsOffer<TView>(string placement, ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController) : UiRewardPresenterBase<TView>(currencyController, adController, sceneController)
    where TView : UiRecruitsRewardBase
{
    private const float CountSeconds = 0.5f;
    private const int PortraitSize = 512;

    protected sealed override string AdPlacement => placement;

    public override void Open(GameEntity entity)
    {
        base.Open(entity);
        var camp = entity.ProductionAdvancedCharacter.Data;
        // The base has already opened the offer here, so without character data the caption, icon
        // and power simply aren't written.
        if (camp.Character?.Sample.CharacterData is not { } kind)
            return;
        _view.Caption.Value = Translate(kind.GetCaptionTemplateLocalize);
        _view.Icon.Picture = kind.Icon is ModelPicture icon ? icon.WithSize(PortraitSize, PortraitSize) : kind.Icon;
        // The target is SquadPower times GetMaxUnits: 40 and 5 count up from 0 to 200 in half a
        // second. The cast drops the fraction of each intermediate value, so the text shows whole
        // numbers.
        Change.Value(0f, kind.SquadPower * camp.GetMaxUnits, CountSeconds,
            power => _view.TextSquadPower.Value = ((int)power).ToFormatNumber()).EndWith(_view);
    }
}

/// <inheritdoc cref="IUiRecruitsRewardPresenter"/>
public sealed class UiRecruitsRewardPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController)
    : RecruitsOffer<UiRecruitsReward>(Game.Rewards.AdPlacement.AdRewardedRecruitHireStart,
        currencyController, adController, sceneController), IUiRecruitsRewardPresenter;

/// <inheritdoc cref="IUiRecruitsRewardFinishInPresenter"/>
public sealed class UiRecruitsRewardFinishInPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController)
    : RecruitsOffer<UiRecruitsRewardFinishIn>(Game.Rewards.AdPlacement.AdRewardedRecruitHireDefeat,
        currencyController, adController, sceneController), IUiRecruitsRewardFinishInPresenter;
