/*
 * Follows one technology, named by ParamX, until it has the required level. This class supplies
 * level, price and time, and the base class rereads them at each event passed to Watch to update
 * the count, the card and the attention effects. Begin therefore has to check the id before it
 * calls Watch.
 */
using Game.App;
using Game.Buildings;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using Game.Upgrades;
using R3;

namespace Game.Missions;

/// <summary>A mission to learn a technology up to a level.</summary>
[Kind(MissionTypes.UpgradeSequenceXToLevelY, ReferenceKind.Technology, ReferenceKind.Number)]
public sealed class MissionUpgradeSequenceXToLevelY(
    SignalBus signalBus,
    IUpgradeTechnologiesSequenceController research,
    TechnologyPurchases technologyPurchases,
    ILocalizationProvider localizationProvider,
    IUiIndicatorService uiIndicatorService,
    ITimeProvider timeProvider,
    IUiUpgradesCastleViewPresenter castleUpgradesWindow,
    ShipToIslands shipToIslands) : LearningMission(uiIndicatorService, timeProvider)
{
    protected override int Level => research.GetOrCreateUpgradeSequenceDto(Id).level;

    /// <summary>
    /// Without a next price the list is empty, and then no currency change matches in the base
    /// class.
    /// </summary>
    protected override IReadOnlyList<CurrencyAmount> Price => technologyPurchases.NextOf(Id).Price is { } price ? [price] : [];

    protected override (double RemainingSeconds, int TotalSeconds)? Time => technologyPurchases.TimeOf(Id);

    private string Id => MissionData.ParamX;

    public override string GetCaption() => research.GetTechnoUnlockOrderData(Id) is { } technology
        ? $"{localizationProvider.Get("general_learn")} {localizationProvider.Get(technology.Label)}"
        : "";

    /// <summary>Shows the ship if the player can't pay yet, as he can win currencies on islands.</summary>
    public override Tween? FlyToTarget(Action? complete)
    {
        // A running timer means that the price has been paid, so the ship is only considered while
        // Time is null.
        if (Time is null && !technologyPurchases.CanPay(Id) && shipToIslands.Find() is { } shipZone)
            return FlyToTarget(shipZone, complete);

        castleUpgradesWindow.Open(EFeatureUnlockType.CastleUpgrade);
        complete?.Invoke();
        return null;
    }

    protected override void Begin()
    {
        if (!research.GetTechnologiesDataProvider().GetTechnoSequencesData().ContainsKey(Id))
        {
            CompleteWithError($"Mission {MissionData} upgrade is not valid");
            return;
        }

        // A technology that isn't offered any more counts as learned.
        if (!technologyPurchases.IsOffered(Id))
        {
            // Adds the whole required amount at once and returns before Watch, so no events are
            // followed.
            AddToCount(Required);
            return;
        }

        HighlightButtons(Id, $"{EFeatureUnlockType.CastleUpgrade}").AddTo(Disposable);
        // Timer starts are reduced to their technology id, so that one filter serves both streams.
        // A start matters too, as the card then changes from the price to the remaining time.
        var changedIds = research.OnUpgradeLevelUp.Merge(research.OnStartTimer.Select(static start => start.IdSequence));
        Watch(changedIds.Where(id => id == Id).AsUnitObservable());
    }

    protected override void AttractToEntrance(bool isAttracting)
    {
        // The base class also calls this with false on disposal, even if Begin has returned early.
        signalBus.Fire(new SignalPlayAccentCastleAnimation(isAttracting));
        signalBus.Fire(new SignalSetMissionCurrencyUpgradeAttentionState(isAttracting));
    }
}
