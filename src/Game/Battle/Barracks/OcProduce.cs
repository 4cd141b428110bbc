using Game.Entities;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>The ground in front of a barracks where its soldiers gather.</summary>
public class OcProduce : ObjectComponent
{
    /// <summary>One child for each level of the barracks, with a formation on it.</summary>
    public required SceneObject SquadFormationRoot { get; init; }

    /// <summary>How much room each has in battle.</summary>
    public const float SquadRadius = 1.5f;

    public TriggerZone? TriggerZoneSpawn { get; init; }

    /// <summary>Standing here shows the squad.</summary>
    public TriggerZone? TriggerZoneActivate { get; init; }

    public VirtualCamera? VirtualCamera { get; init; }

    /// <summary>Parent of the squad's view.</summary>
    public SceneObject? Canvas { get; init; }

    public SquadFormation? LastSquadFormation { get; set; }

    /// <summary>Until the squad's view opens.</summary>
    public TimedCall? CameraDelay { get; set; }

    public void Construct(Container container)
    {
        foreach (var formation in SquadFormationRoot.Children)
            container.Inject(formation);
    }

    public override void Init() => Entity.AddProduceZone(this);

    /// <summary>The formation of the present level.</summary>
    public SquadFormation? GetSquadFormation() => SquadFormationRoot.Children
        .FirstOrDefault(static child => child.IsActiveInHierarchy)?.Get<SquadFormation>();
}
