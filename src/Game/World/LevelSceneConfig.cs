/*
 * Hands a level scene's settings to the game logic and gives new players their first currencies.
 * OnStart puts this object into the scene data and makes sure that the game logic scene is loaded
 * beside the level. The currencies wait for SignalLevelPrepareComplete, which is fired when the
 * opening of the level ends.
 */
using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Saves;
using Game.Tables;

namespace Game.World;

/// <summary>Provides the data of a level to the services. Each level scene has one.</summary>
public sealed class LevelSceneConfig : InjectedSceneComponent
{
    private ICurrencyController _currencyController = null!;
    private IGameDataController _gameDataController = null!;

    public SceneLoadedDto SceneLoadedData { get; init; } = new();

    /// <summary>Currencies that new players get in the first level that they start.</summary>
    public IReadOnlyList<CurrencyAmount> StartingResources { get; init; } = [];

    /// <summary>Whether the level explains how to move.</summary>
    public bool IsTutorialScene { get; init; }

    public bool ShouldOverrideSpawnPoint { get; init; }

    public OverrideSpawnPointStruct OverrideSpawnPointStruct { get; init; }

    public void Construct(SignalBus signalBus, ICurrencyController currencyController,
        IGameDataController gameDataController)
    {
        _currencyController = currencyController;
        _gameDataController = gameDataController;
        signalBus.Subscribe<SignalLevelPrepareComplete>(GiveStartingResources).EndWith(this);
    }

    protected override void OnStart()
    {
        // Set before the load below, so the reference is there when the logic scene starts.
        SceneLoadedData.LevelSceneConfig = this;
        if (Loop.Stage.Scenes.All(static scene => scene.Name != PrefsKeys.GameLogicSceneName))
            Loop.Stage.Load(PrefsKeys.GameLogicSceneName, SceneMode.Add);
    }

    private void GiveStartingResources()
    {
        var savedLevel = _gameDataController.CurrentGameData.LevelVo;
        if (savedLevel.CheckStartCurrencies)
            return;

        // The mark is in the saved game, so the gift isn't repeated when a level starts again. It
        // is set even if the list is empty, and before the first currency is added, so whatever
        // reacts to the currencies already finds it.
        savedLevel.CheckStartCurrencies = true;
        foreach (var amount in StartingResources)
            _currencyController.AddCurrency(amount, playSound: false, skipSendAnalytics: true);
    }
}
