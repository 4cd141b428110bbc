using Game.Effects;
using Game.Entities;
using Game.Equipment;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>The player steers a marker over the island, and the ballista strikes there.</summary>
public class OcBallista : ObjectComponent
{
    private readonly List<MoveBox> _targetBounds = [];
    private VirtualCamera? _camera;

    public OcWeaponSelector? WeaponSelector { get; init; }

    /// <summary>Standing here takes the player to the ballista.</summary>
    public TriggerZone? ActivateTriggerZone { get; init; }

    /// <summary>Looks at the marker while the player aims.</summary>
    public VirtualCamera? Camera
    {
        get => _camera;
        init => SetCamera(value);
    }

    public BallistaTargetIndicator? TargetIndicator { get; init; }

    /// <summary>Boxes in which the marker may move: their place and scale.</summary>
    public IReadOnlyList<Transform> TargetIndicatorMoveZones { get; init; } = [];

    public float SpeedBallistaRotate { get; init; } = 20;

    public float SpeedTargetMove { get; init; } = 20;

    /// <summary>Seconds until the attack button works again.</summary>
    public const float AttackButtonReActivateDuration = 2;

    public const float AttackSpeed = 3;

    public bool ShouldShowDamagePopup { get; init; } = true;

    public CanvasMachine? CanvasInfo { get; init; }

    public UiBallistaLevelView? UiBallistaLevelView { get; init; }

    public PathLine? TrajectoryLineRenderer { get; init; }

    public Template<FeedbackPlayer>? FeedbackShot { get; init; }

    public Template<FeedbackPlayer>? FeedbackBulletHit { get; init; }

    /// <summary>The name of the part that turns.</summary>
    public const string FindRootRotate = "RootRotate";

    /// <summary>The name of the part that holds the missile.</summary>
    public string FindBombContainer { get; init; } = "bombContainer";

    public const string FindBulletSpawnPoint = "BulletSpawnPoint";

    public DateTime LastUsedTime { get; private set; }

    public IReadOnlyList<MoveBox> TargetBounds => _targetBounds;

    /// <summary>How fast the camera swayed before a volley shook it.</summary>
    public float StartCameraFrequencyGain { get; private set; }

    // What the rules of the ballista keep here.

    public Transform? RootRotate { get; set; }

    /// <summary>How its present weapon shoots.</summary>
    public RangeAttackSettings? Shots => WeaponSelector?.CurrentWeapon?.WeaponData.AttackSettings as RangeAttackSettings;

    public AnimationHelper? AnimationHelper { get; set; }

    /// <summary>Seconds between two uses.</summary>
    public int CooldownSeconds { get; set; }

    /// <summary>Shots of one use.</summary>
    public int BulletCount { get; set; }

    /// <summary>Of one shot.</summary>
    public int Damage { get; set; }

    public int CurrentHitCount { get; set; }

    /// <summary>Shots left in this volley.</summary>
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

    public void ResetCamera()
    {
        if (_camera is not null)
            _camera.SwayFrequency = StartCameraFrequencyGain;
    }

    public void SetLastUsedTime(DateTime value) => LastUsedTime = value;

    protected override void OnCreated()
    {
        SwitchTargetIndicatorMoveZones(TargetIndicatorMoveZones);
        foreach (var part in new SceneComponent?[] { Camera, TargetIndicator, UiBallistaLevelView })
        {
            if (part is not null)
                part.Object.Active = false;
        }
    }

    public readonly record struct MoveBox(Vector3 Center, Vector3 Size);
}
