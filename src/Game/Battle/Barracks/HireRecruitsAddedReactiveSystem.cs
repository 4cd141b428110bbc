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
    GameContext context,
    SignalBus signalBus,
    IBuildingsProvider buildingsProvider,
    ISceneController sceneController,
    ICharactersController charactersController,
    SoldierTraining soldierTraining,
    IProductionAdvanceCharacterAddedReactiveSystem formations,
    IProductionAdvanceCharacterExecuteSystem production,
    IUiBattleActivateViewPresenter battle,
    IUiRecruitsRewardPresenter offer,
    IUiRecruitsRewardFinishInPresenter lastOffer,
    GameData gameData,
    GameLoop loop)
    : ABuildingRoleSystem(context, GameMatcher.HireRecruits), IInitializeSystem
{
    private const float CheerDelaySeconds = 0.25f;
    private const float CheerSeconds = 1.8f;

    private bool _isBattleActivate;

    public void Initialize() => offer.OnReward.Merge(lastOffer.OnReward).Subscribe(HireRecruits);

    protected override void Connect(GameEntity entity)
    {
        entity.ProductionAdvancedCharacter.Data.LockFormationSceneObject?.Active = false;
        formations.HideSquadFormations(entity);
        var isThere = sceneController.IsTravelLevel && entity.BuildingView.BuildingView.Level > 0;
        entity.HireRecruits.Data.ActivateTriggerZone?.Object.Active = isThere;
        if (isThere)
            SetUpCamp(entity);
    }

    private void SetUpCamp(GameEntity entity)
    {
        battle.OnBattleActivate.Subscribe(_ => BattleActivate());
        signalBus.Subscribe<SignalLevelStart>(() => SetStateForBattleStart(entity));
        if (entity.HireRecruits.Data.ActivateTriggerZone is not { } zone)
            return;

        offer.OpenWithin(zone, entity, lastOffer, signalBus);
        zone.OnActivate.Subscribe(_ => Highlight(entity, true)).EndWith(zone);
        zone.OnDeactivate.Subscribe(_ => Highlight(entity, false)).EndWith(zone);
    }

    /// <summary>Highlights the recruits who are offered to the hero.</summary>
    private void Highlight(GameEntity entity, bool isOn)
    {
        foreach (var recruit in Recruits(entity))
        {
            if ((isOn ? gameData.HireRecruitsMaterial : recruit.OriginalMaterial) is { } material)
                recruit.ReplaceMaterial(material);
        }
    }

    private void SetStateForBattleStart(GameEntity entity)
    {
        if (RowOf(entity) is not { } row)
            return;

        row.SquadFormation.Object.Active = true;
        row.SquadFormation.SetMaxCountIndicators(row.MaxUnits);
        for (var i = 0; i < row.MaxUnits; i++)
        {
            if (production.ProduceFromTransferData(entity, row.Character.Sample.CharacterDataId, row.SquadFormation)
                is not { } recruit)
            {
                return;
            }

            charactersController.DisableCharacterLogic(recruit, removeFromLists: true);
            recruit.HireZone = entity.HireRecruits.Data.ActivateTriggerZone;
            entity.HireRecruits.Data.CharacterViews.Add(recruit);
        }
    }

    private void HireRecruits(GameEntity entity)
    {
        var recruits = entity.HireRecruits.Data;
        recruits.IsHire = true;
        entity.HireRecruits.Data.ActivateTriggerZone?.Object.Active = false;

        // They count as soldiers at once. Otherwise, the island could be lost while they cheer.
        foreach (var recruit in Recruits(entity))
        {
            recruit.HireZone = null;
            charactersController.AddToLists(recruit);
            recruit.SetCanBattle(_isBattleActivate);
        }

        loop.Timers.After(CheerDelaySeconds, () => Cheer(entity)).EndWith(recruits);
    }

    private void Cheer(GameEntity entity)
    {
        Action<GameEntity> next = _isBattleActivate ? ActivatePlayers : PrepareUnitsBeforeBattle;
        Highlight(entity, false);
        foreach (var recruit in Recruits(entity))
        {
            recruit.ApplyAnimationTrigger("hire");
            soldierTraining.Greet(recruit.CharacterData, recruit.Transform,
                entity.ProductionAdvancedCharacter.Data.VfxSpawnCharacter);
        }

        // In real time, so that it continues while the game is paused.
        loop.Timers.AfterUnscaled(CheerSeconds, () => next(entity)).EndWith(entity.HireRecruits.Data);
    }

    private void PrepareUnitsBeforeBattle(GameEntity entity)
    {
        if (_isBattleActivate || RowOf(entity) is not { } row)
            return;

        MoveToStart(entity, row);
        foreach (var recruit in Recruits(entity))
        {
            charactersController.EnableCharacterLogic(recruit, addToLists: false);
            if (recruit.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET) is { } place)
                recruit.Blackboard.Set(BlackBoardNames.SPAWN_POINT_POSITION, place.Position);
        }
    }

    private void BattleActivate()
    {
        _isBattleActivate = true;
        if (buildingsProvider.GetHireRecruit() is { HireRecruits.Data.IsHire: true } entity)
            ActivatePlayers(entity);
    }

    private void ActivatePlayers(GameEntity entity)
    {
        foreach (var recruit in Recruits(entity))
        {
            charactersController.EnableCharacterLogic(recruit, addToLists: true);
            recruit.SetCanBattle(true);
        }

        if (RowOf(entity) is not { } row)
            return;

        MoveToStart(entity, row);
        charactersController.ActivatePlayersBattleInSquadFormation(row.SquadFormation, ProductionAdvanceCharacterData.SquadRadius);
    }

    /// <summary>
    /// Moves the formation to its starting position for the battle. The camp itself may be too narrow for a squad to march
    /// out of.
    /// </summary>
    private static void MoveToStart(GameEntity entity, ProductionAdvanceCharacterData row)
    {
        if (entity.HireRecruits.Data.SquadFormationsBattleRoot is { } root)
            row.SquadFormation.Transform.Position = root.Transform.Position;
    }

    private static IEnumerable<CharacterView> Recruits(GameEntity entity) =>
        entity.HireRecruits.Data.CharacterViews.Where(static recruit => recruit.Exists());

    private static ProductionAdvanceCharacterData? RowOf(GameEntity entity) =>
        entity.ProductionAdvancedCharacter.Data.GetCurrentProductionAdvancedCharacterData;
}
