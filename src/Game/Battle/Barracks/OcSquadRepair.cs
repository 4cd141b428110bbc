using Game.Entities;
using Game.Units;

namespace Game.Battle;

/// <summary>Marks an infirmary, which revives the fallen soldiers of a squad.</summary>
public class OcSquadRepair : ObjectComponent
{
    /// <summary>Additional delay when the first soldier has fallen, in seconds.</summary>
    public const float StartDelay = 5;

    public Squad? Squad { get; init; }

    /// <summary>Seconds per soldier.</summary>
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
