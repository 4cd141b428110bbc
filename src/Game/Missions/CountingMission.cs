using System.Globalization;
using Game.Ui;

namespace Game.Missions;

/// <summary>A mission that is done when something has come to the number in its row.</summary>
public abstract class CountingMission : Mission
{
    private int? _required;

    protected long Count { get; set; }

    /// <summary>Known before the mission begins: of one that was done last time only the card is shown.</summary>
    protected long Required => _required ??= ReadRequired() ?? 0;

    protected bool IsReached => Count >= Required;

    private long Shown => Math.Clamp(Count, 0, Math.Max(Required, 0));

    public override string GetCaption() => string.Format(CultureInfo.InvariantCulture, CaptionTemplate, Required);

    public override float GetProgressValue() => Required > 0 ? (float)Shown / Required : 0;

    public override string GetProgressBarText() => $"{Shown.ToFormatNumber()}/{Required.ToFormatNumber()}";

    public override void SetProgress(float progress)
    {
        Count = (long)MathF.Round(Required * progress, MidpointRounding.ToEven);
        Report();
    }

    protected sealed override void Init()
    {
        if (ReadRequired() is null)
            CompleteWithError($"Mission {MissionData} Param{"XYZ"[NumberAt]} is not valid");
        else
            Begin();
    }

    /// <summary>Which parameter of its row is the number.</summary>
    protected virtual int NumberAt => 0;

    /// <summary>Null if the row can't be read.</summary>
    protected virtual int? ReadRequired() =>
        int.TryParse(MissionData.GetParam(NumberAt), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number : null;

    /// <summary>Listens to what counts.</summary>
    protected abstract void Begin();

    protected void Add(long amount)
    {
        Count += amount;
        Report();
    }

    /// <summary>Says how far it is, and ends the mission if that is far enough.</summary>
    protected void Report()
    {
        if (IsComplete)
            return;
        UpdateProgress();
        if (IsReached)
            Complete();
    }
}
