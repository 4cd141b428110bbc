/*
 * Counts battle results and early gains in the current saved record, for missions to read later.
 * Initialize subscribes to battle, travel and currency events, and the handlers change the record
 * in memory without firing a save signal themselves.
 */
using Game.Battle;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>
/// Missions live at home. What happens on an island, and what comes in before the mission has begun, is noted for them in
/// the saved game.
/// </summary>
public sealed class MissionNotes(SignalBus signalBus, IMissionsController missions, IBattleController battles,
    ICurrencyController currencies, IGameDataController gameDataController, GameData gameData) : IInitialize
{
    private GameDataVo Record => gameDataController.CurrentGameData;

    public void Initialize()
    {
        signalBus.Subscribe<SignalBattleComplete>(battle =>
        {
            if (battle.IsWin)
                NoteVictory();
            else if (Record.MissionAnalyticsData is { } counted)
                counted.HeroDeathCount++;
        });
        battles.OnTravelLose.Subscribe(_ =>
        {
            if (Record.MissionAnalyticsData is { } counted)
                counted.DeathCount++;
        });
        // The filter runs at each gain, not once at subscription, so gains stop counting as soon
        // as a mission is current.
        currencies.OnCurrencyAdd.Where(_ => missions.CurrentMission is null).Subscribe(NoteGain);
    }

    private void NoteVictory()
    {
        if (Record.MissionAnalyticsData is { } counted)
            counted.CastleCount++;
        if (Record.MissionProgress?.MissionType == MissionTypes.WinBattleXTimes)
            Record.MissionBattleWinCount++;
    }

    private void NoteGain(CurrencyAmount gain)
    {
        var rows = gameData.GetDataBase<MissionsData>().MissionsDatas;
        // An index past the last row gives null, which fails the pattern too. The tutorial variant
        // is a different string and isn't noted.
        if (rows.ElementAtOrDefault(Record.MissionIndex) is not { MissionType: MissionTypes.GetXResOfTypeY })
            return;
        var noted = Record.LastRewardCurrenciesInBattleForMissions;
        // A currency not noted yet starts from 0: gains of 5 and then 3 leave 8.
        noted[gain.Id] = noted.GetValueOrDefault(gain.Id) + gain.Amount;
    }
}
