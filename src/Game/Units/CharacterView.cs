using Game.App;
using Game.Effects;
using Game.Entities;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Units;

/// <summary>
/// A unit: the hero, a soldier, an enemy, a worker or a customer. It is controlled by its behaviour graph. The graph's
/// blackboard contains the stats of the unit, which tasks read by name.
/// </summary>
public partial class CharacterView : EntityView, ITargetDamage, IAttacking, IClickable
{
    private readonly List<AnimationHelper> _animationHelpers = [];

    [Inject]
    private readonly SignalBus _signalBus = null!;

    [Inject]
    private readonly GameData _gameData = null!;

    [Inject]
    private readonly PoolController _poolController = null!;

    [Inject]
    private readonly ISceneController _sceneController = null!;

    [Inject]
    private readonly ILocalizationProvider _localizationProvider = null!;

    private BehaviourRunner? _graphRunner;

    private StateAnimator[]? _animators;
    private ModelClips? _clips;
    private bool _canBeAttacked = true;
    private bool? _isBot;
    private Vector3? _lastDestination;

    public CharacterView() => _attacks = new UnitAttacks(this);

    public CharacterData? CharacterData { get; init; }

    /// <summary>Whether the unit never leaves its initial position.</summary>
    public bool IsStationary { get; init; }

    public SceneObject? Shadow { get; init; }

    /// <summary>Start of projectiles, if the weapon has no spawn point of its own.</summary>
    public Transform? BulletSpawnPointObject { get; init; }

    /// <summary>Start of the damage numbers and other indicators.</summary>
    public Transform? IndicatorSpawnPoint { get; init; }

    /// <summary>The model. It can stand beside the actual position of the unit.</summary>
    public Transform? Body { get; init; }

    /// <summary>The head of the model, at the neck.</summary>
    public Transform? Head { get; init; }

    public float IndicatorRandomOffsetRadius { get; init; }

    public Transform? BuffRoot { get; init; }

    public float AttackDistanceOffset => 0.25f;

    /// <summary>Whether this is a copy of the hero that is displayed in a window.</summary>
    public bool IsMainPlayerFor3dView { get; set; }

    /// <summary>Whether this is the hero.</summary>
    public bool IsMainPlayer => !IsMainPlayerFor3dView && Object.Tag == CharactersHelper.MainPlayerTag;

    public bool IsEnemy => Object.Layer == CharactersHelper.EnemyLayer;

    /// <summary>Whether this is a worker, customer or seller, who takes no part in battles.</summary>
    public bool IsBot => _isBot ??= Get<IBotRole>() is not null;

    /// <summary>The zone where the hero can hire the unit. Null if he can't.</summary>
    public TriggerZone? HireZone { get; set; }

    /// <summary>In battle, clicks on the player's own soldiers go to whatever is behind them.</summary>
    SceneComponent? IClickable.VisiblePart =>
        IsBot || IsEnemy || HireZone is not null || SquadFormation is not null ? this : null;

    /// <summary>The ground that is visible above a unit's head is far behind it, so the height must not be larger.</summary>
    (float Height, float Radius) IClickable.ClickArea => (2.1f, 0.5f);

    TriggerZone? IClickable.Zone => HireZone ?? Get<IBotRole>()?.ClickedZone;

    /// <summary>Whether the services are injected and the entity exists.</summary>
    public bool HasInit { get; private set; }

    /// <summary>The building on which the unit stands, such as a tower.</summary>
    public OcBuildingTarget? OcBuildingTarget { get; private set; }

    public bool IsTowerCharacter => OcBuildingTarget is not null;

    /// <summary>The units that were placed in the level together with this one.</summary>
    public Squad? Squad { get; private set; }

    /// <summary>The formation in which the unit waits for the battle.</summary>
    public SquadFormation? SquadFormation { get; private set; }

    public bool CanBattle { get; private set; }

    public bool IsHighlight { get; private set; }

