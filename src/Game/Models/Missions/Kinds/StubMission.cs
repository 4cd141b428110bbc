using Game.Settings.Reading;

namespace Game.Models.Missions.Kinds;

/// <summary>Only hands out its reward.</summary>
[Kind("DummyMission")]
public sealed class StubMission : Mission
{
    protected override void Init() => Complete();
}
