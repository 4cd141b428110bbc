using Game.Entities;
using Game.Ui;
using Game.World;

namespace Game.Buildings;

/// <summary>The building can be built: by paying into a zone, or by itself.</summary>
public class OcBuildTrigger : ObjectComponent
{
    private Container _container = null!;
    private TimerSign? _timer;

    /// <summary>Nobody has to pay.</summary>
    public bool AutoBuild { get; set; }

    public TriggerZone? BuildTriggerZone { get; init; }

    /// <summary>A wider zone round the first, in which the hero sees more and can hurry the work.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>Parent of the timer.</summary>
    public SceneObject? Canvas { get; init; }

    /// <summary>Without it a build takes no time.</summary>
    public Template<UiTimerBuildingView>? UiTimerBuildingViewTemplate { get; init; }

    /// <summary>Say what is missing as long as the building is locked.</summary>
    public bool ShouldShowRequiredLevel { get; init; }

    public CanvasRequiredLevel? CanvasRequiredLevel { get; init; }

    /// <summary>The camera flies here when the building unlocks.</summary>
    public bool ShouldHighlightCamera { get; init; } = true;

    public Template? VfxBuildHighlightCamera { get; init; }

    /// <summary>What the player sees of the holm when the building unlocks.</summary>
    public EBuildingUnlockAction UnlockAction { get; init; }

    /// <summary>Seconds.</summary>
    public float ActionUnlockDelay { get; init; }

    /// <summary>The show that finishes a build.</summary>
    public EBuildingBuildAction BuildAction { get; init; }

    /// <summary>Seconds.</summary>
    public float ActionBuildDelay { get; init; }

    public Transform? BuildActionCameraTarget { get; init; }

    public Template? FxBuildActionCamera { get; init; }

    /// <summary>Where the effect stands; without it at the building.</summary>
    public Transform? RootFxBuildActionCamera { get; init; }

    /// <summary>A lock that opens before the building shows up.</summary>
    public StateAnimator? AnimatorBuildActionCamera { get; init; }

    public FlyToTargetSettings? FlyToTargetSettings { get; init; }

    public bool HasUiTimerBuildingView => UiTimerBuildingViewTemplate is not null;

    /// <summary>Made when it is first asked for.</summary>
    public UiTimerBuildingView? UiTimerBuildingView => _timer?.View;

    public void Construct(Container container, ILocalizationSetter localizationSetter)
    {
        _container = container;
        _timer = new TimerSign(UiTimerBuildingViewTemplate, Canvas, localizationSetter);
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