    /// <summary>The trigger zone in which the hero pays, or has paid last.</summary>
    public TriggerZone? TriggerZone { get; private set; }

    /// <summary>Whether the unit is on an enemy island.</summary>
    public bool IsOnEnemyIsland => HasInit && _sceneController.IsTravelLevel;

    public string CharacterDataId => CharacterData?.Id ?? "";

    public NavigationAgent? Agent => Get<NavigationAgent>();

    public BehaviourRunner? GraphRunner => _graphRunner ??= HasObject ? Get<BehaviourRunner>() : null;

    public Blackboard Blackboard => GraphRunner?.Blackboard ?? OwnBlackboard;

    /// <summary>Blackboard of units without a behaviour graph.</summary>
    private Blackboard OwnBlackboard => field ??= new Blackboard();

    /// <summary>The animators of the body and of attached models. That of the body comes first.</summary>
    public IReadOnlyList<StateAnimator> Animators =>
        _animators ??= [.. Object.GetAllInChildren<StateAnimator>(withInactive: true)];

    /// <summary>Length of the death animation in seconds.</summary>
    public float DurationDeathAnimation => Animator?.LengthOf(UnitAnimations.Death) ?? 0;

    public StateAnimator? Animator => Animators.Count > 0 ? Animators[0] : null;

    /// <summary>Additional animations of the model.</summary>
    public ModelClips Clips => _clips ??= new ModelClips(Object);

    /// <summary>The unit's own material. Null until it has got another one.</summary>
    public Material? OriginalMaterial { get; private set; }

    /// <summary>Delay until the unit starts waving.</summary>
    public IDisposable? ZindleAnimatorTween { get; set; }

    public SceneObject? TargetGo => this.Exists() ? Object : null;

    public Transform? AttackingTransform => this.Exists() ? Transform : null;

    /// <summary>Current speed, from 0 for standing to 1 for full speed.</summary>
    public float CurrentNormalizedSpeed
    {
        get => Read<float>(BlackBoardNames.CURRENT_NORMALIZED_SPEED);
        set => Blackboard.Set(BlackBoardNames.CURRENT_NORMALIZED_SPEED, value);
    }

    internal IReadOnlyList<AnimationHelper> AnimationHelpers => _animationHelpers;

    public string? Guid
    {
        get
        {
            if (Get<MapGuid>() is { } guid)
                return guid.Guid;

            Log.Error($"not found guid for {Object.Name}", this);
            return null;
        }
    }

    internal CharacterData Kind =>
        CharacterData ?? throw new InvalidOperationException($"[CharacterView] {Object.Path} has no CharacterData");

    /// <returns>False while the hero stands in another zone, as he can only pay in one at a time.</returns>
    public bool TryPayAt(TriggerZone zone)
    {
        if (TriggerZone is { IsActive: true } && TriggerZone != zone)
            return false;

        TriggerZone = zone;
        return true;
    }

    public void Construct(Container container, GameContext gameContext)
    {
        HasInit = true;
        CreateEntity(gameContext, container);
        InitBlackboard();
        container.Inject(Carrier);
        Carrier.Init();
        container.Inject(_attacks);
        _attacks.InitWeapon();

        if (IsMainPlayer)
            InitHeroUpgrades();
        else if (IsBot)
            InitWorkerUpgrades();
    }

    public void CreateEntity(GameContext gameContext, Container container)
    {
        var entity = gameContext.CreateEntity();
        entity.AddTransform(Transform);
        entity.AddCharacterView(this);
        if (Object.GetInChildren<VfxContainerView>(withInactive: true) is { } vfxContainer)
            entity.AddVfxContainer(vfxContainer);
        entity.IsPlayer = IsMainPlayer;
        Link(entity);
        Object.JoinRoles(entity, container);
    }

    public string GetCaptionLocalize() => _localizationProvider.Get(Kind.GetCaptionTemplateLocalize);

