using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Selects the enemy building to attack. Priority targets come first.</summary>
public sealed class SetBuildingTarget : ActionTask<CharacterView>
{
    /// <summary>Time between two searches, in thirtieths of a second.</summary>
    private const int SearchInterval = 16;

    private ICharactersController? _charactersController;
    private Predicate<OcBuildingTarget>? _filter;

    public Parameter<ICharactersController> CharactersController { get; init; } = Bound<ICharactersController>();

    public Parameter<bool> IsEnemy { get; init; } = Bound<bool>();

    public Parameter<OcBuildingTarget> TargetBuilding { get; init; } = Bound<OcBuildingTarget>();

    public Parameter<float> DistanceToTarget { get; init; } = Var(BlackBoardNames.BATTLE_AGRO_DISTANCE);

    protected override void OnInit() => _charactersController = CharactersController.Value;

    protected override void OnUpdate()
    {
        if (_charactersController is not { SceneController.IsTravelLevel: true } controller || IsEnemy.Value
            || !Clock.EveryThirtieths(SearchInterval, Agent.Entity.CreationIndex))
        {
            return;
        }

        if (!Agent.CanBeAttacked())
        {
            TargetBuilding.Value = null;
            return;
        }

        _filter ??= IsInReach;
        TargetBuilding.Value = controller.GetNearestPriorityBuilding(Transform.Position, isEnemy: true, _filter)
            ?? controller.GetNearestBuilding(Transform.Position, isEnemy: true, _filter);
    }

    /// <summary>
    /// Whether the building is in range. Without this condition, soldiers would leave a building for a distant priority
    /// target.
    /// </summary>
    private bool IsInReach(OcBuildingTarget building)
    {
        var distance = Vector3.Distance(building.Transform.Position, Transform.Position) - building.AttackDistanceOffset;
        return distance < DistanceToTarget.Value
            && CharactersHelper.CanApproach(Transform.Position, building.Transform.Position);
    }
}
