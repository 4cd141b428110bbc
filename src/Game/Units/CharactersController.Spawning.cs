/*
 * Creates the hero, soldiers, enemies and bots, and brings fallen units back. Each new unit is
 * awakened once, registered for damage events and announced. The hero and the fighting units then
 * belong to the list of their side, which the battle code counts, while bots have a list of their
 * own. The level is filled hero first, because soldiers get him as their leader. Copies for
 * windows are only built for show and skip all of this.
 */
using Game.Battle;
using Game.Effects;
using Game.Entities;
using Game.World;
using R3;

namespace Game.Units;

/// <summary>Creation of units.</summary>
public sealed partial class CharactersController
{
    private const float RespawnEffectSeconds = 3;
    private const int MaxItemsPerDrop = 10;

    /// <summary>
    /// Stored as a value because the placeholder it comes from is destroyed, while the hero may
    /// have to return here later.
    /// </summary>
    private Vector3 _playerMainSpawnPoint;

    /// <summary>
    /// The hero has to exist before SpawnCharacters, which hands PlayerMain to the soldiers as
    /// their leader. Only travel levels get a leader formation; elsewhere soldiers follow the hero
    /// directly.
    /// </summary>
    public void CreateCharactersFromSceneData()
    {
        if (_sceneData.Characters.Find(static unit => unit.IsMainPlayer) is { } placeholder)
        {
            _playerMainSpawnPoint = placeholder.Transform.Position;
            PoolController.DestroyCharacter(placeholder);
        }
        else
        {
            Log.Error("the level has no spawn point for the hero");
        }

        if (unitMaker.GetPlayerMainTemplate() is { } template)
            SpawnMainPlayer(template);
        SpawnCharacters();
        if (sceneController.IsTravelLevel)
            LeaderSquadFormation = unitMaker.PlaceFormation();
    }

    /// <summary>
    /// Evaluated at each spawn, so a building upgrade can move the next one. If level 2 is
    /// required, a building at level 1 gives the placeholder's position and one at level 2 gives
    /// the replacement.
    /// </summary>
    public Vector3 GetPlayerMainSpawnPoint()
    {
        if (_sceneData.LevelSceneConfig is not { ShouldOverrideSpawnPoint: true } config)
            return _playerMainSpawnPoint;

        var replacement = config.OverrideSpawnPointStruct;
        // IsValid has to come first, as the building is only accessed if it returned true.
        var isReplaced = replacement.IsValid()
            && replacement.RequiredBuilding!.Level >= replacement.RequiredBuildingLevel;
        return isReplaced ? replacement.SpawnPoint!.Position : _playerMainSpawnPoint;
    }

    /// <summary>
    /// Replaces the current hero, if there is one. He leaves the logic and gives up his stack
    /// before he is destroyed, so that the lists don't keep a dead hero.
    /// </summary>
    public CharacterView SpawnMainPlayer(Template<CharacterView> template)
    {
        if (PlayerMain.Exists())
        {
            buffService.ClearVfx();
            RemoveCharacterFromLogic(PlayerMain);
            PlayerMain.ClearStack();
            PoolController.DestroyCharacter(PlayerMain);
        }

        var hero = unitMaker.Build(template, GetPlayerMainSpawnPoint());
        CharactersHelper.SetOnNavMeshPosition(hero.Transform);
        unitMaker.Awaken(hero, leader: null, this);

        // Other units avoid the hero, but he doesn't avoid them.
        if (hero.Agent is { } agent)
        {
            agent.AvoidsOthers = false;
            agent.Enabled = true;
        }

        // PlayerMain is set before Register, so those who are told about the new unit already find
        // it there. The soldiers get their new leader before the hero joins the list, or he would
        // become his own leader.
        PlayerMain = hero;
        _players.ForEach(soldier => soldier.Blackboard.Set(BlackBoardNames.LEADER, hero));
        _players.Add(hero);
        Register(hero);
        // Passes on the stack events of the current hero, so subscribers of the controller needn't
        // subscribe again after a respawn.
        hero.OnStack.Subscribe(_onStack.OnNext).EndWith(hero);
        return hero;
    }

    /// <summary>
    /// Adds the effect and the respawn event to SpawnMainPlayer. Without a template, the old hero
    /// stays as he is.
    /// </summary>
    public void RespawnMainCharacter()
    {
        if (unitMaker.GetPlayerMainTemplate() is not { } template)
            return;

        var hero = SpawnMainPlayer(template);
        if (hero.CharacterData?.ReSpawnVfx is { } effect)
        {
            // The effect is an object of its own beside the hero, so it stays where he appeared
            // when he walks away.
            var effectObject = hero.Object.Scene!.Add(effect.Build());
            effectObject.Transform.Position = hero.Transform.Position;
            effectObject.DestroyAfter(RespawnEffectSeconds);
        }

        _onRespawnMainCharacter.OnNext(hero);
    }

