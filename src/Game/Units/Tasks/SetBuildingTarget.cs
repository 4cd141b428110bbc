using System.Numerics;
using Engine.Behaviour;
using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Chooses the enemy building to tear down; important ones first.</summary>
public sealed class SetBuildingTarget : ActionTask<CharacterView>
{
    private ICharactersController? _charactersController;

    public Parameter<ICharactersController> CharactersController { get; init; } = Bound<ICharactersController>();

    public Parameter<bool> IsEnemy { get; init; } = Bound<bool>();

    public Parameter<OcBuildingTarget> TargetBuilding { get; init; } = Bound<OcBuildingTarget>();

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.BATTLE_AGRO_DISTANCE);

    protected override void OnInit() => _charactersController = CharactersController.Value;

    protected override void OnUpdate()
    {
        if (_charactersController is not { SceneController.IsTravelLevel: true } controller || IsEnemy.Value
            || !Clock.EveryThirtieths(16, Agent.Entity.CreationIndex))
            return;
        var position = Transform.Position;
        TargetBuilding.Value = !Agent.CanBeAttacked() ? null
            : IfNear(controller.GetNearestPriorityBuilding(position, isEnemy: true))
            ?? IfNear(controller.GetNearestBuilding(position, isEnemy: true))
            // Those are measured along the ways of squads. One man also stands where no squad gets to.
            ?? IfNear(CharactersHelper.GetNearestTarget(position, controller.GetNearestBuildings(position, isEnemy: true)));
    }

    private OcBuildingTarget? IfNear(OcBuildingTarget? building) => building is not null
        && Vector3.Distance(building.Transform.Position, Transform.Position) - building.AttackDistanceOffset
        < DistanceToTarget.Value
        && CharactersHelper.CanApproach(Transform.Position, building.Transform.Position) ? building : null;
}
