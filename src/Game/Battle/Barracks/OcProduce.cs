using Game.Entities;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>Assembly area in front of a barracks, where its soldiers wait for the battle.</summary>
public class OcProduce : ObjectComponent
{
    /// <summary>Radius of a marching squad, for navigation.</summary>
    public const float SquadRadius = 1.5f;

    /// <summary>Has one child with a formation for each level of the barracks.</summary>
    public required SceneObject SquadFormationRoot { get; init; }

    public TriggerZone? TriggerZoneSpawn { get; init; }

    /// <summary>The squad is shown while the hero stands in this zone.</summary>
    public TriggerZone? TriggerZoneActivate { get; init; }

    public VirtualCamera? VirtualCamera { get; init; }

    /// <summary>Parent of the window that shows the squad.</summary>
    public SceneObject? Canvas { get; init; }

    public SquadFormation? LastSquadFormation { get; set; }

    /// <summary>Delays the window that shows the squad until the camera has arrived.</summary>
    public TimedCall? CameraDelay { get; set; }

    public void Construct(Container container)
    {
        foreach (var formation in SquadFormationRoot.Children)
            container.Inject(formation);
    }

    public override void Init() => Entity.AddProduceZone(this);

    /// <summary>Returns the formation of the current level.</summary>
    public SquadFormation? GetSquadFormation() => SquadFormationRoot.Children
        .FirstOrDefault(static child => child.IsActiveInHierarchy)?.Get<SquadFormation>();
}
