using System.Globalization;
using Game.Ui;

namespace Game.Missions;

/// <summary>A mission that is complete when a count reaches the number in its table row.</summary>
public abstract class CountingMission : Mission
{
    private int? _required;

    protected long Count { get; set; }

    /// <summary>
    /// The count to reach. It is available before the mission starts: a mission that was completed in an earlier session
    /// never starts, but its card is shown.
    /// </summary>
    protected long Required => _required ??= ReadRequired() ?? 0;

    protected bool IsReached => Count >= Required;

    /// <summary>The count that is shown, which is never more than the required one.</summary>
    private long ClampedCount => Math.Clamp(Count, 0, Math.Max(Required, 0));

    public override string GetCaption() => string.Format(CultureInfo.InvariantCulture, CaptionTemplate, Required);

    public override float GetProgressValue() => Required > 0 ? (float)ClampedCount / Required : 0;

    public override string GetProgressBarText() => $"{ClampedCount.ToFormatNumber()}/{Required.ToFormatNumber()}";

    public override void SetProgress(float progress)
    {
        Count = (long)MathF.Round(Required * progress, MidpointRounding.ToEven);
        Report();
    }

    protected sealed override void Init()
    {
        if (ReadRequired() is not null)
        {
            Begin();
            return;
        }

        var paramLetter = "XYZ"[RequiredParamIndex];
        CompleteWithError($"Mission {MissionData} Param{paramLetter} is not valid");
    }

    /// <summary>Index of the parameter that contains the required count.</summary>
    protected virtual int RequiredParamIndex => 0;

    /// <summary>Returns the required count, or null if the parameter is invalid.</summary>
    protected virtual int? ReadRequired() =>
        int.TryParse(MissionData.GetParam(RequiredParamIndex), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : null;

    /// <summary>Subscribes to the events that count.</summary>
    protected abstract void Begin();

    protected void AddToCount(long amount)
    {
        Count += amount;
        Report();
    }

    /// <summary>Reports the progress, and completes the mission if the required count is reached.</summary>
    protected void Report()
    {
        if (IsComplete)
            return;

        UpdateProgress();
        if (IsReached)
            Complete();
    }
}
