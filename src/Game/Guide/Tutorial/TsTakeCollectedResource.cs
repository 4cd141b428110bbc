/*
 * Points an arrow at one harvestable object and completes the step when that object raises
 * OnCollectComplete.
 */
using Game.Units;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: harvest a certain resource, such as a tree.</summary>
public sealed class TsTakeCollectedResource : TutorialStep
{
    public CollectedResource? CollectedResource { get; init; }

    protected override void ActivateStep()
    {
        if (CollectedResource is not { } resource)
        {
            Log.Warning("problem in TakeCollectedResource collectedResource is null", this);
            // Without a target nothing could end the step, and the steps that require it would
            // stay blocked.
            Complete();
            return;
        }

        PointTo(resource.Transform);
        resource.OnCollectComplete.Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
