/*
 * Keeps the player's progress in technology lines and answers what the learned levels are worth.
 * Progress lives in the records of the current game data, while the levels themselves come from
 * the technologies data provider. Upgrade either raises the level at once or starts a timer;
 * SpeedUp shortens that timer, and Claim has to be called to take the level. Listeners hear of
 * timers, new levels and resets through three observables. Bonus queries end in Sum, which
 * combines the records with a table of lines grouped by kind.
 */
using System.Globalization;
using Game.App;
using Game.Buildings;
using Game.Online;
using Game.Saves;
using R3;

namespace Game.Upgrades;

/// <inheritdoc cref="IUpgradeTechnologiesSequenceController"/>
public sealed class UpgradeTechnologiesSequenceController(
    SignalBus signalBus,
    IGameDataController gameDataController,
    ITechnologiesDataProvider technologiesDataProvider,
    ITimeProvider timeProvider,
    IBuildingsProvider buildingsProvider)
    : IUpgradeTechnologiesSequenceController
{
    private readonly Subject<Unit> _onReset = new();
    private readonly Subject<TimerStartTechnologiesUpgradeData> _onStartTimer = new();
    private readonly Subject<string> _onLevelUp = new();

    public Observable<Unit> OnResetUpgradeTechnologiesSequence => _onReset;

    public Observable<TimerStartTechnologiesUpgradeData> OnStartTimer => _onStartTimer;

    public Observable<string> OnUpgradeLevelUp => _onLevelUp;

    /// <summary>
    /// Read from the current game data on each access, so that no old records are kept if
    /// CurrentGameData is replaced.
    /// </summary>
    private Dictionary<string, TechnologiesUpgradeSequenceDto> Records =>
        gameDataController.CurrentGameData.TechnologiesUpgrades;

    private IReadOnlyDictionary<string, TechnoSequencesData[]> Lines => technologiesDataProvider.GetTechnoSequencesData();

    /// <summary>For each kind, the ids of the lines that have levels of it, and these levels.</summary>
    private Dictionary<string, (string Id, TechnoSequencesData[] Rows)[]> LinesByKind => field ??= GroupLinesByKind();

    private int? TownHallLevel => buildingsProvider.GetTownHall()?.Level;

    public ITechnologiesDataProvider GetTechnologiesDataProvider() => technologiesDataProvider;

    public bool HasUpgradeSequenceDto(string idSequence) => Records.ContainsKey(idSequence);

    /// <summary>
    /// Adds and saves a new record if there is none, so even a query such as HasActiveTimer can
    /// write to the saved game. HasUpgradeSequenceDto looks without that effect.
    /// </summary>
    public TechnologiesUpgradeSequenceDto GetOrCreateUpgradeSequenceDto(string idSequence)
    {
        if (Records.TryGetValue(idSequence, out var record))
            return record;

        record = new TechnologiesUpgradeSequenceDto { idSequence = idSequence };
        Records[idSequence] = record;
        signalBus.Fire(new SignalSaveGame());
        return record;
    }

    public string GetUniqIdSequence(string type, string valueX, int valueY) =>
        FindId(row => row.Type == type && row.ValueX == valueX && row.GetIntParseValueY() == valueY);

    public string GetUniqIdSequence(string type, string valueX) =>
        FindId(row => row.Type == type && row.ValueX == valueX);

    public TechnoUnlockOrderData? GetTechnoUnlockOrderData(string idSequence) =>
        technologiesDataProvider.GetTechnoUnlockOrderData(idSequence);

    /// <summary>
    /// Each town hall level opens one more block, in the order in which the provider's dictionary
    /// yields them: at level 2, the entries of the first two blocks are unlocked. Without a town
    /// hall, nothing is.
    /// </summary>
    public bool IsUnlockedByTownHallLevel(string idSequence) => TownHallLevel is { } level
        && technologiesDataProvider.GetTechnoUnlockOrderData().Values.Take(level)
            .Any(block => Array.Exists(block, entry => entry.Type == idSequence));

    public void Upgrade(string idSequence)
    {
        var record = GetOrCreateUpgradeSequenceDto(idSequence);
        if (HasTimerData(idSequence, record.level, out var seconds))
        {
            // The level stays as it is until Claim is called; up to then, the record only holds
            // when the timer started.
            record.TimerStartDate = timeProvider.UtcNow;
            record.TimerActive = true;
            RaiseStartTimer(record, seconds);
        }
        else
        {
            record.level++;
            RaiseLevelUp(record);
        }

        signalBus.Fire(new SignalSaveGame());
    }

    public bool HasTimerData(string idSequence, int level, out int upgradeTime)
    {
        upgradeTime = technologiesDataProvider.GetTechnoSequencesDataById(idSequence, level).LearnTime;
        return upgradeTime > 0;
    }

    /// <summary>
    /// The result says whether a timer was started and not yet claimed, not whether time is left.
    /// Once it has run out, leftTime is zero or negative, and the result stays true until Claim.
    /// </summary>
    public bool HasActiveTimer(string idSequence, out double leftTime, out int totalTime, out DateTime completeDateTime)
    {
        leftTime = 0;
        totalTime = 0;
        completeDateTime = timeProvider.UtcNow;
        var record = GetOrCreateUpgradeSequenceDto(idSequence);
        if (!HasTimerData(idSequence, record.level, out var seconds) && !record.TimerActive)
            return false;

        totalTime = seconds;
        record.TimerStartDate = timeProvider.GetStart(record.TimerStartDate);
        completeDateTime = record.TimerStartDate.AddSeconds(seconds);
        leftTime = (completeDateTime - timeProvider.UtcNow).TotalSeconds;
        return record.TimerActive;
    }

    /// <summary>
    /// Doesn't look at the timer, so the caller decides when the level is due; MigrationUpgrades
    /// relies on that. The level is raised first, so that the save and the event both see the new
    /// one.
    /// </summary>
    public void Claim(string idSequence)
    {
        var record = GetOrCreateUpgradeSequenceDto(idSequence);
        record.level++;
        record.TimerActive = false;
        signalBus.Fire(new SignalSaveGame());
        RaiseLevelUp(record);
    }

    public void SpeedUp(string idSequence, int skipTime)
    {
        var record = GetOrCreateUpgradeSequenceDto(idSequence);

        // The remaining time was rounded down to whole seconds, so one second more is needed to end it.
        record.TimerStartDate = record.TimerStartDate.AddSeconds(-(skipTime + 1));
        // Only the out value is wanted here. The start event is raised again because the
        // completion date has moved: a skipTime of 10 brings it forward by 11 seconds.
        HasTimerData(idSequence, record.level, out var seconds);
        RaiseStartTimer(record, seconds);
        signalBus.Fire(new SignalSaveGame());
    }

    public void ResetUpgradeTechnologiesSequence()
    {
        // Cleared first, so that listeners which query values in response find nothing learned.
        // Records fetched earlier no longer belong to the game data afterwards.
        Records.Clear();
        _onReset.OnNext(Unit.Default);
    }

    /// <summary>
    /// Truncates the sum, not the single values: two levels of 0.75 give 1.
    /// </summary>
    public int GetIntApplyValueYByX(string kind, string valueX) => (int)GetFloatApplyValueYByX(kind, valueX);

    public float GetFloatApplyValueYByX(string kind, string valueX) => Sum(kind, valueX, out _);

    public float GetFloatLastApplyValueYByX(string kind, string valueX)
    {
        Sum(kind, valueX, out var lastValue);
        return lastValue;
    }

    public int GetIntLastApplyValueYByX(string kind, string valueX) => (int)GetFloatLastApplyValueYByX(kind, valueX);

    public float GetApplyValueXBySequenceType(string kind) => Sum(kind, valueX: null, out _);

    public bool IsDone(TechnologiesUpgradeSequenceDto upgradeSequenceDto) =>
        upgradeSequenceDto.level >= Lines[upgradeSequenceDto.idSequence].Length;

    /// <summary>
    /// Also true for a finished line. With five levels, it holds from level 4 on.
    /// </summary>
    public bool IsPenultimate(TechnologiesUpgradeSequenceDto upgradeSequenceDto) =>
        upgradeSequenceDto.level + 1 >= Lines[upgradeSequenceDto.idSequence].Length;

    public void MigrationUpgrades(IReadOnlyDictionary<string, int> upgradesForMigrations)
    {
        foreach (var (id, level) in upgradesForMigrations.Where(upgrade => Lines.ContainsKey(upgrade.Key)))
        {
            // One level below the target, as Claim adds the missing one, saves it and announces
            // it. A level of 3 is stored as 2 and claimed to 3.
            GetOrCreateUpgradeSequenceDto(id).level = level - 1;
            Claim(id);
        }
    }

    public bool IsLocked(int townHallLevel) => TownHallLevel is not { } level || level < townHallLevel;

    /// <summary>Returns the id of the first line that has such a level, or an empty string.</summary>
    private string FindId(Predicate<TechnoSequencesData> isWanted) =>
        Lines.FirstOrDefault(line => Array.Exists(line.Value, isWanted)).Key ?? "";

    /// <summary>
    /// A line whose levels have several types appears under each of them, with just the rows of
    /// that type in their old order. LinesByKind keeps the result, so lines added to the provider's
    /// data later aren't seen.
    /// </summary>
    private Dictionary<string, (string Id, TechnoSequencesData[] Rows)[]> GroupLinesByKind()
    {
        var linesOfOneKind = Lines.SelectMany(static line => line.Value.GroupBy(static row => row.Type),
            static (line, rows) => (Kind: rows.Key, Id: line.Key, Rows: rows.ToArray()));
        return linesOfOneKind.GroupBy(static line => line.Kind, static line => (line.Id, line.Rows))
            .ToDictionary(static lines => lines.Key, static lines => lines.ToArray());
    }

    /// <summary>
    /// Adds the values of the matching levels that the player has learned. PERF: capacities and prices need it in every
    /// frame, so it doesn't use LINQ.
    /// </summary>
    /// <param name="valueX">The subject, such as the id of a building. Null for types without one.</param>
    private float Sum(string kind, string? valueX, out float lastValue)
    {
        var sum = 0f;
        lastValue = 0f;
        foreach (var (id, rows) in LinesByKind.GetValueOrDefault(kind) ?? [])
        {
            // GetOrCreateUpgradeSequenceDto would add and save a record for each line that is
            // merely queried.
            if (!Records.TryGetValue(id, out var record))
                continue;

            var remainingLevels = record.level;
            foreach (var row in rows)
            {
                if (remainingLevels <= 0)
                    break;
                if (valueX is not null && row.ValueX != valueX)
                    continue;

                // With a subject, ValueX names it and ValueY holds the value; without one, ValueX
                // is the value itself. lastValue ends as that of the row counted last, and stays 0
                // if there is none.
                lastValue = valueX is null ? row.GetFloatParseValueX() : row.GetFloatParseValueY();
                sum += lastValue;
                remainingLevels--;
            }
        }

        return sum;
    }

    private void RaiseStartTimer(TechnologiesUpgradeSequenceDto record, int seconds) => _onStartTimer.OnNext(
        new TimerStartTechnologiesUpgradeData(record.TimerStartDate.AddSeconds(seconds), seconds, record.idSequence));

    private void RaiseLevelUp(TechnologiesUpgradeSequenceDto record)
    {
        _onLevelUp.OnNext(record.idSequence);
        signalBus.Report("technology_purchased", ("sequence_id", record.idSequence),
            ("level", record.level.ToString(CultureInfo.InvariantCulture)));
    }
}
