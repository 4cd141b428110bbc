namespace Game.Models.Missions.Kinds;

/// <summary>Only hands out its reward.</summary>
public sealed class StubMission : Mission
{
    protected override void Init() => Complete();
}
