using Game.Entities;
using Game.Units;

namespace Game.Battle;

/// <summary>Base class of barracks, which train one soldier after the other.</summary>
public abstract class OcProductionBase : ObjectComponent
{
    /// <summary>If it isn't set, it is searched among the child objects.</summary>
    public CanvasProgressBar? CanvasProgressBar
    {
        get => field ??= Object.GetInChildren<CanvasProgressBar>(withInactive: true);
        init;
    }

    /// <summary>Training time per soldier, in seconds.</summary>
    public float ProductionInterval { get; set; } = 3;

    /// <summary>Training time of the first soldier, and of the first one after the squad was complete, in seconds.</summary>
    public abstract float FirstInterval { get; }

    /// <summary>Whether soldiers are trained until the squad is complete. Otherwise, only queued soldiers are trained.</summary>
    public bool AutoProduction { get; init; }

    public Transform? SpawnPoint { get; init; }

    public Template? VfxSpawnCharacter { get; init; }

    /// <summary>Maximum number of soldiers at the current level.</summary>
    public abstract int GetMaxUnits { get; }

    /// <summary>The soldier to train at the current level. Null before the barracks is built.</summary>
    public abstract Template<CharacterView>? Character { get; }

    /// <summary>Returns the formation that the soldiers join.</summary>
    public abstract SquadFormation? GetSquadFormation();
}
