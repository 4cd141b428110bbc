using Game.Effects;
using Game.Entities;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>Marks a building as a ballista, which shoots at a marker that the player moves over the island.</summary>
public class OcBallista : ObjectComponent
{
    /// <summary>Maximum length of the attack animation, in seconds. A longer one is played faster.</summary>
    public const float AttackSpeed = 3;

    /// <summary>Name of the object that turns towards the marker.</summary>
    public const string FindRootRotate = "RootRotate";

    public const string FindBulletSpawnPoint = "BulletSpawnPoint";

    private readonly List<MoveBox> _targetBounds = [];
    private VirtualCamera? _camera;

    public OcWeaponSelector? WeaponSelector { get; init; }

    /// <summary>The hero stands in this zone for a moment to use the ballista.</summary>
    public TriggerZone? ActivateTriggerZone { get; init; }

    /// <summary>Active while the player aims. It follows the marker.</summary>
    public VirtualCamera? Camera
    {
        get => _camera;
        init => SetCamera(value);
    }

    public BallistaTargetIndicator? TargetIndicator { get; init; }

    /// <summary>Boxes that the marker can't leave, defined by position and scale.</summary>
    public IReadOnlyList<Transform> TargetIndicatorMoveZones { get; init; } = [];

    /// <summary>Turning speed: the ballista turns by this multiple of the remaining angle per second.</summary>
    public float SpeedBallistaRotate { get; init; } = 20;

    /// <summary>Maximum speed of the marker, in world units per second.</summary>
    public float SpeedTargetMove { get; init; } = 20;

    /// <summary>Seconds between two shots, while the attack button is disabled.</summary>
    public float AttackButtonReActivateDuration { get; init; } = 2;

    public bool ShouldShowDamagePopup { get; init; } = true;

    public CanvasMachine? CanvasInfo { get; init; }

    public UiBallistaLevelView? UiBallistaLevelView { get; init; }

    public PathLine? TrajectoryLineRenderer { get; init; }

    public Template<FeedbackPlayer>? FeedbackShot { get; init; }

    public Template<FeedbackPlayer>? FeedbackBulletHit { get; init; }

    /// <summary>Name of the object that the weapon is attached to.</summary>
    public string FindBombContainer { get; init; } = "bombContainer";

    public DateTime LastUsedTime { get; private set; }

    public IReadOnlyList<MoveBox> TargetBounds => _targetBounds;

    /// <summary>Sway frequency of the camera before the attack. It is restored afterwards.</summary>
    public float StartCameraFrequencyGain { get; private set; }

    // State that is managed by the ballista systems.

    public Transform? RootRotate { get; set; }

    /// <summary>Attack settings of the current weapon.</summary>
    public RangeAttackSettings? AttackSettings => WeaponSelector?.CurrentWeapon?.WeaponData.AttackSettings as RangeAttackSettings;

    /// <summary>Seconds between two free uses.</summary>
    public int CooldownSeconds { get; set; }

    /// <summary>Shots per use.</summary>
    public int BulletCount { get; set; }

    /// <summary>Damage per shot.</summary>
    public int Damage { get; set; }

    public int CurrentHitCount { get; set; }

    /// <summary>Remaining shots of the current use.</summary>
    public int CurrentBulletCount { get; set; }

    public void Construct(ILocalizationSetter localizationSetter)
    {
        if (UiBallistaLevelView is not null)
            localizationSetter.InitLocalizable(UiBallistaLevelView);
    }

    public override void Init() => Entity.AddBallista(this);

    public void SwitchTargetIndicatorMoveZones(IReadOnlyList<Transform> zones)
    {
        _targetBounds.Clear();
        _targetBounds.AddRange(zones.Select(static zone => new MoveBox(zone.Position, zone.LocalScale)));
    }

    public void SetCamera(VirtualCamera? camera)
    {
        _camera = camera;
        StartCameraFrequencyGain = camera?.SwayFrequency ?? 0;
    }

    public void ResetCamera() => _camera?.SwayFrequency = StartCameraFrequencyGain;

    public void SetLastUsedTime(DateTime value) => LastUsedTime = value;

    /// <summary>Makes the ballista ready at once.</summary>
    public void ResetCooldown() => LastUsedTime = default;

    protected override void OnCreated()
    {
        SwitchTargetIndicatorMoveZones(TargetIndicatorMoveZones);
        foreach (var part in new SceneComponent?[] { Camera, TargetIndicator, UiBallistaLevelView })
            part?.Object.Active = false;
    }

    public readonly record struct MoveBox(Vector3 Center, Vector3 Size);
}
