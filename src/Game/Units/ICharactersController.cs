using Game.App;
using Game.Tables;
using R3;

namespace Game.Units;

/// <summary>Manages all units of the level: creates them, and starts and ends battles.</summary>
public interface ICharactersController
{
    Observable<CharacterView> OnRespawnMainCharacter { get; }

    Observable<CharacterView> OnCreateCharacter { get; }

    Observable<CharacterView> OnDeathCharacter { get; }

    /// <summary>Raised when a fallen unit was revived, or when a waiting one, such as a recruit, has joined its side.</summary>
    Observable<CharacterView> OnReturnCharacter { get; }

    /// <summary>Raised when the hero has put an item on his back.</summary>
    Observable<CurrencyAmount> OnStack { get; }

    ISceneController SceneController { get; }

    ListLease<GameEntity> GetCharactersView(out List<GameEntity> entities);

    IReadOnlyList<CharacterView> Enemies { get; }

    /// <summary>The hero and his soldiers.</summary>
    IReadOnlyList<CharacterView> Players { get; }

    /// <summary>Workers, customers and sellers.</summary>
    IReadOnlyList<CharacterView> Bots { get; }

    /// <summary>The hero. Null until he is created for the first time.</summary>
    CharacterView? PlayerMain { get; }

    LeaderSquadFormation? LeaderSquadFormation { get; }

    /// <summary>Whether the player has started the battle.</summary>
    bool HasBattleBegun { get; }

    /// <summary>Whether the battle was won or lost.</summary>
    bool IsBattleDecided { get; }

    /// <summary>Whether the island was won and the soldiers are cheering.</summary>
    bool IsVictoryCheered { get; }

    void CreateCharactersFromSceneData();

    CharacterView? CreateCharacterFor3dView(string id, Transform root, Vector3 position);

    CharacterView? CreateCharacterMainFor3dView(string templateName, Transform root, Vector3 position);

    CharacterView SpawnMainPlayer(Template<CharacterView> template);

    /// <summary>Returns the opponents of this side.</summary>
    IReadOnlyList<CharacterView> GetTargets(bool isEnemy);

    /// <summary>Starts the battle for all soldiers without a squad. They join the formation that follows the hero.</summary>
    void ActivatePlayersBattleNonSquadFormation();

    void ActivatePlayersBattleInSquadFormation(SquadFormation formation, float squadRadius);

    void ActivateAllEnemies();

    void AddCharacterInLogic(CharacterView character, Vector3 position, bool spendResources);

    /// <param name="filter">Candidates for which it returns false are ignored.</param>
    CollectedResource? GetNearestMiningResource(Vector3 position, Func<CollectedResource, bool>? filter = null);

    /// <summary>Returns the nearest object within a cone that can be harvested.</summary>
    /// <param name="angleRange">Full angle of the cone in degrees.</param>
    CollectedResource? GetNearestMiningResourceByAngleRange(Vector3 position, Vector3 forward, float range, float angleRange);

    /// <summary>Like <see cref="GetNearestBuilding"/>, but only for priority targets and buildings that attack.</summary>
    OcBuildingTarget? GetNearestPriorityBuilding(Vector3 position, bool isEnemy, Predicate<OcBuildingTarget>? filter = null);

    void KillAllEnemies();

    void ReAssignPlayerPosition(SquadFormationBase formation);

    void RespawnMainCharacter();

    List<CharacterView> GetCharactersEnemyInSquad(Squad squad);

    Vector3 GetPlayerMainSpawnPoint();

    /// <summary>Returns the building with the shortest path to it.</summary>
    /// <param name="filter">Candidates for which it returns false are ignored.</param>
    OcBuildingTarget? GetNearestBuilding(Vector3 position, bool isEnemy, Predicate<OcBuildingTarget>? filter = null);

    /// <summary>
    /// Returns all buildings that belong to this side, at any distance. In contrast, <see cref="GetTargets"/> returns the
    /// opponents of a side. The list is reused by the next call.
    /// </summary>
    List<OcBuildingTarget> GetNearestBuildings(Vector3 position, bool isEnemy);

    CharacterView? SpawnCharacterInSquadFormation(string id, Vector3 position, bool spendResources,
        SquadFormation formation);

    /// <summary>Creates a worker, customer or seller. If there are several, they are created one after the other.</summary>
    /// <param name="completeSpawn">Receives the new unit, or null if there is no unit with this id.</param>
    void SpawnCharacterBot(string id, Transform spawnPoint, Action<CharacterView?>? completeSpawn = null);

    /// <summary>Returns how much of a currency the hero carries on his back.</summary>
    long GetStackAmount(CurrencyData currencyData);

    /// <summary>
    /// Like <see cref="GetStackAmount"/>, but includes items on their way to his back, and what he has put down at the pier.
    /// </summary>
    long GetLoadAmount(string currencyId);

    void RespawnCharacter(CharacterView character, bool canBattle);

    /// <summary>Ends the battle as won if there are no enemies left. This can happen only once, and not after a defeat.</summary>
    void CheckBattleComplete();

    /// <summary>Ends the battle as lost. All units stop.</summary>
    void LoseBattle();

    void CheckSquadDefeated(Squad? squad, bool isEnemy);

    void StartPlayVictoryAnimationLoopPlayers();

    void DisableCharacterLogic(CharacterView character, bool removeFromLists);

    void DisableAnimators(CharacterView character);

    void EnableCharacterLogic(CharacterView? character, bool addToLists);

    /// <summary>Lets a unit count as a member of its side, even if it doesn't act yet.</summary>
    void AddToLists(CharacterView character);

    void RemoveCharacterFromLogic(CharacterView character);

    /// <summary>
    /// Whether a position is close enough to the hero for sounds and animations. Always true if there is no hero.
    /// </summary>
    bool CheckPlayerMainDistancePosition(Vector3 position);

    /// <summary>Starts or pauses the behaviour graph of a unit.</summary>
    /// <param name="isActing">False to pause it.</param>
    void PauseAi(CharacterView character, bool isActing);

    void ShowPlayerMain(bool isVisible);

    void ShowBotsWaving(bool isWaving, CharacterView bot);
}
