using Game.Harvest;

namespace Game.Units;

/// <summary>The hero takes to whatever he can harvest beside him: to what the player has clicked, or else the nearest.</summary>
public sealed class SetMiningTarget : ActionTask<CharacterView>
{
    private Func<CollectedResource, bool>? _hasTool;

    /// <summary>PERF: he asks in every frame, and has found a tool for this.</summary>
    private CollectedResource? _known;

    public Parameter<IInputProvider> InputProvider { get; init; } = Bound<IInputProvider>();

    public Parameter<ICharactersController> CharactersController { get; init; } = Bound<ICharactersController>();

    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    public Parameter<float> CollectDistance { get; init; } = Bound<float>();

    /// <summary>Nobody chops for a player who has gone away.</summary>
    public Parameter<float> MiningBreakAfterInactivityS { get; init; } = 120;

    protected override void OnUpdate()
    {
        if (InputProvider.Value is not { } input || input.InactivityDelayS > MiningBreakAfterInactivityS.Value)
            return;
        var found = !Agent.CanBeAttacked() ? null
            : input.Chosen is CollectedResource chosen && IsAtHand(chosen) ? chosen : FindNearest();
        // Whatever takes one long piece of work stays his as long as he is at it.
        if (found is { CanCollect: true, InteractiveObjectExtendProcess: null or { HasActiveProcess: false } })
            ResourceObject.Value = IsInReach(found) ? found : null;
        else if (found is null or { CanCollect: false })
            ResourceObject.Value = null;
    }

    /// <summary>What he has no tool for stops him only where there is nothing else to do.</summary>
    private CollectedResource? FindNearest()
    {
        var nearest = CharactersController.Value?.GetNearestMiningResource(Transform.Position);
        if (nearest is null || nearest == _known || !IsInReach(nearest))
            return nearest;
        if (Agent.HasToolFor(nearest))
            return _known = nearest;
        var other = CharactersController.Value!.GetNearestMiningResource(Transform.Position, _hasTool ??= Agent.HasToolFor);
        return other is not null && IsInReach(other) ? other : nearest;
    }

    private bool IsAtHand(CollectedResource thing) => thing.Exists() && thing.CanCollect && IsInReach(thing);

    private bool IsInReach(CollectedResource thing) =>
        Vector3.Distance(thing.Transform.Position, Transform.Position) - thing.FurtherReach <= CollectDistance.Value;
}
