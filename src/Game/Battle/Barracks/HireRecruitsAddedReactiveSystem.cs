/*
 * Takes the recruits of a camp from their creation into the battle. Connect opens a camp only on a
 * travel level and if its building is built, and SetStateForBattleStart fills it when the level
 * starts. An accepted offer leads to HireRecruits, then after a short delay to Cheer, and from
 * there to PrepareUnitsBeforeBattle or ActivatePlayers. The battle can begin before, during or
 * after this sequence, so _hasBattleBegun and the camp's IsHire decide who activates the recruits.
 */
using Game.App;
using Game.Buildings;
using Game.Rewards;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>Recruits who wait in a camp on an island. When the hero hires them, they cheer and join the army.</summary>
public sealed class HireRecruitsAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    IBuildingsProvider buildingsProvider,
    ISceneController sceneController,
    ICharactersController charactersController,
    SoldierTraining soldierTraining,
    IProductionAdvanceCharacterAddedReactiveSystem barracksSquads,
    IProductionAdvanceCharacterExecuteSystem squadTraining,
    IUiBattleActivateViewPresenter battleStartWindow,
    IUiRecruitsRewardPresenter recruitsOffer,
    IUiRecruitsRewardFinishInPresenter lastRecruitsOffer,
    GameData gameData,
    GameLoop loop)
    : ABuildingRoleSystem(gameContext, GameMatcher.HireRecruits), IInitializeSystem
{
    private const float CheerDelaySeconds = 0.25f;
    private const float CheerSeconds = 1.8f;

    /// <summary>
    /// Only BattleActivate sets it, and nothing here resets it. Recruits hired from then on enter
    /// the battle once they have cheered.
    /// </summary>
    private bool _hasBattleBegun;

    public void Initialize() => recruitsOffer.OnReward.Merge(lastRecruitsOffer.OnReward)
        .Subscribe(HireRecruits);

    protected override void Connect(GameEntity entity)
    {
        entity.ProductionAdvancedCharacter.Data.LockFormationSceneObject?.Active = false;
        barracksSquads.HideSquadFormations(entity);
        var isAvailable = sceneController.IsTravelLevel && entity.Building.Level > 0;
        entity.HireRecruits.Data.ActivateTriggerZone?.Object.Active = isAvailable;
        if (isAvailable)
            SetUpCamp(entity);
    }

    private void SetUpCamp(GameEntity entity)
    {
        battleStartWindow.OnBattleActivate.Subscribe(_ => BattleActivate());
        signalBus.Subscribe<SignalLevelStart>(() => SetStateForBattleStart(entity));
        if (entity.HireRecruits.Data.ActivateTriggerZone is not { } zone)
            return;

        recruitsOffer.OpenWithin(zone, entity, lastRecruitsOffer, signalBus);
        zone.OnActivate.Subscribe(_ => Highlight(entity, true)).EndWith(zone);
        zone.OnDeactivate.Subscribe(_ => Highlight(entity, false)).EndWith(zone);
    }

    /// <summary>Highlights the recruits who are offered to the hero.</summary>
    private void Highlight(GameEntity entity, bool isHighlighted)
    {
        foreach (var recruit in GetRecruits(entity))
        {
            // The highlight is one shared material, while each recruit goes back to its own. If
            // the material is missing, the recruit keeps its current look.
            var material = isHighlighted ? gameData.HireRecruitsMaterial : recruit.OriginalMaterial;
            if (material is not null)
                recruit.ReplaceMaterial(material);
        }
    }

    private void SetStateForBattleStart(GameEntity entity)
    {
        if (GetSquad(entity) is not { } squad)
            return;

        squad.SquadFormation.Object.Active = true;
        squad.SquadFormation.SetMaxCountIndicators(squad.MaxUnits);
        for (var i = 0; i < squad.MaxUnits; i++)
        {
            var recruit = squadTraining.ProduceFromTransferData(entity,
                squad.Character.Sample.CharacterDataId, squad.SquadFormation);
            // No position is free, so the camp stays smaller than MaxUnits: if the fourth of five
            // calls returns null, three recruits wait.
            if (recruit is null)
                return;

            // Stays out of the lists until HireRecruits adds it, so that recruits who aren't hired
            // don't count as soldiers.
            charactersController.DisableCharacterLogic(recruit, removeFromLists: true);
            recruit.HireZone = entity.HireRecruits.Data.ActivateTriggerZone;
            entity.HireRecruits.Data.CharacterViews.Add(recruit);
        }
    }

    private void HireRecruits(GameEntity entity)
    {
        var camp = entity.HireRecruits.Data;
        camp.IsHire = true;
        camp.ActivateTriggerZone?.Object.Active = false;

        // Recruits count as soldiers at once. Otherwise, the island could be lost while they cheer.
        foreach (var recruit in GetRecruits(entity))
        {
            recruit.HireZone = null;
            charactersController.AddToLists(recruit);
            recruit.SetCanBattle(_hasBattleBegun);
        }

        loop.Timers.After(CheerDelaySeconds, () => Cheer(entity)).EndWith(camp);
    }

    private void Cheer(GameEntity entity)
    {
        // Chosen now: if the battle begins while they cheer, BattleActivate already sends them into it.
        Action<GameEntity> nextStep = _hasBattleBegun ? ActivatePlayers : PrepareUnitsBeforeBattle;
        Highlight(entity, false);
        foreach (var recruit in GetRecruits(entity))
        {
            recruit.ApplyAnimationTrigger(UnitAnimations.Hire);
            soldierTraining.PlaySpawnEffect(recruit.CharacterData, recruit.Transform,
                entity.ProductionAdvancedCharacter.Data.VfxSpawnCharacter);
        }

        // The recruits cheer in real time, and so also while the game is paused.
        loop.Timers.AfterUnscaled(CheerSeconds, () => nextStep(entity)).EndWith(entity.HireRecruits.Data);
    }

    /// <summary>
    /// Lines up recruits who were hired before the battle. If it began while they cheered,
    /// BattleActivate has already sent them off, and moving the formation back to its start would
    /// disturb them, so nothing happens.
    /// </summary>
    private void PrepareUnitsBeforeBattle(GameEntity entity)
    {
        if (_hasBattleBegun || GetSquad(entity) is not { } squad)
            return;

        MoveToStart(entity, squad);
        foreach (var recruit in GetRecruits(entity))
        {
            // HireRecruits has already added them to the lists.
            charactersController.EnableCharacterLogic(recruit, addToLists: false);
            // Read after MoveToStart, so that a target attached to the formation gives its place
            // at the new position.
            if (recruit.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET) is { } squadTarget)
                recruit.Blackboard.Set(BlackBoardNames.SPAWN_POINT_POSITION, squadTarget.Position);
        }
    }

    private void BattleActivate()
    {
        _hasBattleBegun = true;
        // Recruits who aren't hired yet stay in the camp. If they are hired later, Cheer chooses
        // ActivatePlayers for them.
        if (buildingsProvider.GetHireRecruit() is { HireRecruits.Data.IsHire: true } entity)
            ActivatePlayers(entity);
    }

    /// <summary>
    /// Reached from BattleActivate for recruits who are already hired, and after the cheering for
    /// those hired during the battle. Without squad data they can still fight, but no formation is
    /// moved or activated.
    /// </summary>
    private void ActivatePlayers(GameEntity entity)
    {
        foreach (var recruit in GetRecruits(entity))
        {
            charactersController.EnableCharacterLogic(recruit, addToLists: true);
            recruit.SetCanBattle(true);
        }

        if (GetSquad(entity) is not { } squad)
            return;

        MoveToStart(entity, squad);
        charactersController.ActivatePlayersBattleInSquadFormation(squad.SquadFormation,
            ProductionAdvanceCharacterData.SquadRadius);
    }

    /// <summary>
    /// Moves the formation to its starting position for the battle. The camp itself may be too narrow for a squad to march
    /// out of.
    /// </summary>
    private static void MoveToStart(GameEntity entity, ProductionAdvanceCharacterData squad)
    {
        if (entity.HireRecruits.Data.SquadFormationsBattleRoot is { } root)
            squad.SquadFormation.Transform.Position = root.Transform.Position;
    }

    /// <summary>
    /// Recruits who no longer exist remain in CharacterViews and are only filtered out here, so
    /// loops should use this method instead of the list.
    /// </summary>
    private static IEnumerable<CharacterView> GetRecruits(GameEntity entity) =>
        entity.HireRecruits.Data.CharacterViews.Where(static recruit => recruit.Exists());

    /// <summary>
    /// Null if the building's level has no squad, as before it is built, so callers check it before
    /// they use the formation.
    /// </summary>
    private static ProductionAdvanceCharacterData? GetSquad(GameEntity entity) =>
        entity.ProductionAdvancedCharacter.Data.GetCurrentProductionAdvancedCharacterData;
}
