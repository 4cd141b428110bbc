using Game.Entities;
using Game.Ui;
using Game.World;

namespace Game.Buildings;

/// <summary>The building has further levels.</summary>
public class OcUpgradeTrigger : ObjectComponent
{
    private IUpgradeBuildingController _upgradeBuildingController = null!;
    private TimerSign? _timer;
    private Container _container = null!;

    /// <summary>The next level comes by itself as soon as it can.</summary>
    public bool AutoUpgrade { get; init; }

    public EUpgradeTrigger UpgradeTriggerType { get; init; }

    public TriggerZone? UpgradeTriggerZone { get; init; }

    /// <summary>The camera flies here when an upgrade is on offer.</summary>
    public bool ShouldHighlightWhenUpgradeAvailable { get; init; }

    /// <summary>A wider zone round the first, in which the hero sees more and can hurry the work.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>Parent of the timer.</summary>
    public SceneObject? Canvas { get; init; }

    /// <summary>Without it an upgrade takes no time.</summary>
    public Template<UiTimerBuildingView>? UiTimerBuildingViewTemplate { get; init; }

    public Template? VfxUpgradeAvailableHighlightCamera { get; init; }

    public EBuildingUpgradeAction UpgradeAction { get; init; }

    /// <summary>Another look that grows a little earlier, when the camera sets out.</summary>
    public LevelView? IncrementLevelViewBeforeUpgradeAction { get; init; }

    /// <summary>Rises from the walls wherever a part of the look is called <see cref="FxSpawnPointName"/>.</summary>
    public Template? VfxUpgradeSpawnInWall { get; init; }

    /// <summary>Seconds over which these effects are spread.</summary>
    public const float DurationVfxUpgrade = 0.5f;

    /// <summary>Seconds in which the camera stays for them.</summary>
    public const float VfxLifetime = 1.8f;

    public const string TriggerName = "upgrade";

    public const string FxSpawnPointName = "FXCastleUpgradePoint";

    /// <summary>Where the camera goes to see the castle grow.</summary>
    public SceneObject? VfxCameraTarget { get; init; }

    public const float DelayBeforeStart = 0.3f;

    public const float DelayBeforeBackCamera = 0.3f;

    /// <summary>The next level is on its way already.</summary>
    public bool HasAutoUpgradeProcess { get; set; }

    public bool HasUiTimerBuildingView => UiTimerBuildingViewTemplate is not null;

    /// <summary>Made when it is first asked for.</summary>
    public UiTimerBuildingView? UiTimerBuildingView => _timer?.View;

    public void Construct(Container container, ILocalizationSetter localizationSetter,
        IUpgradeBuildingController upgradeBuildingController)
    {
        _container = container;
        _upgradeBuildingController = upgradeBuildingController;
        _timer = new TimerSign(UiTimerBuildingViewTemplate, Canvas, localizationSetter);
    }

    public CanvasBuild? GetCanvasUpgrade() => UpgradeTriggerZone?.CanvasTriggerZone as CanvasBuild;

    public override void Init()
    {
        Entity.AddUpgradeTrigger(this);
        GetCanvasUpgrade()?.InjectParts(_container);
    }

    /// <summary>For the people who build levels.</summary>
    public void ShowUpgradeFxForTest()
    {
        if (HasEntity)
            _upgradeBuildingController.ShowUpgradeFx(Entity, null);
    }
}
