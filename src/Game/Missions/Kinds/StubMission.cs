using Game.Tables;

namespace Game.Missions;

/// <summary>Only hands out its reward.</summary>
[Kind("DummyMission")]
public sealed class StubMission : Mission
{
    protected override void Init() => Complete();
}
