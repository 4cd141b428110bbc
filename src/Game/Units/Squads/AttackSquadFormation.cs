/*
 * Takes over the places of a waiting formation and leads its members to the nearest enemy unit or
 * building. Init comes first, as it sets the start position and the places. Members are then
 * linked, and LinkCharacterComplete ends the setup. This has to happen before the next update,
 * since OnUpdate destroys a formation without living members.
 */
namespace Game.Units;

/// <summary>Formation of a squad that marches to the enemy. It is destroyed when no member is left.</summary>
public class AttackSquadFormation : MarchingFormation
{
    public static readonly Template<AttackSquadFormation> Template = new("AttackSquadFormation", static () => new SceneObject
    {
        Components =
        {
            new AttackSquadFormation(),
            new NavigationAgent { Areas = CharactersHelper.GetPathMaskWalkableFormation, Acceleration = 8 },
        },
    });

    private Vector3 _startPosition;
    private Vector3? _lastDestination;

    public void Init(SquadFormation source)
    {
        _startPosition = CharactersHelper.GetSquadNavMeshPosition(source.Transform.Position);
        Transform.Position = _startPosition;
        Transform.Rotation = source.Transform.Rotation;
        // Places are copied by world position, so the formation must already be moved and turned,
        // or they would be carried along.
        source.CopyPositionsTo(this);
        ActivateObstacleAvoidance(false);
    }

    /// <summary>
    /// The base averages the speed of the linked members, so all of them must be added before.
    /// </summary>
    public override void LinkCharacterComplete()
    {
        base.LinkCharacterComplete();
        ActivateObstacleAvoidance(true);
    }

    public bool HasActiveCharacters() => HasMember();

    public bool HasNonTargetCharacters() => HasMember(static member => !HasCharacterTarget(member));

    public void SetDestination(Vector3 point)
    {
        // The limit is squared: points less than 0.00001 units apart count as the same, and the
        // agent keeps its path.
        if (_lastDestination is { } last && Vector3.DistanceSquared(last, point) < 1e-10f)
            return;

        _lastDestination = point;
        Agent?.SetDestination(point);
    }

    public void SetTargetToLeaderSquadFormation()
    {
        if (CharactersController.LeaderSquadFormation is { } leader && leader.Exists())
            SetDestination(leader.Transform.Position);
    }

    protected override void OnUpdate()
    {
        if (!HasActiveCharacters())
        {
            Object.Destroy();
            return;
        }

        ApplyIndicatorCharacterTarget();
        // Members are released or put back in each update, but the target search, which measures
        // paths, runs only at intervals.
        if (!Clock.EveryThirtieths(15, Object.SiblingIndex))
            return;

        // While all members are fighting, the formation stops as soon as it has reached the target.
        if (!HasTargetSquad(out var target))
            SetDestination(_startPosition);
        else if (HasNonTargetCharacters())
            SetDestination(target);
        else if (Vector3.Distance(Transform.Position, target) < Agent?.Radius)
            SetDestination(Transform.Position);
    }
}
