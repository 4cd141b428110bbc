using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A mission that shows the feast. The player only has to watch it.</summary>
[Kind(MissionTypes.Celebrate)]
public sealed class MissionCelebrate(IUiCelebrationViewPresenter feast, GameLoop loop) : Mission
{
    /// <summary>Seconds before the feast, so that the player can read the card first.</summary>
    private const float StartDelay = 3;

    public override string GetCaption() => CaptionTemplate;

    protected override void Init() =>
        loop.Timers.After(StartDelay, () => WhenFree(() => feast.Open(Complete))).AddTo(Disposable);
}
