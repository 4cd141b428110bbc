/*
 * Runs a battle from the release of the soldiers to victory or defeat. Soldiers leave their
 * waiting formation for a marching one, or follow the hero if there is no leader formation, and
 * enemies are activated separately. The lists of both sides decide the outcome, so a fallen unit
 * has to leave its list before the checks for a defeated squad, a victory or the last soldier.
 * Results go out as signals. DisableCharacterLogic and EnableCharacterLogic are the shared switch
 * for a unit's agent, collider and behaviour graph.
 */
using Game.Effects;
using Game.Online;
using Game.World;

namespace Game.Units;

/// <summary>Start and end of battles, and the units that take part.</summary>
public sealed partial class CharactersController
{
    /// <summary>Delay between the victory and the cheering, in seconds.</summary>
    private const double CheerDelay = 1.4;

    /// <summary>
    /// Infinity keeps IsVictoryCheered false until StartPlayVictoryAnimationLoopPlayers stores the
    /// time.
    /// </summary>
    private double _victoryTime = double.PositiveInfinity;

    public bool HasBattleBegun { get; private set; }

    /// <summary>
    /// True after a defeat as well as a victory. It also keeps CheckBattleComplete from announcing
    /// a win after either.
    /// </summary>
    public bool IsBattleDecided { get; private set; }

    /// <summary>
    /// With a victory at 100 seconds, this is true from 101.4, when the soldiers' timers for
    /// cheering are due.
    /// </summary>
    public bool IsVictoryCheered => loop.Clock.Time >= _victoryTime + CheerDelay;

    /// <summary>
    /// The hero may fight but joins no formation, and his previous target is cleared. Soldiers
    /// without a squad march with the leader formation.
    /// </summary>
    public void ActivatePlayersBattleNonSquadFormation()
    {
        foreach (var unit in _players)
        {
            unit.SetCanBattle(true);
            if (unit == PlayerMain)
            {
                unit.Blackboard.Set<CharacterView?>(BlackBoardNames.TARGET, null);
                continue;
            }

            unit.SetCanBeAttacked(true);

            // The player can start the battle again to send new soldiers. Those who are already marching stay with their squad.
            if (unit.SquadFormation.Exists() || unit.Blackboard.Has(BlackBoardNames.HAS_LEADER_SQUAD_FORMATION))
                continue;

            // Without a leader formation, the squad target is the hero's transform rather than a
            // position, so it moves along with him.
            if (LeaderSquadFormation is { } leader)
                Join(leader, unit);
            else
                unit.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, PlayerMain?.Transform);
        }

