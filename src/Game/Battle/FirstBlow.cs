using System.Numerics;
using Engine.Composition;
using Engine.Loop;
using Engine.Scenes;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>
/// Nobody fights in secret: the horn sounds by itself as soon as a raider sees the hero, or anybody is struck.
/// </summary>
public sealed class FirstBlow(SignalBus signalBus, ISceneController sceneController, ICharactersController charactersController,
    ITargetBuildingProvider buildings, IUiBattleActivateViewPresenter battle, GameLoop loop) : IInitialize, IDisposable
{
    private const double SecondsBetween = 0.3;

    /// <summary>Units within which nobody overlooks him. Where he lands and musters his men they are farther away.</summary>
    private const float Near = 4;

    private TimedCall? _watch;

    public void Initialize()
    {
        // Nobody can move before.
        if (sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalLevelPrepareComplete>(() => _watch = loop.Timers.Every(SecondsBetween, Watch));
    }

    public void Dispose() => _watch?.Kill();

    /// <summary>It would sound if the hero came there.</summary>
    public bool SoundsAt(Vector3 place) => !charactersController.HasBattleBegun
        && (charactersController.Enemies.Any(enemy => Sees(enemy, place)) || IsAtTower(place));

    private void Watch()
    {
        var muster = loop.Stage.Find<StartBattleTriggerZone>();
        if (!charactersController.HasBattleBegun)
        {
            var hero = charactersController.PlayerMain;
            var lookouts = hero.Exists()
                ? charactersController.Enemies.Where(enemy => Sees(enemy, hero.Transform.Position)).ToList() : [];
            if (lookouts.Count == 0 && !IsAnybodyStruck() && !(hero.Exists() && IsAtTower(hero.Transform.Position)))
                return;
            battle.BattleActivateLogic();
            muster?.Activate();
            lookouts.ForEach(static enemy => enemy.SetAnimatorTrigger("jeer"));
        }

        // There is nothing more to begin.
        battle.Close();
        muster?.TriggerZone.Show(false);
        _watch?.Kill();
    }

    private bool IsAnybodyStruck() =>
        charactersController.Players.Concat(charactersController.Enemies).Any(static unit => unit.Health.Value < unit.MaxHealth)
        || buildings.GetEnemyTarget(isEnemy: true).Exists(static building => building.CurrentHealth < building.MaxHealth);

    /// <summary>Behind a wall they feel safe, but not on it.</summary>
    private static bool Sees(CharacterView enemy, Vector3 place) => IsNear(enemy, place) && (enemy.IsTowerCharacter
        || CharactersHelper.HasPath(enemy.Transform.Position, place, CharactersHelper.GetPathMaskWalkable));

    private bool IsAtTower(Vector3 place) =>
        buildings.GetBuildingsAttack(isEnemy: true).Exists(tower => IsNear(tower, place));

    private static bool IsNear(SceneComponent enemy, Vector3 place) =>
        CharactersHelper.FlatDistance(enemy.Transform.Position, place) < Near;
}
