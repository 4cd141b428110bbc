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
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly SignalBus _signalBus = null!;

    public required CurrencyData TokenCurrencyData { get; init; }

    public override string HelpDescription => "Add tokens for complete islands";

    public override void Migrate(MigrationEventArgs args)
    {
        var record = _gameDataController.CurrentGameData;
        var islands = _gameData.GetDataBase<IslandsData>();

        // The scene controller's index starts again at 0 when all islands are completed. The saved one can be too high, if it
        // comes from a later version with more islands.
        var completedCount = Math.Min(record.LastLevelIndex, islands.TableData.Count);
        var tokens = 0L;
        for (var island = 0; island < completedCount; island++)
        {
            var isNew = record.AddedTokenIslands.Add(island);
            if (!isNew)
                continue;

            tokens += islands.GetRewardByStarsCount(island, AllStars)
                .Where(reward => reward.IsEquivalent(TokenCurrencyData)).Sum(static reward => reward.Amount);
        }

        if (tokens == 0)
            return;

        _currencyController.AddCurrency(new CurrencyAmount(TokenCurrencyData, tokens));
        _signalBus.Fire<SignalSaveGame>();
    }
}
