using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Daily;

/// <inheritdoc/>
public sealed class DailyMissionsController(SignalBus signalBus, GameData gameData, ITimeProvider timeProvider,
    IMissionsController missionsController, RewardBundles rewardBundles, ILocalizationProvider localizationProvider,
    IFeatureUnlockController featureUnlockController, IGameDataController gameDataController)
    : IDailyMissionsController, IInitialize, IDisposable
{
    private readonly Subject<Unit> _onReset = new();
    private readonly List<Mission> _missions = [];
    private (string Id, int Points)[]? _chests;
    private IDisposable? _language;

    public Observable<Unit> OnReset => _onReset;

    private DailyMissionsData Table => gameData.GetDataBase<DailyMissionsData>();

    private DailyMissionsDto Day
    {
        get => gameDataController.CurrentGameData.DailyMissions;
        set => gameDataController.CurrentGameData.DailyMissions = value;
    }

    private bool IsActive => featureUnlockController.IsFeatureActive(EFeatureUnlockType.DailyMissions);

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelStart>(() =>
        {
            NoteActive();
            if (IsActive)
                Build();
        });
        _language = localizationProvider.OnChangeLanguage.Subscribe(_ =>
        {
            foreach (var mission in _missions)
                mission.SetCaptionTemplate(missionsController.GetMissionCaption(mission));
        });
    }

    public void Dispose()
    {
        DropMissions();
        _language?.Dispose();
    }

    public IReadOnlyList<Mission> GetMissions() => _missions;

    public void SaveMissionState(Mission mission)
    {
        var state = StateOf(mission);
        (state.Progress, state.IsClaim) = (mission.GetProgressValue(), mission.IsClaim());
        signalBus.Fire<SignalSaveGame>();
    }

    public bool HasLeftTime(out TimeSpan leftTime)
    {
        leftTime = Day.ResetTime - timeProvider.UtcNow;
        return leftTime > TimeSpan.Zero;
    }

    public void Reset()
    {
        Day = new DailyMissionsDto();
        Build();
        _onReset.OnNext(Unit.Default);
    }

    public IReadOnlyList<(string Id, int Points)> GetChestsSequenceWithPoint() => _chests ??=
        [.. Table.TableData.Where(static row => row is { ChestSequence.Length: > 0, Points: > 0 })
            .Select(static row => (row.ChestSequence, row.Points))];

    public RewardsListWithLootCollection? GetRewardListWithCollectionById(string chestId) =>
        Table.DailyRewardListById.GetValueOrDefault(chestId);

    public void ApplyMissionRewardChest(string itemChestId, RewardsListItem rewardsListItem, int itemChestIndex)
    {
        if (!Day.ChestApplyIndex.TryAdd(itemChestIndex, itemChestId))
        {
            Log.Error($"DailyMissionsController ApplyDailyRewardChest itemChestIndex = {itemChestIndex} already applied");
            return;
        }

        rewardBundles.Grant(rewardsListItem);
        signalBus.Fire<SignalSaveGame>();
    }

    public bool HasApplyMissionRewardChest(int itemChestIndex) => Day.ChestApplyIndex.ContainsKey(itemChestIndex);

    public int GetAccumulatedPoints() => Day.AccumulatedPoints;

    public void Claim(Mission mission)
    {
        Day.AccumulatedPoints += (int)mission.GetPoints();
        SaveMissionState(mission);
    }

    public float GetProgress()
    {
        var most = GetChestsSequenceWithPoint().Select(static chest => chest.Points).DefaultIfEmpty(0).Max();
        return most > 0 ? (float)Day.AccumulatedPoints / most : 0;
    }

    public bool HasAttention() => IsActive && _missions.Count > 0
        && (_missions.Any(static mission => mission.IsComplete && !mission.IsClaim()) || HasReadyChest());

    public void ActivateFeature()
    {
        NoteActive();
        Build();
    }

    /// <summary>Islands have no buildings that could tell whether there are tasks.</summary>
    private void NoteActive()
    {
        gameDataController.CurrentGameData.DailyMissionsActive = IsActive;
        signalBus.Fire<SignalSaveGame>();
    }

    private bool HasReadyChest()
    {
        var chests = GetChestsSequenceWithPoint();
        for (var i = 0; i < chests.Count; i++)
        {
            if (!HasApplyMissionRewardChest(i) && chests[i].Points <= Day.AccumulatedPoints)
                return true;
        }

        return false;
    }

    private void Build()
    {
        DropMissions();
        var now = timeProvider.UtcNow;
        // That time lies somewhere in the first minute of its day.
        if (now.Date >= Day.ResetTime.Date)
            Day = new DailyMissionsDto();
        foreach (var row in Table.MissionsDatas)
        {
            if (row.MissionType.Length > 0 && Create(row) is { } mission)
                _missions.Add(mission);
        }

        Day.ResetTime = now.AddMinutes(timeProvider.GetResetTimeMinute(now));
        signalBus.Fire<SignalSaveGame>();
    }

    private Mission? Create(MissionData row)
    {
        if (missionsController.CreateMission(row) is not { } mission)
        {
            Log.Error($"mission == null {row.MissionType}; number = {row.Number}");
            return null;
        }

        mission.OnCompleteWithError.Subscribe(error => Log.Error(
            $"CompleteMissionWithError number: {row.Number}; error : {error}"));
        mission.Initialize();
        // Eight arrows at once would show the way to nothing.
        mission.ShowIndicator(false);
        var state = StateOf(mission);
        if (!mission.IsComplete)
            mission.SetProgress(state.Progress);
        if (mission.HasError || !mission.IsPossible)
        {
            mission.Dispose();
            return null;
        }

        mission.SetClaim(state.IsClaim);
        // Later than what was saved: that need not be saved again.
        mission.OnComplete.Subscribe(SaveMissionState);
        mission.OnUpdateProgress.Subscribe(SaveMissionState);
        return mission;
    }

    private DailyMissionProgressDto StateOf(Mission mission)
    {
        if (!Day.MissionsStates.TryGetValue(mission.MissionData.Number, out var state))
            Day.MissionsStates.Add(mission.MissionData.Number, state = new DailyMissionProgressDto());
        return state;
    }

    private void DropMissions()
    {
        foreach (var mission in _missions)
            mission.Dispose();
        _missions.Clear();
    }
}