        // Linking is completed once, after the loop has joined every new soldier, and only if at
        // least one place is taken.
        if (LeaderSquadFormation is { } formation
            && formation.CharactersIndicators.Any(static indicator => indicator.Character is not null))
        {
            formation.LinkCharacterComplete();
        }
    }

    /// <summary>
    /// Moves the soldiers of one waiting formation to its attack formation. An empty squad returns
    /// early, before the attack formation is requested.
    /// </summary>
    public void ActivatePlayersBattleInSquadFormation(SquadFormation formation, float squadRadius)
    {
        var squad = _players.FindAll(unit => unit != PlayerMain && unit.SquadFormation == formation);
        if (squad.Count == 0)
            return;

        var attackFormation = formation.GetAttackSquadFormation();
        foreach (var unit in squad)
        {
            unit.SetCanBeAttacked(true);
            formation.FreeIndicator(unit);
            Join(attackFormation, unit);
            // From here on, ReAssignPlayerPosition no longer sends the soldier back to the waiting
            // formation.
            unit.SetSquadFormation(null);
        }

        attackFormation.LinkCharacterComplete();
        attackFormation.SetAgentRadius(squadRadius);
    }

    public void ActivateAllEnemies()
    {
        HasBattleBegun = true;
        foreach (var enemy in _enemies)
        {
            enemy.SetCanBattle(true);
            enemy.SetCanBeAttacked(true);
        }
    }

    /// <summary>
    /// Sends waiting soldiers to their places again. The target is a transform, so its current
    /// position is read at the time of the call.
    /// </summary>
    public void ReAssignPlayerPosition(SquadFormationBase formation)
    {
        foreach (var unit in _players)
        {
            if (unit.SquadFormation != formation
                || unit.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET) is not { } squadTarget)
            {
                continue;
            }

            // The unit may have been deactivated after it had arrived.
            EnableCharacterLogic(unit, addToLists: false);
            unit.Agent?.SetDestination(squadTarget.Position);
        }
    }

    /// <summary>
    /// With removeFromLists false, the unit still counts for its side. LoseBattle depends on this,
    /// as it loops over the lists, which mustn't change meanwhile. Animators stay enabled, so
    /// animations can still play.
    /// </summary>
    public void DisableCharacterLogic(CharacterView character, bool removeFromLists)
    {
        if (removeFromLists)
            RemoveCharacterFromLogic(character);
        SetAgentEnabled(character, false);
        character.Animator?.SetFloat(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0);
        character.GraphRunner?.Stop();
    }

    /// <summary>
    /// Accepts null or a destroyed unit and does nothing then. A graph that is already started is
    /// left alone.
    /// </summary>
    public void EnableCharacterLogic(CharacterView? character, bool addToLists)
    {
        if (!character.Exists())
            return;

        if (addToLists)
            AddToLists(character);
        SetAgentEnabled(character, true);
        foreach (var animator in character.Animators)
            animator.Enabled = true;
        if (character.GraphRunner is { IsStarted: false } graph)
            graph.Start();
    }

    /// <summary>
    /// Adding a unit twice has no effect, and the return event is raised only if the unit was
    /// really added.
    /// </summary>
    public void AddToLists(CharacterView character)
    {
        if (SideOf(character).Contains(character))
            return;

        SideOf(character).Add(character);
        _onReturnCharacter.OnNext(character);
    }

    /// <summary>
    /// Only halts the graph; unlike DisableCharacterLogic, it leaves the agent and the collider as
    /// they are.
    /// </summary>
    public void PauseAi(CharacterView character, bool isActing)
    {
        if (isActing)
        {
            character.GraphRunner?.Start();
            return;
        }

        character.GraphRunner?.Pause();
        character.Animator?.SetFloat(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0);
    }

    public void DisableAnimators(CharacterView character)
    {
        foreach (var animator in character.Animators)
            animator.Enabled = false;
    }

    /// <summary>
    /// A win needs both lists empty: enemy units and enemy target buildings. The flag is set before
    /// the signal, so a handler that calls this again can't fire a second one.
    /// </summary>
    public void CheckBattleComplete()
    {
        if (IsBattleDecided || _enemies.Count > 0 || targetBuildingProvider.GetEnemyTarget(isEnemy: true).Count > 0)
            return;

        IsBattleDecided = true;
        signalBus.Fire(new SignalBattleComplete(IsWin: true));
    }

    /// <summary>
    /// Only freezes both sides and sends no signal. The signal for a defeat comes from
    /// OnPlayerDied.
    /// </summary>
    public void LoseBattle()
    {
        IsBattleDecided = true;
        foreach (var unit in _players.Concat(_enemies))
        {
            unit.SetCanBeAttacked(false);
            unit.SetCanBattle(false);
            DisableCharacterLogic(unit, removeFromLists: false);
        }
    }

    /// <summary>
    /// Deals each enemy damage equal to its current health. The loop runs over a copy because dying
    /// enemies leave the list. As there is no attacker, OnCharacterDamaged ignores these hits.
    /// </summary>
    public void KillAllEnemies()
    {
        foreach (var enemy in _enemies.ToArray())
            enemy.ApplyDamage(new DamageData(enemy.Health.Value, Damaging: null), isBaseTarget: true);
    }

    public void StartPlayVictoryAnimationLoopPlayers()
    {
        _victoryTime = loop.Clock.Time;
        foreach (var soldier in _players.Where(unit => unit != PlayerMain))
        {
            // The graph stops before the path is reset, so that no task can send the soldier off
            // again.
            soldier.GraphRunner?.Stop();
            soldier.Agent?.ResetPath();
            soldier.CurrentNormalizedSpeed = 0;
            soldier.Animator?.SetFloat(BlackBoardNames.CURRENT_NORMALIZED_SPEED, 0);
            loop.Timers.After(CheerDelay, soldier.PlayVictoryAnimationLoop).EndWith(soldier);
        }
    }

    /// <summary>
    /// Call this after the fallen unit has left its list, or the unit itself would still count as a
    /// survivor.
    /// </summary>
    public void CheckSquadDefeated(Squad? squad, bool isEnemy)
    {
        var side = isEnemy ? _enemies : _players;
        if (!squad.Exists() || side.Exists(unit => unit.Squad == squad) || HasInfirmary(squad))
            return;

        signalBus.Report("squad_defeated", ("squad_name", squad.Object.Name));
    }

    /// <summary>
    /// The pending timer is dropped first in both cases, so waving can't start after it was turned
    /// off. Waving begins only when the appearing clip has ended.
    /// </summary>
    public void ShowBotsWaving(bool isWaving, CharacterView bot)
    {
        bot.ZindleAnimatorTween?.Dispose();
        bot.ZindleAnimatorTween = null;
        if (!isWaving)
        {
            EnableCharacterLogic(bot, addToLists: false);
            bot.Animator?.SetBool(AnimationHelper.Waving, false);
            return;
        }

        DisableCharacterLogic(bot, removeFromLists: false);
        bot.Clips.Play(UnitAnimations.Show);
        bot.ZindleAnimatorTween = loop.Timers.AfterUnscaled(bot.Clips.Seconds(UnitAnimations.Show),
            () => bot.Animator?.SetBool(AnimationHelper.Waving, true)).EndWith(bot);
    }

    /// <summary>Whether there is still an infirmary that revives fallen units of the squad.</summary>
    private bool HasInfirmary(Squad squad)
    {
        using var _ = buildingsProvider.GetSquadRepairBuildings(out var repairs);
        return repairs.Exists(repair => repair.BuildingSquadRepair.Data.Squad == squad);
    }

    private static void SetAgentEnabled(CharacterView character, bool isEnabled)
    {
        if (character.Agent is { } agent)
        {
            agent.IsParked = false;
            agent.Enabled = isEnabled;
        }

        character.Get<CapsuleCollider>()?.Enabled = isEnabled;
    }

    /// <summary>
    /// The flag tells ActivatePlayersBattleNonSquadFormation that this unit is already marching.
    /// After the last unit has joined, the caller has to call LinkCharacterComplete.
    /// </summary>
    private static void Join(MarchingFormation formation, CharacterView unit)
    {
        formation.SetIndicator(unit);
        formation.LinkCharacter(unit);
        unit.Blackboard.Set(BlackBoardNames.HAS_LEADER_SQUAD_FORMATION, true);
    }

    /// <summary>
    /// Only hits by an existing unit on one that can be attacked count. The indicator is for the
    /// hero's hits, while the victim's side is called to help against any attacker.
    /// </summary>
    private void OnCharacterDamaged(CharacterView character, DamageData data)
    {
        if (data.Damaging is not CharacterView attacker || !attacker.Exists() || !character.CanBeAttacked())
            return;

        if (attacker == PlayerMain)
            signalBus.Fire(new SignalShowSingleDamageIndicator(data, character.Transform.Position));
        Comrades.CallForHelp(SideOf(character), character, attacker);
    }

    /// <summary>
    /// The reward needs the unit's position, so it is dropped before Deactivate, which may destroy
    /// the unit. Both checks follow the removal because they look at the list of enemies.
    /// </summary>
    private void OnEnemyDied(CharacterView enemy)
    {
        DropReward(enemy);
        RemoveCharacterFromLogic(enemy);
        CheckSquadDefeated(enemy.Squad, isEnemy: true);
        Deactivate(enemy);
        CheckBattleComplete();
    }

    /// <summary>
    /// The hero's death is a defeat. A soldier drops a reward unless the death was his own doing.
    /// </summary>
    private void OnPlayerDied(CharacterView unit, bool isDeathSelf)
    {
        if (unit.IsMainPlayer)
            signalBus.Fire(new SignalBattleComplete(IsWin: false));
        else if (!isDeathSelf)
            DropReward(unit);

        RemoveCharacterFromLogic(unit);
        LeaderSquadFormation?.FreeIndicator(unit);
        Deactivate(unit);
        // Also true for an empty list, so the signal is sent whether the hero is the last one left
        // or nobody is.
        if (_players.TrueForAll(other => other == PlayerMain))
            signalBus.Fire<SignalPlayersSoldiersOver>();
    }

    /// <summary>
    /// With an infirmary for its squad, the unit is only hidden, so that RespawnCharacter can bring
    /// it back. The death event comes first, while subscribers can still use the unit.
    /// </summary>
    private void Deactivate(CharacterView unit)
    {
        DisableCharacterLogic(unit, removeFromLists: false);
        _onDeathCharacter.OnNext(unit);
        if (unit.Squad is { } squad && HasInfirmary(squad))
            unit.Object.Active = false;
        else
            PoolController.DestroyCharacter(unit);
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundCharacterDeath));
    }
}
