/*
 * Runs the main missions one after another, from the row at the saved index. StartMission creates
 * the mission, and Begin replaces it if blocked, subscribes to it, restores its progress and shows
 * its card. Every ending passes through CompleteMission, which saves, waits for the panel and the
 * news queue, and then shows the reward or starts the next mission. HasMissionActiveReward is set
 * from the completion of a row until AdvanceIndex, so a restart in between resumes at the reward.
 */
using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Missions;

/// <inheritdoc/>
/// <remarks>
/// Main missions don't run on islands. A mission that can't be done yet is replaced by one that has to be completed first.
/// The original mission is tried again afterwards.
/// </remarks>
public sealed class MissionsController(
    SignalBus signalBus,
    MissionFactory missionFactory,
    GameData gameData,
    ISceneController sceneController,
    IUiMissionsViewPresenter missionsPanel,
    PresentationQueue presentationQueue,
    ILocalizationProvider localizationProvider,
    ICastleLevelUpController castleLevelUpController,
    IFirebaseDataController firebaseDataController,
    IGameDataController gameDataController,
    ICurrencyController currencyController,
    GoodsForTask goodsForTask,
    GameLoop loop)
    : IMissionsController, IInitialize, IDisposable
{
    /// <summary>Number of missions after the current one for which the player should keep his goods.</summary>
    public const int MissionsToSaveFor = 2;

    private readonly Subject<Mission> _onCurrentMissionChange = new();
    private readonly Subject<Mission> _onCurrentMissionComplete = new();
    private readonly Subject<Mission> _onCurrentMissionSkipped = new();
    private readonly Subject<Mission> _onShowMissionInfo = new();
    private readonly CompositeDisposable _disposables = [];

    /// <summary>The delayed start of the next mission. It replaces the previous one, as only one mission may run.</summary>
    private readonly SerialDisposable _delayedStart = new();

    /// <summary>The last mission that was complete before its card appeared. The player only gets its reward.</summary>
    private Mission? _missionWithoutCard;

    /// <summary>
    /// Still holds the finished mission until the next one starts, because TakeReward reads the
    /// reward from it. A value here therefore doesn't mean that the mission is running.
    /// </summary>
    public Mission? CurrentMission { get; private set; }

    public Observable<Mission> OnCurrentMissionChange => _onCurrentMissionChange;

    public Observable<Mission> OnCurrentMissionComplete => _onCurrentMissionComplete;

    public Observable<Mission> OnCurrentMissionSkipped => _onCurrentMissionSkipped;

    public Observable<Mission> OnShowMissionInfo => _onShowMissionInfo;

    private GameDataVo Record => gameDataController.CurrentGameData;

    private List<MissionData> Rows => gameData.GetDataBase<MissionsData>().MissionsDatas;

    /// <summary>
    /// Null once the index has passed the last row, which means that no mission is left.
    /// </summary>
    private MissionData? CurrentRow => Rows.ElementAtOrDefault(Record.MissionIndex);

    public void Initialize()
    {
        if (sceneController.IsTravelLevel || !gameData.missionsEnable)
            return;

        // With a level-up pending, the start is left to the castle signal below. If both signals
        // lead to a start, the second does nothing, because a mission is already current.
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            if (!castleLevelUpController.HasLevelUp())
                StartCurrentMission();
        });
        signalBus.Subscribe<SignalUpgradeCastleLevelUpRawComplete>(StartCurrentMission);
        missionsPanel.OnButtonGetReward.Subscribe(_ => ContinueAfterReward());
        localizationProvider.OnChangeLanguage.Subscribe(_ =>
        {
            if (CurrentMission is { } mission)
                mission.SetCaptionTemplate(GetMissionCaption(mission));
        }).AddTo(_disposables);
    }

    public void Dispose()
    {
        _disposables.Dispose();
        StopMission();
    }

    public Mission? CreateMission(MissionData missionData) => missionFactory.Create(missionData);

    public string GetMissionCaption(Mission mission) => missionFactory.GetCaption(mission);

    public PendingReward? TakeReward()
    {
        // AdvanceIndex clears this flag, so a second call for the same mission returns null and
        // the reward is paid once.
        if (!Record.HasMissionActiveReward)
            return null;

        // Only the saved index moves here. The next mission starts later, when the panel reports
        // its reward button.
        var reward = CurrentMission?.GetReward();
        AdvanceIndex();
        return currencyController.Give(reward);
    }

    /// <summary>
    /// This is -1 for an empty table. With 10 rows it is 9, while the current index becomes 10
    /// after the last mission.
    /// </summary>
    public int GetMaxMissionIndex() => Rows.Count - 1;

    public int GetCurrentMissionIndex() => Record.MissionIndex;

    public void ShowMissionIndicator(bool isVisible) => CurrentMission?.ShowIndicator(isVisible);

    public void ShowMissionUi()
    {
        missionsPanel.Show();
        ShowMissionIndicator(true);
    }

    public void HideMissionUi()
    {
        missionsPanel.Hide();
        ShowMissionIndicator(false);
    }

    public void SetNewMissionIndexDebug(int index)
    {
        // Has to come first, since StartCurrentMission returns at once while a mission is current.
        StopMission();
        Record.MissionIndex = index;
        Record.HasMissionActiveReward = false;
        Record.MissionAnalyticsData = null;
        // Otherwise a mission of the same type at the new index would take over this progress.
        Record.MissionProgress = null;
        signalBus.Fire<SignalSaveGame>();
        StartCurrentMission();
    }

    private void StopMission()
    {
        // Disposes the pending timer or queue entry, which could otherwise start a mission after
        // the stop.
        _delayedStart.Disposable = null;
        if (CurrentMission is { IsDispose: false } mission)
            mission.Dispose();
        CurrentMission = null;
    }

    private void StartCurrentMission()
    {
        if (sceneController.IsTravelLevel || CurrentMission is not null || CurrentRow is not { } row)
            return;

        if (!Record.HasMissionActiveReward)
        {
            // If the player has quit between a reward and the next card, the mission is still new.
            StartMission(row, isNew: Record.MissionIndex == 0 || Record.MissionAnalyticsData is null);
            return;
        }

        // The mission was completed in an earlier session, with all its events. Only the reward is left.
        CurrentMission = CreateMission(row);
        // Nothing has been subscribed by SubscribeToMission yet, so completing it here doesn't run
        // CompleteMission again. A null mission, from a type without a class, is passed on and its
        // row is skipped.
        CurrentMission?.Complete();
        ShowRewardOrContinue(CurrentMission);
    }

    private void StartMission(MissionData row, bool isNew)
    {
        // A row without a class is skipped for good. If the row at index 7 is unknown, the index
        // becomes 8 and that row is tried, and so on until one works or the table ends.
        if (CreateMission(row) is not { } mission)
        {
            Log.Error($"class not defined for mission type : {row.MissionType}");
            AdvanceIndex();
            TryStartNextMission();
            return;
        }

        // Set before the delay, so that StartCurrentMission can't start a second mission during
        // the wait.
        CurrentMission = mission;
        var delay = mission.DelayInit();
        if (delay > 0)
            _delayedStart.Disposable = loop.Timers.After(delay, () => Begin(mission, isNew));
        else
            Begin(mission, isNew);
    }

    private void Begin(Mission requested, bool isNew)
    {
        // The mission at index 0 counts as new at every start. Comparing the numbers keeps its
        // counters when the player returns in the middle of it.
        if (isNew && Record.MissionAnalyticsData?.MissionDataNumber != requested.MissionData.Number)
        {
            Record.MissionAnalyticsData = new MissionAnalyticsDto(requested.MissionData.Number);
            signalBus.Fire<SignalSaveGame>();
        }

        // The index stays where it is, so the requested row comes up again after a replacement has
        // been completed.
        var mission = missionFactory.ReplaceIfBlocked(requested);
        CurrentMission = mission;

        // After a replacement, the requested mission is still to come.
        SaveGoodsForMissionsFrom(mission == requested ? Record.MissionIndex + 1 : Record.MissionIndex);
        // A resumed mission was announced in an earlier session and isn't announced again. A mock
        // mission raises the event but isn't reported to analytics.
        if (isNew)
        {
            _onCurrentMissionChange.OnNext(mission);
            if (!mission.IsMockMission)
                firebaseDataController.OnCurrentMissionChange(mission.MissionData.Number);
        }

        // The handler below captures this variable. While Resume runs it is still false, which is
        // how a completion before the card is recognized.
        var hasCard = false;
        SubscribeToMission(mission, onComplete: () =>
        {
            if (!hasCard && mission is not StubMission)
                _missionWithoutCard = mission;
            CompleteMissionSuccess(mission);
        });

        // Must follow the subscriptions, because a completion raised inside it would otherwise go
        // unnoticed.
        Resume(mission);
        // CompleteMission has already run by now and taken over, so a card would show a finished
        // mission.
        if (mission.IsComplete)
            return;

        hasCard = true;
        missionsPanel.ShowMissionInfo(mission, () => _onShowMissionInfo.OnNext(mission));
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundNewTask));
    }

    /// <summary>Lets the player keep the goods that the next missions need, starting with the one at this index.</summary>
    private void SaveGoodsForMissionsFrom(int index)
    {
        // With index 5 this takes rows 5 and 6. Rows of other types, or without a class, drop out
        // in OfType.
        var buildingMissions = Rows.Skip(index).Take(MissionsToSaveFor)
            .Select(CreateMission).OfType<BuildingMission>().ToArray();
        // The missions are fixed now, but their prices are read at each call, so what has been
        // paid meanwhile no longer counts.
        goodsForTask.GetNextPrices = () => buildingMissions.SelectMany(static mission => mission.GetUnpaidPrices());
    }

    /// <summary>
    /// The subscriptions belong to the mission and end when it is disposed.
    /// </summary>
    private void SubscribeToMission(Mission mission, Action onComplete)
    {
        mission.OnComplete.Subscribe(_ => onComplete()).AddTo(mission.Disposable);
        mission.OnCompleteWithSkipped.Subscribe(skipped =>
        {
            // Unless it has an error or is a mock, a skipped mission is treated like a completed
            // one and keeps its reward.
            CompleteMission(skipped);
            _onCurrentMissionSkipped.OnNext(skipped);
        }).AddTo(mission.Disposable);
        mission.OnCompleteWithError.Subscribe(error =>
        {
            Log.Error($"CompleteMissionWithError number: {mission.MissionData.Number}; error : {error}");
            CompleteMission(mission);
        }).AddTo(mission.Disposable);
        mission.OnUpdateProgress.Subscribe(SaveProgress).AddTo(mission.Disposable);
        missionsPanel.Subscribe(mission);
    }

    /// <summary>Initializes the mission and restores its progress. Each of these steps can complete it.</summary>
    private void Resume(Mission mission)
    {
        // Initializing the mission can overwrite the saved progress.
        var savedProgress = Record.MissionProgress;
        mission.Initialize();
        // Types are compared, not numbers: a progress of 3 saved for opening chests is restored
        // only to a mission of that type, and others start from 0.
        if (!mission.IsComplete)
            mission.SetProgress(savedProgress?.MissionType == mission.MissionData.MissionType ? savedProgress.Progress : 0);
        if (!mission.IsComplete)
            mission.CountLastBattle();
    }

    private void SaveProgress(Mission mission)
    {
        Record.MissionProgress = new MissionProgressDto(mission.MissionData.MissionType, mission.GetProgressValue());
        signalBus.Fire<SignalSaveGame>();
    }

    private void CompleteMissionSuccess(Mission mission)
    {
        Log.Info($"CompleteMissionSuccess number: {mission.MissionData.Number}; "
            + $"IsMockMission = {mission.IsMockMission}");
        CompleteMission(mission);
    }

    /// <summary>Called when a mission has ended, also if it was skipped or has failed.</summary>
    private void CompleteMission(Mission mission)
    {
        // Mock and failed missions leave no reward to collect.
        var isRowComplete = !mission.IsMockMission && !mission.HasError;
        Record.HasMissionActiveReward = isRowComplete;
        // Saved before the animations, so a player who quits during them finds the reward at the
        // next start.
        signalBus.Fire<SignalSaveGame>();
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundTaskDone));
        _onCurrentMissionComplete.OnNext(mission);

        // Cleared after the event, so that its handlers can still read the counters. The progress
        // has to go as well, or Resume would give it to a following mission of the same type.
        Record.MissionAnalyticsData = null;
        Record.MissionProgress = null;
        if (isRowComplete)
            missionsPanel.ShowFxDone();
        // The queue entry exists only once the card is hidden. Keeping it in the serial disposable
        // lets StopMission cancel the continuation.
        missionsPanel.HideMissionInfo(() => _delayedStart.Disposable = presentationQueue.Add(Presentation.News, Continue));

        void Continue()
        {
            if (isRowComplete)
            {
                ShowRewardOrContinue(mission);
                return;
            }

            // A failed mission would fail the index forever if it stayed, so it is passed over. A
            // completed mock mission leaves the index alone, and the blocked row is tried again.
            if (mission.HasError)
                AdvanceIndex();
            TryStartNextMission();
        }
    }

    private void ShowRewardOrContinue(Mission? mission)
    {
        // Without a reward, or with an amount of 0, there is no button to wait for, so the next
        // mission starts directly.
        if (mission?.GetReward() is { Amount: > 0 } reward)
        {
            // After a restart no mission has been noted as being without a card, so isGiven is
            // false.
            missionsPanel.ShowReward(mission, reward, isGiven: mission == _missionWithoutCard);
            return;
        }

        AdvanceIndex();
        TryStartNextMission();
    }

    /// <summary>
    /// Relies on TakeReward having moved the index. Without that, the same row would start again.
    /// </summary>
    private void ContinueAfterReward()
    {
        _delayedStart.Disposable = presentationQueue.Add(Presentation.News, TryStartNextMission);
        signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialMissionRewardCollected));
    }

    /// <summary>
    /// Moves on to the next mission. After the last one, the index points to a mission that a later version may add.
    /// </summary>
    private void AdvanceIndex()
    {
        // Flag and index change before the same save. With the flag still set, a restart would
        // offer the reward of the next row without its mission being done.
        Record.HasMissionActiveReward = false;
        Record.MissionIndex++;
        signalBus.Fire<SignalSaveGame>();
    }

    private void TryStartNextMission()
    {
        // Also used for a row retried after a replacement. It counts as new again, since
        // CompleteMission has cleared the counters.
        if (CurrentRow is { } row)
            StartMission(row, isNew: true);
        else
            Log.Info("TryStartNextMission error not found mission data for index = " + Record.MissionIndex);
    }
}
