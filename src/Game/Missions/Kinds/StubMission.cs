using Game.Tables;

namespace Game.Missions;

/// <summary>A mission that is complete at once and only gives its reward.</summary>
[Kind("DummyMission")]
public sealed class StubMission : Mission
{
    public override string GetCaption() => CaptionTemplate;

    protected override void Init() => Complete();
}
