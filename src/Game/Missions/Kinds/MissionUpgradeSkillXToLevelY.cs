/*
 * Follows one stat of the hero, named by ParamX, until it has the required level. The level, price
 * and time come from the hero's upgrades, and the base class rereads them whenever an upgrade or a
 * timer start is reported. Begin first makes sure that the name is valid and that the scene has a
 * building for character upgrades, to which the indicator then points.
 */
using System.Globalization;
using Game.App;
using Game.Buildings;
using Game.Guide;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.Upgrades;
using R3;

namespace Game.Missions;

/// <summary>A mission to upgrade a stat of the hero to a level, starting from level 1.</summary>
[Kind(MissionTypes.UpgradeSkillXToLevelY, ReferenceKind.UpgradeLine, ReferenceKind.Number)]
public sealed class MissionUpgradeSkillXToLevelY(
    SignalBus signalBus,
    IUpgradeSequenceController upgradeSequenceController,
    HeroUpgrades heroUpgrades,
    ILocalizationProvider localizationProvider,
    IUiIndicatorService uiIndicatorService,
    ITimeProvider timeProvider,
    IUiUpgradesSkillsViewPresenter skillUpgradesWindow,
    IBuildingsProvider buildingsProvider) : LearningMission(uiIndicatorService, timeProvider)
{
    private const float StartDelay = 2;

    /// <summary>
    /// Saved levels start at 0 and shown ones at 1: no record gives 1, and a saved level of 2 gives
    /// 3.
    /// </summary>
    protected override int Level => (heroUpgrades.RecordOf(Type)?.Level ?? 0) + 1;

    protected override IReadOnlyList<CurrencyAmount> Price => heroUpgrades.NextOf(Type)?.Price ?? [];

    protected override (double RemainingSeconds, int TotalSeconds)? Time => heroUpgrades.TimeOf(Type);

    /// <summary>
    /// Has to be checked before Type is read, because parsing an unknown name throws. The names are
    /// case-sensitive.
    /// </summary>
    private bool HasValidType => Enum.IsDefined(typeof(EUpgradeSequenceType), MissionData.ParamX);

    private EUpgradeSequenceType Type => Enum.Parse<EUpgradeSequenceType>(MissionData.ParamX);

    public override float DelayInit() => StartDelay;

    public override string GetCaption()
    {
        if (HasValidType)
        {
            return string.Format(CultureInfo.InvariantCulture, CaptionTemplate,
                localizationProvider.Get(upgradeSequenceController.GetLocalizeKeyForType(Type)));
        }

        Log.Error("MissionUpgradeSkillXToLevelY error parse MissionData.ParamX");
        return "";
    }

    public override Tween? FlyToTarget(Action? complete)
    {
        // The window opens without a camera flight, so the callback runs at once and there is no
        // tween to return.
        skillUpgradesWindow.Open();
        complete?.Invoke();
        return null;
    }

    protected override void Begin()
    {
        if (!HasValidType)
        {
            CompleteWithError($"Mission {MissionData} ParamX is not valid");
            return;
        }

        if (buildingsProvider.GetCharacterUpgradeEntity() is not { } smithy)
        {
            CompleteWithError($"Mission {MissionData} OcCharacterUpgrade component not found on scene");
            return;
        }

        // The events aren't filtered by stat. An upgrade of another one only makes the base class
        // read the current values of this one again.
        Watch(upgradeSequenceController.OnCharacterUpgrade.AsUnitObservable()
            .Merge(upgradeSequenceController.OnStartTimer.AsUnitObservable()));
        CreateIndicator(smithy.BuildingCharacterUpgrade.Data.Transform);
    }

    /// <summary>
    /// Highlights the button of the window and that of the stat; the given root isn't used.
    /// </summary>
    protected override IDisposable CreateCustomArrow(Transform root) =>
        HighlightButtons($"{EFeatureUnlockType.CharUpgrades}", MissionData.ParamX);

    protected override void AttractToEntrance(bool isAttracting)
    {
        signalBus.Fire(new SignalPlayAccentToolsAnimation(isAttracting));
        signalBus.Fire(new SignalSetMissionSkillUpgradeAttentionState(isAttracting));
    }
}
