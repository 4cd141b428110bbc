using System.Numerics;
using Engine.Behaviour;
using Game.Controllers.Characters;
using Game.Models.Character;
using Game.Models.GameZones;
using Game.Providers;

namespace Game.Tasks.Actions;

/// <summary>The hero takes to whatever he can harvest beside him.</summary>
public sealed class SetMiningTarget : ActionTask<CharacterView>
{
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
        var found = Agent.CanBeAttacked()
            ? CharactersController.Value?.GetNearestMiningResource(Transform.Position) : null;
        // Whatever takes one long piece of work stays his as long as he is at it.
        if (found is { CanCollect: true, InteractiveObjectExtendProcess: null or { HasActiveProcess: false } })
            ResourceObject.Value = Vector3.Distance(found.Transform.Position, Transform.Position) - found.FurtherReach
                <= CollectDistance.Value ? found : null;
        else if (found is null or { CanCollect: false })
            ResourceObject.Value = null;
    }
}
