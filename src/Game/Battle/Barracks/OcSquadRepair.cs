using Game.Entities;
using Game.Units;

namespace Game.Battle;

/// <summary>A sick-bay: it brings back the fallen of its squad.</summary>
public class OcSquadRepair : ObjectComponent
{
    public Squad? Squad { get; init; }

    /// <summary>Seconds that the first of the fallen waits longer.</summary>
    public const float StartDelay = 5;

    /// <summary>Seconds that each takes.</summary>
    public float ProductionInterval { get; init; } = 2;

    public Transform? SpawnPoint { get; init; }

    public Template? VfxSpawnCharacter { get; init; }

    public bool IsInProductionProcess { get; set; }

    public Tween? StartDelayTween { get; set; }

    public Tween? StartProductionTween { get; set; }

    public override void Init()
    {
        if (Squad is null)
            Log.Error("error : Squad not set " + Object.Name, this);
        else
            Entity.AddBuildingSquadRepair(this);
    }
}