    /// <summary>
    /// Serves new units as well as returning ones. Only a new unit is awakened and registered, or a
    /// revived one would handle each hit twice. Unlike AddToLists, this doesn't check for
    /// duplicates, so the unit mustn't be in the list of its side yet.
    /// </summary>
    public void AddCharacterInLogic(CharacterView character, Vector3 position, bool spendResources)
    {
        character.Transform.Position = position;
        var isNew = !character.HasInit;
        if (isNew)
        {
            unitMaker.Awaken(character, character.IsEnemy ? null : PlayerMain, this);
            Register(character);
        }

        // An inactive unit is initialized but neither counted nor paid for. It has to be added
        // again once it is active.
        if (!character.Object.IsActiveInHierarchy)
            return;

        SideOf(character).Add(character);
        // Stationary units keep their exact position and aren't moved to walkable ground.
        if (!character.IsStationary)
        {
            CharactersHelper.SetOnNavMeshPosition(character.Transform);
            SetAgentEnabled(character, true);

            // The initial position may be slightly off the walkable ground, where the unit could never return to.
            if (isNew)
                character.Blackboard.Set(BlackBoardNames.SPAWN_POINT_POSITION, character.Transform.Position);
        }

        if (spendResources)
            SpendResources(character);
    }

    /// <summary>
    /// Creates a soldier who waits in the formation. With an unknown id, it returns null and spends
    /// nothing.
    /// </summary>
    public CharacterView? SpawnCharacterInSquadFormation(string id, Vector3 position, bool spendResources,
        SquadFormation formation)
    {
        if (gameData.GetCharactersTemplateById(id) is not { } template)
        {
            Log.Error($"SpawnCharacterInSquadFormation template not found id = {id}");
            return null;
        }

        var unit = unitMaker.Build(template, position);
        unit.Object.Add(new MapGuid());
        AddCharacterInLogic(unit, position, spendResources);
        unit.SetSquadFormation(formation);
        // Has to come before the spawn point is set, which reads the squad target without a null
        // check.
        formation.SetIndicator(unit);
        // Replaces the spawn point that AddCharacterInLogic has stored, so a revived soldier
        // returns to his place in the formation and not to where he was created.
        unit.Blackboard.Set(BlackBoardNames.SPAWN_POINT_POSITION,
            unit.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET)!.Position);
        unit.Blackboard.Set(BlackBoardNames.SPAWN_POINT_DIRECTION, formation.Transform.Forward);
        unit.SetCanBattle(false);

