using Game.Entities;
using Game.Ui;
using Zindle.Animator;

namespace Game.Harvest;

/// <summary>The plot has to be cleared before anything can be built there.</summary>
public class OcUnlockBuildingByDestroyResources : ObjectComponent
{
    private PartSwitch? _light;

    public IReadOnlyList<CollectedResource> Resources { get; init; } = [];

    /// <summary>Stands there until the plot is clear.</summary>
    public SceneObject? HiddenDuringConstructionRoot { get; init; }

    /// <summary>A light over the plot. It has a clip "hide", and one that plays when it is switched on.</summary>
    public ZindleAnimator? LightingCuttingAreaZindleAnimator { get; init; }

    public const string TriggerHide = "hide";

    /// <summary>Seconds that the cover has for its end.</summary>
    private const float DestroyDelayHiddenDuringConstructionRoot = 0.5f;

    public bool IsAllResourcesCollected =>
        !Resources.Any(static resource => resource.Exists() && resource.CanCollect);

    private IEnumerable<InteractiveObject> Present =>
        Resources.OfType<InteractiveObject>().Where(static resource => resource.Exists());

    public override void Init()
    {
        Entity.AddUnlockBuildingByDestroyResources(this);
        if (LightingCuttingAreaZindleAnimator is { } light)
            light.Object.Active = false;
    }

    public bool NotNullHiddenDuringConstructionRoot() => HiddenDuringConstructionRoot.Exists();

    /// <summary>Clears the plot at once.</summary>
    public void DestroyResourceViews()
    {
        foreach (var resource in Present.ToArray())
            resource.PlayAnimationAndDestroy();
        if (!IsAllResourcesCollected)
            return;
        HiddenDuringConstruction(playAnimationHide: true);
        ShowLightingCuttingAreaRoot(false);
    }

    /// <summary>Takes the cover away.</summary>
    public void HiddenDuringConstruction(bool playAnimationHide)
    {
        if (!HiddenDuringConstructionRoot.Exists())
            return;
        if (!playAnimationHide)
        {
            HiddenDuringConstructionRoot.Destroy();
            return;
        }

        foreach (var animator in HiddenDuringConstructionRoot.GetAllInChildren<StateAnimator>())
            animator.SetTrigger(TriggerHide);
        HiddenDuringConstructionRoot.DestroyAfter(DestroyDelayHiddenDuringConstructionRoot);
    }

    public void ShowLightingCuttingAreaRoot(bool value)
    {
        if (LightingCuttingAreaZindleAnimator is { } light && light.Exists())
            (_light ??= new PartSwitch(light.Object)).Set(value);
    }

    /// <summary>Shows what has to go.</summary>
    public void ShowBacklight(bool value)
    {
        ShowLightingCuttingAreaRoot(value);
        foreach (var resource in Present)
            resource.ShowBacklight(value);
    }
}
