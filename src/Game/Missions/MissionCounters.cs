/*
 * Keeps running totals of battles and received currencies in the saved game, fed by the
 * subscriptions that Initialize makes. Only the currency handler requires that there is no current
 * mission; battle results count either way. The analytics counters are skipped while the save has
 * no analytics data.
 */
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// Counts victories and received currencies in the saved game while no mission is running: on islands, and before a mission
/// starts.
/// </summary>
public sealed class MissionCounters(
    SignalBus signalBus,
    IMissionsController missionsController,
    IBattleController battleController,
    ICurrencyController currencyController,
    IGameDataController gameDataController,
    GameData gameData) : IInitialize
{
    private GameDataVo Record => gameDataController.CurrentGameData;

    public void Initialize()
    {
        signalBus.Subscribe<SignalBattleComplete>(battle =>
        {
            if (battle.IsWin)
                CountVictory();
            else if (Record.MissionAnalyticsData is { } analytics)
                analytics.HeroDeathCount++;
        });
        battleController.OnTravelLose.Subscribe(_ =>
        {
            if (Record.MissionAnalyticsData is { } analytics)
                analytics.DeathCount++;
        });
        currencyController.OnCurrencyAdd.Where(_ => missionsController.CurrentMission is null).Subscribe(CountReceivedCurrency);
    }

    private void CountVictory()
    {
        if (Record.MissionAnalyticsData is { } analytics)
            analytics.CastleCount++;
        // Without saved progress the type is null, so the comparison fails and the win isn't
        // counted towards a mission.
        if (Record.MissionProgress?.MissionType == MissionTypes.WinBattleXTimes)
            Record.MissionBattleWinCount++;
    }

    private void CountReceivedCurrency(CurrencyAmount amount)
    {
        var rows = gameData.GetDataBase<MissionsData>().MissionsDatas;
        // An index outside the table, such as after the last mission, gives null here, and the
        // method then returns without counting.
        var missionType = rows.ElementAtOrDefault(Record.MissionIndex)?.MissionType;
        if (missionType is not (MissionTypes.GetXResOfTypeY or MissionTypes.GetXResOfTypeYTutorial))
            return;

        // Amounts add up by currency id, whichever currency the mission wants: 30 and then 20 are
        // stored as 50.
        var receivedAmounts = Record.LastRewardCurrenciesInBattleForMissions;
        receivedAmounts[amount.Id] = receivedAmounts.GetValueOrDefault(amount.Id) + amount.Amount;
    }
}
