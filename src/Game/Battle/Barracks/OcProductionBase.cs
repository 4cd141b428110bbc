using Game.Entities;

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

    /// <summary>Whether soldiers are trained until the squad is complete. Otherwise, only queued soldiers are trained.</summary>
    public bool AutoProduction { get; init; }

    public Transform? SpawnPoint { get; init; }

    public Template? VfxSpawnCharacter { get; init; }

    /// <summary>Maximum number of soldiers at the current level.</summary>
    public abstract int GetMaxUnits { get; }
}
