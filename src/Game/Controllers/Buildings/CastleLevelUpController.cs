using Engine.Composition;
using Engine.Loop;
using Game.Dao;
using Game.Dto;
using Game.Services.Players;
using Game.Signals;
using ProjectContext;
using R3;

namespace Game.Controllers.Buildings;

public interface ICastleLevelUpController
{
    /// <summary>The player still has to be shown a level that he has reached.</summary>
    bool HasLevelUp();
}

/// <summary>
/// Keeps the levels that the player has reached until the home base has celebrated them: what each one opens and raises
/// there comes with its popup.
/// </summary>
public sealed class CastleLevelUpController(SignalBus signalBus, IPlayerService playerService,
    ISceneController sceneController, GameLoop loop)
    : ICastleLevelUpController, ISetLoadedData, IInitialize, IDisposable
{
    /// <summary>Who comes home sees it first.</summary>
    private const float AfterComingHome = 2;

    private readonly CompositeDisposable _disposables = [];
    private GameDataVo? _record;

    public void Initialize() => playerService.OnLevelUp.Subscribe(CastleLevelUp).AddTo(_disposables);

    public void Dispose() => _disposables.Dispose();

    public bool HasLevelUp() => _record?.LevelUpRaw.Count > 0;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        _record = record;
        if (HasLevelUp())
            loop.Timers.After(AfterComingHome, Announce, unscaled: true).AddTo(_disposables);
    }

    private void CastleLevelUp(int level)
    {
        // Saved at home as well: the game may be closed before the popup is.
        _record?.LevelUpRaw.Add(level);
        signalBus.Fire<SignalSaveGame>();
        Announce();
    }

    private void Announce()
    {
        if (HasLevelUp() && !sceneController.IsTravelLevel)
            signalBus.Fire(new SignalUpgradeCastleLevelUpRaw([.. _record!.LevelUpRaw]));
    }
}
