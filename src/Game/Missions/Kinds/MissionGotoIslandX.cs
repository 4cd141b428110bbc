using Game.Guide;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// Free islands until this one is the next. Whoever was beaten there is shown where his hero gets stronger.
/// </summary>
[Kind(MissionTypes.GotoIslandX, To.Number)]
public sealed class MissionGotoIslandX(ISceneController sceneController, ShipToIslands ship,
    IGameDataController gameDataController, ICharactersController charactersController, HeroTraining training,
    IUpgradeSequenceController upgrades, IUiIndicatorService indicators) : CountingMission
{
    private readonly MissionLights _lights = new(indicators);

    private bool IsBeaten =>
        gameDataController.CurrentGameData.CompleteLevelStarsCount.ContainsKey(sceneController.CurrentLevelIndex);

    // The islands themselves are the progress.
    public override void SetProgress(float progress)
    {
    }

    protected override void Begin()
    {
        _lights.AddTo(Disposable);
        sceneController.OnChangeCurrentLevelIndex.Subscribe(_ => Check()).AddTo(Disposable);
        CreateIndicator(ship.Find());
        Check();
        if (IsComplete || !IsBeaten)
            return;
        Observable.Merge(upgrades.OnCharacterUpgrade.AsUnitObservable(), upgrades.OnStartTimer.AsUnitObservable(),
                CurrencyController.OnCurrencyChangeSequenceComplete,
                // The hero may come after his task.
                charactersController.OnCreateCharacter.AsUnitObservable())
            .Subscribe(_ => LightTraining()).AddTo(Disposable);
        LightTraining();
    }

    private void Check()
    {
        // Who has sailed ahead of his tasks may have begun with the first island again.
        var fought = gameDataController.CurrentGameData.CompleteLevelStarsCount.Keys;
        Count = Math.Max(sceneController.CurrentLevelIndex, fought.DefaultIfEmpty().Max());
        Report();
    }

    /// <summary>The window's door, and in it what he can have now.</summary>
    private void LightTraining()
    {
        string[] ready =
        [
            .. training.Lines
                .Where(line => line.Type is EUpgradeSequenceType.Damage or EUpgradeSequenceType.Health
                    && (training.CanBuy(line) || training.TimeOf(line.Type) is { Left: 0 }))
                .Select(static line => $"{line.Type}"),
        ];
        _lights.Show(ready.Length == 0 ? [] : [$"{EFeatureUnlockType.CharUpgrades}", .. ready]);
    }
}