    public Vector3 GetTargetPoint() => Transform.Position + new Vector3(0, IsMainPlayer ? 1.5f : 1, 0);

    public Vector3 GetIndicatorSpawnPoint() =>
        (IndicatorSpawnPoint ?? Transform).Position + Loop.Random.OnDisc(IndicatorRandomOffsetRadius);

    public bool CanBeAttacked() => IsTowerCharacter || _canBeAttacked;

    public void SetCanBeAttacked(bool value) => _canBeAttacked = value;

    public void SetCanBattle(bool value)
    {
        CanBattle = value;
        Blackboard.Set(BlackBoardNames.CAN_BATTLE, value);
    }

    public void SetOcBuildingTarget(OcBuildingTarget target) => OcBuildingTarget = target;

    public void SetSquad(Squad? squad) => Squad = squad;

    public void SetSquadFormation(SquadFormation? formation) => SquadFormation = formation;

    public void SetStoppingDistance(float distance) => Agent?.StoppingDistance = distance;

    /// <summary>Sends the unit to a position, unless it is already on its way or close enough.</summary>
    public void SetDestination(Vector3 position)
    {
        if (Agent is not { } agent)
            return;

        // The path may have been reset since then, so the same destination may have to be set again.
        var isOnItsWay = agent.HasPath || agent.IsPathPending;
        if (isOnItsWay && _lastDestination is { } last && Vector3.DistanceSquared(last, position) < 1e-10f)
            return;

        var isFar = Vector3.Distance(Transform.Position, position) > agent.StoppingDistance;
        _lastDestination = isFar && agent.SetDestination(position) ? position : null;
    }

    /// <summary>Only plays an animation. Use <see cref="SetAnimationTrigger"/> to attack.</summary>
    public void ApplyAnimationTrigger(string trigger)
    {
        foreach (var animator in Animators)
        {
            if (animator.Object.IsActiveInHierarchy && animator.HasParameter(trigger))
                animator.SetTrigger(trigger);
        }
    }

    /// <summary>Repeats the victory animation. Random pauses keep units from cheering in step.</summary>
    public void PlayVictoryAnimationLoop()
    {
        if (Animator is not { } animator)
            return;

        animator.SetTrigger(UnitAnimations.Victory);
        var delay = animator.GetAnimationDuration(UnitAnimations.Victory) + 0.2 + 0.3 * Loop.Random.NextDouble();
        Loop.Timers.AfterUnscaled(delay, PlayVictoryAnimationLoop).EndWith(this);
    }

    /// <summary>Changes the surface of the whole unit. <see cref="OriginalMaterial"/> restores it.</summary>
    public void ReplaceMaterial(Material material)
    {
        foreach (var part in Object.GetAllInChildren<MeshRenderer>().Where(part => part.Object != Shadow))
        {
            OriginalMaterial ??= part.Material;
            part.Material = material;
        }
    }

    public void HighlightOn() => SetHighlight(true, UnitAnimations.UnitHighlightOn);

    public void HighlightOff() => SetHighlight(false, UnitAnimations.UnitHighlightOff);

    protected override void OnCreated()
    {
        foreach (var animator in Animators)
        {
            var helper = animator.Get<AnimationHelper>() ?? animator.Object.Add(new AnimationHelper());
            helper.SetCharacterView(this);
            helper.OnAttackEventFromAnimation.Subscribe(_ => _attacks.AttackEventFromAnimation()).EndWith(this);
            _animationHelpers.Add(helper);
        }
    }

    protected override void OnDestroyed()
    {
        (GetAttackSetting() as IDisposable)?.Dispose();
        base.OnDestroyed();
    }

    protected override void OnUnsubscribe()
    {
        // The next hero can be created before this entity is removed, and there must be only one.
        Entity.IsPlayer = false;
        base.OnUnsubscribe();
    }

    private void SetHighlight(bool isHighlighted, string clip)
    {
        IsHighlight = isHighlighted;
        Clips.Play(clip);
    }
}
