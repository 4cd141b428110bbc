using Game.Entities;

namespace Game.Battle;

/// <summary>Trains soldiers, one after the other.</summary>
public abstract class OcProductionBase : ObjectComponent
{
    /// <summary>Found among the children if it isn't given.</summary>
    public CanvasProgressBar? CanvasProgressBar
    {
        get => field ??= Object.GetInChildren<CanvasProgressBar>(withInactive: true);
        init;
    }

    /// <summary>Seconds for each soldier.</summary>
    public float ProductionInterval { get; set; } = 3;

    /// <summary>Goes on until the squad is complete; otherwise only for those who were ordered.</summary>
    public bool AutoProduction { get; init; }

    public Transform? SpawnPoint { get; init; }

    public Template? VfxSpawnCharacter { get; init; }

    /// <summary>At the present level.</summary>
    public abstract int GetMaxUnits { get; }
}
