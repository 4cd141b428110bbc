using Game.Entities;
using Zindle.Animator;

namespace Game.Harvest;

/// <summary>The plot has to be cleared before anything can be built there.</summary>
public class OcUnlockBuildingByDestroyResources : ObjectComponent
{
    private TimedCall? _fading;

    public IReadOnlyList<CollectedResource> Resources { get; init; } = [];

    /// <summary>Stands there until the plot is clear.</summary>
    public SceneObject? HiddenDuringConstructionRoot { get; init; }

    /// <summary>A light over the plot, with the clips "show" and "hide".</summary>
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
        base.Init();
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
        if (LightingCuttingAreaZindleAnimator is not { } light || !light.Exists() || IsLit(light) == value)
            return;
        _fading?.Kill();
        _fading = null;
        if (value)
        {
            light.Object.Active = true;
            light.Play("show");
            return;
        }

        light.Play("hide");
        _fading = Loop.Timers.AfterUnscaled(light.GetClipDuration("hide"), () => light.Object.Active = false)
            .EndWith(light);
    }

    private bool IsLit(ZindleAnimator light) => light.Object.Active && _fading is null or { IsOver: true };

    /// <summary>Shows what has to go.</summary>
    public void ShowBacklight(bool value)
    {
        ShowLightingCuttingAreaRoot(value);
        foreach (var resource in Present)
            resource.ShowBacklight(value);
    }
}
