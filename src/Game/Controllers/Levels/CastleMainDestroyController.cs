using Engine.Composition;
using Engine.Loop;
using Game.Controllers.Characters;
using Game.Signals;

namespace Game.Controllers.Levels;

/// <summary>Where the main castle of an island falls, the battle is over: all enemies fall with it.</summary>
public sealed class CastleMainDestroyController(SignalBus signalBus, ICharactersController charactersController,
    GameLoop loop) : IInitialize, IDisposable
{
    private const float CelebrationSeconds = 3;

    private TimedCall? _end;

    public void Initialize() => signalBus.Subscribe<SignalBuildingCastleMainDestroy>(signal => Fall(signal.Entity));

    public void Dispose() => _end?.Kill();

    private void Fall(GameEntity castle)
    {
        castle.BuildingView.BuildingView.Object.Active = false;
        signalBus.Fire(new SignalPlaySoundFx(castle.CastleMainLevel.Data.SoundVictory));
        charactersController.StartPlayVictoryAnimationLoopPlayers();
        castle.IsDestroyed = true;
        foreach (var enemy in charactersController.Enemies.ToList())
            enemy.DeathSelf();
        _end = loop.Timers.After(CelebrationSeconds, SendSoldiersOff, unscaled: true);
    }

    private void SendSoldiersOff()
    {
        foreach (var soldier in charactersController.Players.Where(player => player != charactersController.PlayerMain).ToList())
        {
            // Celebrating has stopped his mind, and he needs it to fall.
            charactersController.PauseAi(soldier, true);
            soldier.DeathSelf();
        }
    }
}