        // Units aren't attacked while they wait in a formation.
        unit.SetCanBeAttacked(false);
        return unit;
    }

    /// <summary>
    /// Only queues the bot, so the callback usually runs after this method has returned. With an
    /// unknown id, it runs at once with null.
    /// </summary>
    public void SpawnCharacterBot(string id, Transform spawnPoint, Action<CharacterView?>? completeSpawn = null)
    {
        if (gameData.GetCharactersTemplateById(id) is { } template)
        {
            _botQueue.Add(() => SpawnCharacterBotFromQueue(template, spawnPoint, completeSpawn));
            return;
        }

        Log.Error($"SpawnCharacterBot template not found id = {id}");
        completeSpawn?.Invoke(null);
    }

    /// <summary>
    /// The object is activated first because AddCharacterInLogic ignores inactive units. IsRevived
    /// keeps the unit from dropping another reward, and the full health is set both on the
    /// blackboard and on the unit.
    /// </summary>
    public void RespawnCharacter(CharacterView character, bool canBattle)
    {
        character.Object.Active = true;
        character.IsRevived = true;
        character.SetCanBattle(canBattle);
        character.Blackboard.Set(BlackBoardNames.IS_DEATH, false);
        character.Blackboard.Set(BlackBoardNames.CURRENT_HEALTH, character.MaxHealth);
        character.SetHealth(character.MaxHealth);

        var spawnPoint = character.Blackboard.Get<Vector3>(BlackBoardNames.SPAWN_POINT_POSITION);
        AddCharacterInLogic(character, spawnPoint, spendResources: false);
        EnableCharacterLogic(character, addToLists: false);
        _onReturnCharacter.OnNext(character);
    }

    /// <summary>
    /// The copy joins no side and isn't registered here, so it takes no part in battles.
    /// </summary>
    public CharacterView? CreateCharacterFor3dView(string id, Transform root, Vector3 position)
    {
        if (gameData.GetCharactersTemplateById(id) is { } template)
            return unitMaker.BuildForShow(template, root, position, isHero: false);

        Log.Error($"SpawnCharacterInSquadFormation template not found id = {id}");
        return null;
    }

    public CharacterView? CreateCharacterMainFor3dView(string templateName, Transform root, Vector3 position)
    {
        if (gameData.GetCharacterMainTemplateByName(templateName) is { } template)
            return unitMaker.BuildForShow(template, root, position, isHero: true);

        Log.Error("CreateCharacterMainFor3dView error not found for templateName = " + templateName);
        return null;
    }

    /// <summary>
    /// Bots go to their own list, without a leader. Other units are added at the position where
    /// they were placed, free of charge.
    /// </summary>
    private void SpawnCharacters()
    {
        var placedUnits = _sceneData.Characters.Where(static unit => unit.Exists()).ToList();
        var removedCount = gameData.GetDataBase<IslandsData>().GetForceRemoveUnits(sceneController.CurrentLevelIndex);
        // Enemies are only removed if the level has a castle to measure from, even an inactive
        // one.
        if (removedCount > 0 && loop.Stage.Find<CompleteLevelTriggerZone>(withInactive: true) is { } castle)
            placedUnits = RemoveEnemiesNear(castle.Transform.Position, placedUnits, removedCount);

        foreach (var unit in placedUnits)
        {
            if (unit.IsBot)
                AddCastleBotInLogic(unit);
            else
                AddCharacterInLogic(unit, unit.Transform.Position, spendResources: false);
        }
    }

    /// <summary>Destroys the enemies nearest to the castle, which makes the island easier.</summary>
    /// <returns>The remaining units.</returns>
    private static List<CharacterView> RemoveEnemiesNear(Vector3 castlePosition, List<CharacterView> placedUnits, int count)
    {
        // The sorted list is fixed before anything is destroyed, so Take and Skip split it at the
        // same point. With five enemies and a count of 2, the nearest two go and three remain. A
        // count above the number of enemies removes them all.
        var enemies = placedUnits.Where(static unit => unit.IsEnemy)
            .OrderBy(unit => Vector3.Distance(unit.Transform.Position, castlePosition)).ToList();
        foreach (var enemy in enemies.Take(count))
            enemy.Object.Destroy();

        var others = placedUnits.Where(static unit => unit.Exists() && !unit.IsEnemy);
        return [.. enemies.Skip(count), .. others];
    }

    private void SpawnCharacterBotFromQueue(Template<CharacterView> template, Transform spawnPoint,
        Action<CharacterView?>? completeSpawn)
    {
        CharactersHelper.HasPositionOnNavMesh(spawnPoint.Position, out var position);
        var bot = unitMaker.Build(template, position);
        bot.Object.Add(new MapGuid());
        AddCastleBotInLogic(bot);
        // Written after the bot has been initialized. The original spawn point is stored, while
        // the bot itself starts at the position found on the navigation mesh.
        bot.Blackboard.Set(BlackBoardNames.SPAWN_POINT_POSITION, spawnPoint.Position);
        bot.Blackboard.Set(BlackBoardNames.SPAWN_POINT_DIRECTION, spawnPoint.Forward);
        completeSpawn?.Invoke(bot);
    }

    /// <summary>
    /// The check keeps a bot from being listed and subscribed twice.
    /// </summary>
    private void AddCastleBotInLogic(CharacterView bot)
    {
        if (bot.HasInit)
            return;

        unitMaker.Awaken(bot, leader: null, this);
        Register(bot);
        _bots.Add(bot);
        SetAgentEnabled(bot, true);
    }

    /// <summary>
    /// Call this once per unit, as each call adds another damage subscription. It ends together
    /// with the unit.
    /// </summary>
    private void Register(CharacterView character)
    {
        character.OnDamage.Subscribe(data => OnCharacterDamaged(character, data)).EndWith(character);
        _onCreateCharacter.OnNext(character);
    }

    /// <summary>
    /// A missing or invalid price is logged as an error, whereas a valid price of 0 simply makes
    /// the unit free.
    /// </summary>
    private void SpendResources(CharacterView character)
    {
        if (character.CharacterData?.Price is not { IsValid: true } price)
        {
            Log.Error("[CharacterProductionZone] RemoveResources error : price data not set for character "
                + character.CharacterDataId);
            return;
        }

        if (price.Amount > 0)
            currencyController.SpendCurrency(price, CheckPlayerMainDistancePosition(character.Transform.Position));
    }

    /// <summary>
    /// Drops the reward for a killed unit. Revived units drop nothing, or the player could earn endlessly in one battle.
    /// </summary>
    private void DropReward(CharacterView character)
    {
        if (!character.IsRevived && character.CharacterData is { RewardOnDeath: { IsValid: true } reward } kind)
        {
            currencyFlights.DropLootInGround(reward, character.Transform.Position, kind.ShouldUseStack,
                MaxItemsPerDrop);
        }
    }
}
