using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A feast. The player only has to look.</summary>
[Kind(MissionTypes.Celebrate)]
public sealed class MissionCelebrate(IUiFeastViewPresenter feast, GameLoop loop) : Mission
{
    /// <summary>He reads first what he is invited to.</summary>
    private const float SecondsBefore = 3;

    public override string GetCaption() => CaptionTemplate;

    protected override void Init() => loop.Timers.After(SecondsBefore, () => feast.Open(Complete)).AddTo(Disposable);
}
