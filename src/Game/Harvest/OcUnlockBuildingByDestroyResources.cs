using Game.Entities;
using Game.Ui;
using Game.Units;
using Zindle.Animator;

namespace Game.Harvest;

/// <summary>Keeps a building locked until the harvestable objects on its plot are removed.</summary>
public class OcUnlockBuildingByDestroyResources : ObjectComponent
{
    public const string TriggerHide = "hide";

    /// <summary>Duration of the "hide" animation of the cover, in seconds.</summary>
    private const float CoverHideSeconds = 0.5f;

    private PartSwitch? _lightSwitch;

    public IReadOnlyList<CollectedResource> Resources { get; init; } = [];

    /// <summary>Objects that cover the plot until it is cleared.</summary>
    public SceneObject? HiddenDuringConstructionRoot { get; init; }

    /// <summary>A light above the plot. It has a "hide" animation, and another one that plays when it is activated.</summary>
    public ZindleAnimator? LightingCuttingAreaZindleAnimator { get; init; }

    public bool IsAllResourcesCollected =>
        !Resources.Any(static resource => resource.Exists() && resource.CanCollect);

    private IEnumerable<InteractiveObject> RemainingObjects =>
        Resources.OfType<InteractiveObject>().Where(static resource => resource.Exists());

    public override void Init()
    {
        Entity.AddUnlockBuildingByDestroyResources(this);
        LightingCuttingAreaZindleAnimator?.Object.Active = false;
    }

    public bool NotNullHiddenDuringConstructionRoot() => HiddenDuringConstructionRoot.Exists();

    /// <summary>Removes all remaining objects from the plot.</summary>
    public void DestroyResourceViews()
    {
        foreach (var resource in RemainingObjects.ToArray())
            resource.PlayAnimationAndDestroy();
        if (!IsAllResourcesCollected)
            return;

        HiddenDuringConstruction(playAnimationHide: true);
        ShowLightingCuttingAreaRoot(false);
    }

    /// <summary>Removes the cover.</summary>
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
        HiddenDuringConstructionRoot.DestroyAfter(CoverHideSeconds);
    }

    public void ShowLightingCuttingAreaRoot(bool isVisible)
    {
        if (LightingCuttingAreaZindleAnimator is not { } light || !light.Exists())
            return;

        _lightSwitch ??= new PartSwitch(light.Object);
        _lightSwitch.Set(isVisible);
    }

    /// <summary>Highlights the objects that have to be removed.</summary>
    public void ShowBacklight(bool isVisible)
    {
        ShowLightingCuttingAreaRoot(isVisible);
        foreach (var resource in RemainingObjects)
            resource.ShowBacklight(isVisible);
    }
}
