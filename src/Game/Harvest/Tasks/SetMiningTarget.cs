using Game.Units;

namespace Game.Harvest;

/// <summary>
/// Selects the resource that the hero harvests. It is the one that the player has clicked, or else the nearest one in range.
/// </summary>
public sealed class SetMiningTarget : ActionTask<CharacterView>
{
    private Func<CollectedResource, bool>? _hasTool;

    /// <summary>PERF: the last resource for which a tool was found, since the search runs in every frame.</summary>
    private CollectedResource? _lastWithTool;

    public Parameter<IInputProvider> InputProvider { get; init; } = Bound<IInputProvider>();

    public Parameter<ICharactersController> CharactersController { get; init; } = Bound<ICharactersController>();

    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    public Parameter<float> CollectDistance { get; init; } = Bound<float>();

    /// <summary>When there was no input for this time, in seconds, the hero looks for no other resource.</summary>
    public Parameter<float> MiningBreakAfterInactivityS { get; init; } = 120;

    protected override void OnUpdate()
    {
        if (InputProvider.Value is not { } input || input.InactivityDelayS > MiningBreakAfterInactivityS.Value)
            return;

        var resource = Agent.CanBeAttacked() ? FindResource(input) : null;

        // Objects that need a longer process stay selected while it is running.
        if (resource is { CanCollect: true, InteractiveObjectExtendProcess: null or { HasActiveProcess: false } })
            ResourceObject.Value = IsInReach(resource) ? resource : null;
        else if (resource is null or { CanCollect: false })
            ResourceObject.Value = null;
    }

    private CollectedResource? FindResource(IInputProvider input) =>
        input.ChosenObject is CollectedResource chosen && CanHarvest(chosen) ? chosen : FindNearest();

    /// <summary>Returns the nearest resource. If the hero has no tool for it, others in range take priority.</summary>
    private CollectedResource? FindNearest()
    {
        var nearest = CharactersController.Value?.GetNearestMiningResource(Transform.Position);
        if (nearest is null || nearest == _lastWithTool || !IsInReach(nearest))
            return nearest;

        if (Agent.HasToolFor(nearest))
        {
            _lastWithTool = nearest;
            return nearest;
        }

        _hasTool ??= Agent.HasToolFor;
        var other = CharactersController.Value!.GetNearestMiningResource(Transform.Position, _hasTool);
        return other is not null && IsInReach(other) ? other : nearest;
    }

    private bool CanHarvest(CollectedResource resource) => resource.Exists() && resource.CanCollect && IsInReach(resource);

    private bool IsInReach(CollectedResource resource) =>
        resource.GetHarvestDistance(Transform.Position) <= CollectDistance.Value;
}
