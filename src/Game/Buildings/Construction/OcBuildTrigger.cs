using Game.Entities;
using Game.Ui;
using Game.World;

namespace Game.Buildings;

/// <summary>Marks a building that can be built, either automatically or by paying in a trigger zone.</summary>
public class OcBuildTrigger : ObjectComponent
{
    private Container _container = null!;
    private LazyTimerView? _timer;

    /// <summary>Whether the building is built automatically and without payment.</summary>
    public bool AutoBuild { get; set; }

    public TriggerZone? BuildTriggerZone { get; init; }

    /// <summary>The price that is paid in the zone. Created on first use.</summary>
    public PriceProgress? Price { get; set; }

    /// <summary>A larger zone around the first one. In it the hero sees more details and can speed up the construction.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>Parent object of the timer.</summary>
    public SceneObject? Canvas { get; init; }

    /// <summary>The timer over the building. If null, the construction takes no time.</summary>
    public Template<UiTimerBuildingView>? UiTimerBuildingViewTemplate { get; init; }

    /// <summary>Whether a sign shows the requirements while the building is locked.</summary>
    public bool ShouldShowRequiredLevel { get; init; }

    public CanvasRequiredLevel? CanvasRequiredLevel { get; init; }

    /// <summary>Whether the camera flies here when the building is unlocked.</summary>
    public bool ShouldHighlightCamera { get; init; } = true;

    public Template? VfxBuildHighlightCamera { get; init; }

    /// <summary>Additional camera movement while the unlocked plot is shown.</summary>
    public EBuildingUnlockAction UnlockAction { get; init; }

    /// <summary>The animation with which the construction is finished.</summary>
    public EBuildingBuildAction BuildAction { get; init; }

    /// <summary>Seconds until <see cref="BuildAction"/> starts.</summary>
    public float ActionBuildDelay { get; init; }

    public Transform? BuildActionCameraTarget { get; init; }

    public Template? FxBuildActionCamera { get; init; }

    /// <summary>Position of the effect. The default is the position of the building.</summary>
    public Transform? RootFxBuildActionCamera { get; init; }

    /// <summary>Animates a lock that opens before the building appears.</summary>
    public StateAnimator? AnimatorBuildActionCamera { get; init; }

    public FlyToTargetSettings? FlyToTargetSettings { get; init; }

    public bool HasUiTimerBuildingView => UiTimerBuildingViewTemplate is not null;

    /// <summary>Created on first access.</summary>
    public UiTimerBuildingView? UiTimerBuildingView => _timer?.View;

    public void Construct(Container container, ILocalizationSetter localizationSetter)
    {
        _container = container;
        _timer = new LazyTimerView(UiTimerBuildingViewTemplate, Canvas, localizationSetter);
    }

    public void SetAutoBuild() => AutoBuild = true;

    public CanvasBuild? GetCanvasBuild() => BuildTriggerZone?.CanvasTriggerZone as CanvasBuild;

    public override void Init()
    {
        if (!AutoBuild)
            GetCanvasBuild()?.InjectParts(_container);
        else if (CanvasRequiredLevel is { } sign)
            sign.Object.Active = false;
        Entity.AddBuildTrigger(this);
    }
}
