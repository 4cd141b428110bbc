using Game.Entities;
using Game.Ui;
using Game.World;

namespace Game.Buildings;

/// <summary>Marks a building that can be upgraded.</summary>
public class OcUpgradeTrigger : ObjectComponent
{
    private IUpgradeBuildingController _upgradeBuildingController = null!;
    private LazyTimerView? _timer;
    private Container _container = null!;

    /// <summary>Whether the building is upgraded automatically as soon as that is possible.</summary>
    public bool AutoUpgrade { get; init; }

    public EUpgradeTrigger UpgradeTriggerType { get; init; }

    public TriggerZone? UpgradeTriggerZone { get; init; }

    /// <summary>The price that is paid in the zone. Created on first use.</summary>
    public PriceProgress? Price { get; set; }

    /// <summary>Whether the camera flies here when an upgrade becomes available.</summary>
    public bool ShouldHighlightWhenUpgradeAvailable { get; init; }

    /// <summary>A larger zone around the first one. In it the hero sees more details and can speed up the upgrade.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    /// <summary>Parent of the timer.</summary>
    public SceneObject? Canvas { get; init; }

    /// <summary>The timer over the building. If null, upgrades take no time.</summary>
    public Template<UiTimerBuildingView>? UiTimerBuildingViewTemplate { get; init; }

    public Template? VfxUpgradeAvailableHighlightCamera { get; init; }

    public EBuildingUpgradeAction UpgradeAction { get; init; }

    /// <summary>Another model that gets its next level earlier, when the camera starts to move.</summary>
    public LevelView? IncrementLevelViewBeforeUpgradeAction { get; init; }

    /// <summary>Effect that appears at every part of the model that is called <see cref="FxSpawnPointName"/>.</summary>
    public Template? VfxUpgradeSpawnInWall { get; init; }

    /// <summary>Seconds within which all of these effects start.</summary>
    public const float DurationVfxUpgrade = 0.5f;

    /// <summary>Seconds until each of these effects disappears.</summary>
    public const float VfxLifetime = 1.8f;

    /// <summary>Animation of the model while these effects appear.</summary>
    public const string TriggerName = "upgrade";

    public const string FxSpawnPointName = "FXCastleUpgradePoint";

    /// <summary>Target of the camera while the castle is extended.</summary>
    public SceneObject? VfxCameraTarget { get; init; }

    /// <summary>Seconds before the camera starts to zoom out.</summary>
    public const float DelayBeforeStart = 0.3f;

    /// <summary>Seconds between the end of the effects and the return of the camera.</summary>
    public const float DelayBeforeBackCamera = 0.3f;

    /// <summary>Whether an automatic upgrade will happen in the next frame.</summary>
    public bool HasAutoUpgradeProcess { get; set; }

    public bool HasUiTimerBuildingView => UiTimerBuildingViewTemplate is not null;

    /// <summary>Created on first access.</summary>
    public UiTimerBuildingView? UiTimerBuildingView => _timer?.View;

    public void Construct(Container container, ILocalizationSetter localizationSetter,
        IUpgradeBuildingController upgradeBuildingController)
    {
        _container = container;
        _upgradeBuildingController = upgradeBuildingController;
        _timer = new LazyTimerView(UiTimerBuildingViewTemplate, Canvas, localizationSetter);
    }

    public CanvasBuild? GetCanvasUpgrade() => UpgradeTriggerZone?.CanvasTriggerZone as CanvasBuild;

    public override void Init()
    {
        Entity.AddUpgradeTrigger(this);
        GetCanvasUpgrade()?.InjectParts(_container);
    }

    /// <summary>Plays the upgrade effects. For level designers.</summary>
    public void ShowUpgradeFxForTest()
    {
        if (HasEntity)
            _upgradeBuildingController.ShowUpgradeFx(Entity, complete: null);
    }
}
