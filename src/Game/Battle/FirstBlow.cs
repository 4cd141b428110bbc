using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>
/// Raiders don't just stand there: whoever comes up to one has begun the battle, the hero or a man who couldn't wait, and so
/// has who shoots at them from afar.
/// </summary>
public sealed class FirstBlow(SignalBus signalBus, ISceneController sceneController, ICharactersController charactersController,
    ITargetBuildingProvider buildings, IUiBattleActivateViewPresenter battle, GameLoop loop) : IInitialize, IDisposable
{
    private const double SecondsBetween = 0.3;

    /// <summary>Units. Where the hero lands and musters his men they are farther away.</summary>
    private const float Near = 4;

    private TimedCall? _watch;

    public void Initialize()
    {
        // Nobody can move before.
        if (sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalLevelPrepareComplete>(() => _watch = loop.Timers.Every(SecondsBetween, Watch));
    }

    public void Dispose() => _watch?.Kill();

    private void Watch()
    {
        if (!charactersController.HasBattleBegun && (IsFaced() || IsStruck()))
            battle.BattleActivateLogic();
        if (charactersController.HasBattleBegun)
            _watch?.Kill();
    }

    /// <summary>Those on towers watch him fetch what lies before them.</summary>
    private bool IsFaced() => charactersController.Players.Any(man => man.Exists() && charactersController.Enemies.Any(
        enemy => !enemy.IsTowerCharacter
            && CharactersHelper.FlatDistance(enemy.Transform.Position, man.Transform.Position) < Near));

    private bool IsStruck() => charactersController.Enemies.Any(static enemy => enemy.Health.Value < enemy.MaxHealth)
        || buildings.GetEnemyTarget(isEnemy: true).Exists(static building => building.CurrentHealth < building.MaxHealth);
}
