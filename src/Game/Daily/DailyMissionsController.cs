/*
 * Runs the daily missions and the chests that their points unlock. At each level start with the
 * feature active, CreateMissions rebuilds the missions from the table and restores their progress
 * from the saved state, which it first replaces if the reset date has come. From then on, mission
 * events write progress back through SaveMissionState. Claimed missions add points, and chests
 * compare their threshold with that sum. Everything that must survive a restart is in State; the
 * mission list is only its live counterpart.
 */
using Game.App;
using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Daily;

/// <inheritdoc/>
public sealed class DailyMissionsController(
    SignalBus signalBus,
    GameData gameData,
    ITimeProvider timeProvider,
    IMissionsController missionsController,
    RewardBundles rewardBundles,
    ILocalizationProvider localizationProvider,
    IFeatureUnlockController featureUnlockController,
    IGameDataController gameDataController)
    : IDailyMissionsController, IInitialize, IDisposable
{
    private readonly Subject<Unit> _onReset = new();
    private readonly List<Mission> _missions = [];
    private (string Id, int Points)[]? _chests;
    private IDisposable? _languageSubscription;

    public Observable<Unit> OnReset => _onReset;

    /// <summary>
    /// Follows the stored reset time, so it changes when CreateMissions sets a new one, not by
    /// itself at midnight.
    /// </summary>
    public int Day => DateOnly.FromDateTime(State.ResetTime).DayNumber;

    private DailyMissionsData Table => gameData.GetDataBase<DailyMissionsData>();

    /// <summary>
    /// Goes through CurrentGameData on each access, so code here sees a replaced state at once.
    /// Don't keep the object across CreateMissions or Reset.
    /// </summary>
    private DailyMissionsDto State
    {
        get => gameDataController.CurrentGameData.DailyMissions;
        set => gameDataController.CurrentGameData.DailyMissions = value;
    }

    private bool IsActive => featureUnlockController.IsFeatureActive(EFeatureUnlockType.DailyMissions);

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelStart>(() =>
        {
            SaveIsActive();
            if (IsActive)
                CreateMissions();
        });
        _languageSubscription = localizationProvider.OnChangeLanguage.Subscribe(_ =>
        {
            // Missions hold their caption template, so existing ones need it set again in the new
            // language.
            foreach (var mission in _missions)
                mission.SetCaptionTemplate(missionsController.GetMissionCaption(mission));
        });
    }

    public void Dispose()
    {
        DisposeMissions();
        _languageSubscription?.Dispose();
    }

    /// <summary>
    /// This is the live list, which CreateMissions clears and refills. Copy it before doing
    /// anything in a loop that could rebuild the missions.
    /// </summary>
    public IReadOnlyList<Mission> GetMissions() => _missions;

    public void SaveMissionState(Mission mission)
    {
        var state = GetOrCreateState(mission);
        state.Progress = mission.GetProgressValue();
        state.IsClaim = mission.IsClaim();
        signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>
    /// Only reports the time. Once it returns false, the old progress still stays until
    /// CreateMissions or Reset runs.
    /// </summary>
    public bool HasLeftTime(out TimeSpan leftTime)
    {
        leftTime = State.ResetTime - timeProvider.UtcNow;
        return leftTime > TimeSpan.Zero;
    }

    /// <summary>
    /// Replaces the state first, so that points, claims and opened chests are gone when
    /// CreateMissions restores progress. Observers are told last and can already read the new
    /// missions.
    /// </summary>
    public void Reset()
    {
        State = new DailyMissionsDto();
        CreateMissions();
        _onReset.OnNext(Unit.Default);
    }

    /// <summary>
    /// The position in this list identifies a chest in ChestApplyIndex. Reordering, inserting or
    /// removing table rows therefore shifts which chests count as opened in an existing state.
    /// </summary>
    public IReadOnlyList<(string Id, int Points)> GetChestsSequenceWithPoint() => _chests ??=
        [.. Table.TableData.Where(static row => row is { ChestSequence.Length: > 0, Points: > 0 })
            .Select(static row => (row.ChestSequence, row.Points))];

    public RewardsListWithLootCollection? GetRewardListWithCollectionById(string chestId) =>
        Table.DailyRewardListById.GetValueOrDefault(chestId);

    public void ApplyMissionRewardChest(string itemChestId, RewardsListItem rewardsListItem, int itemChestIndex)
    {
        // Recording the index before granting makes a second call for the same chest end here
        // without a reward. The key is the index, so one chest id may occur several times in the
        // sequence.
        if (!State.ChestApplyIndex.TryAdd(itemChestIndex, itemChestId))
        {
            Log.Error($"DailyMissionsController ApplyDailyRewardChest itemChestIndex = {itemChestIndex} already applied");
            return;
        }

        rewardBundles.Grant(rewardsListItem);
        signalBus.Fire<SignalSaveGame>();
    }

    public bool HasApplyMissionRewardChest(int itemChestIndex) => State.ChestApplyIndex.ContainsKey(itemChestIndex);

    public int GetAccumulatedPoints() => State.AccumulatedPoints;

    public void Claim(Mission mission)
    {
        // The cast drops fractions: 7.9 points count as 7. SaveMissionState then copies
        // mission.IsClaim(), so the mission must already be marked as claimed when this is called.
        State.AccumulatedPoints += (int)mission.GetPoints();
        SaveMissionState(mission);
    }

    public float GetProgress()
    {
        // Measured against the most expensive chest: with chests at 20, 50 and 100, 50 points give
        // 0.5. More points than the maximum give a value above 1. DefaultIfEmpty is needed because
        // Max throws on an empty sequence.
        var maxPoints = GetChestsSequenceWithPoint().Select(static chest => chest.Points).DefaultIfEmpty(0).Max();
        return maxPoints > 0 ? (float)State.AccumulatedPoints / maxPoints : 0;
    }

    public bool HasAttention()
    {
        if (!IsActive || _missions.Count == 0)
            return false;

        return _missions.Any(static mission => mission.IsComplete && !mission.IsClaim()) || HasReadyChest();
    }

    /// <summary>
    /// Creates the missions immediately instead of waiting for the next level start.
    /// </summary>
    public void ActivateFeature()
    {
        SaveIsActive();
        CreateMissions();
    }

    /// <summary>Saves whether the feature is active. Islands can't determine that, as it depends on a building.</summary>
    private void SaveIsActive()
    {
        gameDataController.CurrentGameData.DailyMissionsActive = IsActive;
        signalBus.Fire<SignalSaveGame>();
    }

    private bool HasReadyChest()
    {
        var chests = GetChestsSequenceWithPoint();
        for (var i = 0; i < chests.Count; i++)
        {
            if (!HasApplyMissionRewardChest(i) && chests[i].Points <= State.AccumulatedPoints)
                return true;
        }

        return false;
    }

    private void CreateMissions()
    {
        DisposeMissions();
        var now = timeProvider.UtcNow;

        // Only compares the dates: the reset time is up to a minute after midnight, and a level that starts before it would
        // postpone it by a day.
        if (now.Date >= State.ResetTime.Date)
            State = new DailyMissionsDto();

        foreach (var row in Table.MissionsDatas)
        {
            // Rows without a type are skipped, and a mission that can't be created is left out
            // without stopping the others.
            if (row.MissionType.Length > 0 && CreateMission(row) is { } mission)
                _missions.Add(mission);
        }

        // Must come after the state may have been replaced above, or the new state would lack its
        // reset time.
        State.ResetTime = now.AddMinutes(timeProvider.GetResetTimeMinute(now));
        signalBus.Fire<SignalSaveGame>();
    }

    private Mission? CreateMission(MissionData row)
    {
        if (missionsController.CreateMission(row) is not { } mission)
        {
            Log.Error($"mission == null {row.MissionType}; number = {row.Number}");
            return null;
        }

        // Subscribed before Initialize and SetProgress, so that errors reported during these steps
        // are logged.
        mission.OnCompleteWithError.Subscribe(error => Log.Error(
            $"CompleteMissionWithError number: {row.Number}; error : {error}"));
        mission.Initialize();

        // Arrows for all daily missions at once would be confusing.
        mission.ShowIndicator(false);

        var state = GetOrCreateState(mission);
        // A mission can already be complete after Initialize; the saved progress is then not
        // applied.
        if (!mission.IsComplete)
            mission.SetProgress(state.Progress);
        // Checked after restoring, since that step can also cause an error. The saved entry stays
        // in State.
        if (mission.HasError || !mission.IsPossible)
        {
            mission.Dispose();
            return null;
        }

        mission.SetClaim(state.IsClaim);

        // Subscribe only after the progress was restored, so that it isn't saved again.
        mission.OnComplete.Subscribe(SaveMissionState);
        mission.OnUpdateProgress.Subscribe(SaveMissionState);
        return mission;
    }

    /// <summary>
    /// Progress is stored under the mission's number, so renumbering a table row detaches it from
    /// its saved progress. A new entry is added to State immediately, and callers can change it in
    /// place.
    /// </summary>
    private DailyMissionProgressDto GetOrCreateState(Mission mission)
    {
        if (State.MissionsStates.TryGetValue(mission.MissionData.Number, out var state))
            return state;

        state = new DailyMissionProgressDto();
        State.MissionsStates.Add(mission.MissionData.Number, state);
        return state;
    }

    private void DisposeMissions()
    {
        foreach (var mission in _missions)
            mission.Dispose();
        _missions.Clear();
    }
}
