using Game.Goods;
using Game.Harvest;
using Game.World;
using R3;

namespace Game.Units;

/// <summary>Knows all units of the level, makes new ones, and lets them fight.</summary>
public interface ICharactersController
{
    Observable<CharacterView> OnRespawnMainCharacter { get; }

    Observable<CharacterView> OnCreateCharacter { get; }

    Observable<CharacterView> OnDeathCharacter { get; }

    /// <summary>One of the fallen is back on his feet, or somebody has joined his side.</summary>
    Observable<CharacterView> OnReturnCharacter { get; }

    /// <summary>The hero has put something on his back.</summary>
    Observable<CurrencyAmount> OnStack { get; }

    ISceneController SceneController { get; }

    ListLease<GameEntity> GetCharactersView(out List<GameEntity> entities);

    IReadOnlyList<CharacterView> Enemies { get; }

    /// <summary>The hero and his soldiers.</summary>
    IReadOnlyList<CharacterView> Players { get; }

    /// <summary>Workers and traders.</summary>
    IReadOnlyList<CharacterView> Bots { get; }

    /// <summary>The hero; none before he is there for the first time.</summary>
    CharacterView? PlayerMain { get; }

    LeaderSquadFormation? LeaderSquadFormation { get; }

    /// <summary>The horn has sounded.</summary>
    bool HasBattleBegun { get; }

    /// <summary>Won or lost.</summary>
    bool IsBattleDecided { get; }

    /// <summary>The island is won, and nobody is left on the walls of its keep.</summary>
    bool IsVictoryCheered { get; }

    void CreateCharactersFromSceneData();

    CharacterView? CreateCharacterFor3dView(string id, Transform root, Vector3 position);

    CharacterView? CreateCharacterMainFor3dView(string templateName, Transform root, Vector3 position);

    CharacterView SpawnMainPlayer(Template<CharacterView> template);

    /// <summary>Whom that side fights.</summary>
    IReadOnlyList<CharacterView> GetTargets(bool isEnemy);

    /// <summary>Whoever belongs to no squad joins the leader's, and goes.</summary>
    void ActivatePlayersBattleNonSquadFormation();

    void ActivatePlayersBattleInSquadFormation(SquadFormation formation, float squadRadius);

    void ActivateAllEnemies();

    void AddCharacterInLogic(CharacterView character, Vector3 position, bool spendResources);

    /// <param name="suits">Leaves out what it says no to.</param>
    CollectedResource? GetNearestMiningResource(Vector3 position, Func<CollectedResource, bool>? suits = null);

    /// <inheritdoc cref="GetNearestBuilding"/>
    OcBuildingTarget? GetNearestPriorityBuilding(Vector3 position, bool isEnemy, Predicate<OcBuildingTarget>? suits = null);

    void KillAllEnemies();

    void ReAssignPlayerPosition(SquadFormationBase formation);

    void RespawnMainCharacter();

    List<CharacterView> GetCharactersEnemyInSquad(Squad squad);

    Vector3 GetPlayerMainSpawnPoint();

    /// <summary>On foot.</summary>
    /// <param name="suits">Leaves out what it says no to.</param>
    OcBuildingTarget? GetNearestBuilding(Vector3 position, bool isEnemy, Predicate<OcBuildingTarget>? suits = null);

    /// <summary>
    /// All that belong to that side, in contrast to <see cref="GetTargets"/>, wherever they stand. The list is good until
    /// the next call.
    /// </summary>
    List<OcBuildingTarget> GetNearestBuildings(Vector3 position, bool isEnemy);

    CharacterView? SpawnCharacterInSquadFormation(string id, Vector3 position, bool spendResources,
        SquadFormation formation);

    /// <summary>Workers and traders come one by one.</summary>
    /// <param name="completeSpawn">Gets null if there is no such unit.</param>
    void SpawnCharacterBot(string id, Transform spawnPoint, Action<CharacterView?>? completeSpawn = null);

    /// <summary>How much of it the hero carries on his back.</summary>
    long GetStackAmount(CurrencyData currencyData);

    /// <summary>With what is on its way to his back, and what he has put down at the pier.</summary>
    long GetLoadAmount(string currencyId);

    void RespawnCharacter(CharacterView character, bool canBattle);

    /// <summary>Won is only once, and never after a defeat.</summary>
    void CheckBattleComplete();

    /// <summary>The others may fight on, but nothing changes any more.</summary>
    void LoseBattle();

    void CheckSquadDefeated(Squad? squad, bool isEnemy);

    void StartPlayVictoryAnimationLoopPlayers();

    void DisableCharacterLogic(CharacterView character, bool removeFromLists);

    void DisableAnimators(CharacterView character);

    void EnableCharacterLogic(CharacterView? character, bool addToLists);

    void RemoveCharacterFromLogic(CharacterView character);

    /// <summary>Near enough to the hero to be worth a sound or a movement; everything is while there is no hero.</summary>
    bool CheckPlayerMainDistancePosition(Vector3 position);

    /// <summary>Starts or pauses what the unit does by itself.</summary>
    /// <param name="isActing">False pauses it.</param>
    void PauseAi(CharacterView character, bool isActing);

    void ShowPlayerMain(bool value);

    void ShowBotsWaving(bool value, CharacterView bot);
}
