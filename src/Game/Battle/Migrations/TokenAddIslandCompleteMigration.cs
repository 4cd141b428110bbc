using Game.App;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.World;
using Migration;

namespace Game.Battle;

/// <summary>Gives the player tokens for islands that were completed before they gave any. Each island only counts once.</summary>
public sealed class TokenAddIslandCompleteMigration : ABalanceMigrationStrategy
{
    private const int AllStars = 3;

    [Inject]
    private readonly GameData _gameData = null!;

    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    [Inject]
    private readonly ISceneController _sceneController = null!;

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly SignalBus _signalBus = null!;

    public required CurrencyData TokenCurrencyData { get; init; }

    public override string HelpDescription => "Add tokens for complete islands";

    public override void Migrate(MigrationEventArgs args)
    {
        var paid = _gameDataController.CurrentGameData.AddedTokenIslands;
        var islands = _gameData.GetDataBase<IslandsData>();
        var total = Enumerable.Range(0, _sceneController.CurrentLevelIndex).Where(paid.Add)
            .SelectMany(island => islands.GetRewardByStarsCount(island, AllStars))
            .Where(reward => reward.IsEquivalent(TokenCurrencyData)).Sum(static reward => reward.Amount);
        if (total == 0)
            return;
        _currencyController.AddCurrency(new CurrencyAmount(TokenCurrencyData, total));
        _signalBus.Fire<SignalSaveGame>();
    }
}
