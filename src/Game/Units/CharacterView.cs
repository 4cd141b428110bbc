using Game.Buildings;
using Game.Effects;
using Game.Entities;
using Game.Goods;
using Game.Harvest;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Units;

/// <summary>
/// A unit: the hero, a soldier, an enemy, a worker. Its behaviour graph decides what it does; what it is able to do
/// stands on the graph's blackboard, where tasks find it by name.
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
    private Blackboard? _ownBlackboard;
    private StateAnimator[]? _animators;
    private ModelClips? _clips;
    private bool _canBeAttacked = true;
    private bool? _isBot;
    private Vector3? _lastDestination;

    public CharacterView()
    {
        (Harvesting, LockedResources) = (new Harvesting(this), new LockedResources(this));
        (_strikes, _carrier) = (new Strikes(this), new LootCarrier(this));
    }

    /// <summary>The kind of the unit.</summary>
    public CharacterData? CharacterData { get; init; }

    /// <summary>Stays where the level put it.</summary>
    public bool IsStationary { get; init; }

    public SceneObject? Shadow { get; init; }

    /// <summary>Missiles start here, if the weapon has no place of its own for them.</summary>
    public Transform? BulletSpawnPointObject { get; init; }

    /// <summary>Where numbers about the unit rise.</summary>
    public Transform? IndicatorSpawnPoint { get; init; }

    /// <summary>Its feet as one sees them: the body may have stepped aside.</summary>
    public Transform? Body { get; init; }

    /// <summary>1 for people of common size.</summary>
    public float Size { get; init; } = 1;

    public float IndicatorRandomOffsetRadius { get; init; }

    public Transform? BuffRoot { get; init; }

    public float AttackDistanceOffset => 0.25f;

    /// <summary>A copy to look at, in a window.</summary>
    public bool IsMainPlayerFor3dView { get; set; }

    /// <summary>The unit is the hero whom the player steers.</summary>
    public bool IsMainPlayer => !IsMainPlayerFor3dView && Object.Tag == CharactersHelper.MainPlayerTag;

    public bool IsEnemy => Object.Layer == CharactersHelper.EnemyLayer;

    /// <summary>A worker or customer: he takes no part in battles.</summary>
    public bool IsBot => _isBot ??= Object.Components.Any(static role => role is CcTrader or CcCounterTrader or CcSeller
        or CcResourceTransporter or CcResourceHarvest);

    /// <summary>Past his own soldiers he is sent on.</summary>
    SceneComponent? IClickable.Look => IsBot || IsEnemy ? this : null;

    /// <summary>Over their heads one sees ground that is far behind them.</summary>
    (float Height, float Radius) IClickable.Reach => (2.1f, 0.5f);

    /// <summary>Whoever clicks on somebody at a shop means the shop.</summary>
    TriggerZone? IClickable.Mark => Get<IVisitsShop>()?.VisitedShop?.FindUsefulMark();

    /// <summary>It has its services and its entity.</summary>
    public bool HasInit { get; private set; }

    /// <summary>The tower that the unit stands on.</summary>
    public OcBuildingTarget? OcBuildingTarget { get; private set; }

    public bool IsTowerCharacter => OcBuildingTarget is not null;

    /// <summary>Those whom the level has placed together with it.</summary>
    public Squad? Squad { get; private set; }

    /// <summary>Where it waits for the battle.</summary>
    public SquadFormation? SquadFormation { get; private set; }

    public bool CanBattle { get; private set; }

    public bool IsHighlight { get; private set; }

    /// <summary>The price at which he stands, or has stood.</summary>
    public TriggerZone? TriggerZone { get; private set; }

    /// <summary>He is on an island of the raiders.</summary>
    public bool IsAbroad => HasInit && _sceneController.IsTravelLevel;

    public string CharacterDataId => CharacterData?.Id ?? "";

    public NavigationAgent? Agent => Get<NavigationAgent>();

    public BehaviourRunner? GraphRunner => _graphRunner ??= HasObject ? Get<BehaviourRunner>() : null;

    public Blackboard Blackboard => GraphRunner?.Blackboard ?? (_ownBlackboard ??= new Blackboard());

    /// <summary>Those of the body and of what belongs to it, the body's first.</summary>
    public IReadOnlyList<StateAnimator> Animators =>
        _animators ??= [.. Object.GetAllInChildren<StateAnimator>(withInactive: true)];

    public StateAnimator? Animator => Animators.Count > 0 ? Animators[0] : null;

    /// <summary>What the body can do, beside its work.</summary>
    public ModelClips Clips => _clips ??= new ModelClips(Object);

    /// <summary>A greeting that is still to come.</summary>
    public IDisposable? ZindleAnimatorTween { get; set; }

    public SceneObject? TargetGo => this.Exists() ? Object : null;

    public Transform? AttackingTransform => this.Exists() ? Transform : null;

    /// <summary>From 0, standing, to 1, at its full speed.</summary>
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

    /// <returns>False while he stands at another price: he is asked for one at a time.</returns>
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
        container.Inject(_carrier);
        _carrier.Init();
        container.Inject(_strikes);
        _strikes.InitWeapon();
        if (IsMainPlayer)
            LearnAsHero();
        else if (IsBot)
            LearnAsWorker();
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

    public void SetStoppingDistance(float distance)
    {
        if (Agent is { } agent)
            agent.StoppingDistance = distance;
    }

    /// <summary>Goes there, unless it is on its way already or near enough.</summary>
    public void SetDestination(Vector3 position)
    {
        // The way may have been lost since: whoever was stopped has to set out again.
        if (Agent is not { } agent || (agent.HasPath || agent.IsPathPending)
            && _lastDestination is { } last && Vector3.DistanceSquared(last, position) < 1e-10f)
            return;
        var isFar = Vector3.Distance(Transform.Position, position) > agent.StoppingDistance;
        _lastDestination = isFar && agent.SetDestination(position) ? position : null;
    }

    /// <summary>Only plays something; see <see cref="SetAnimationTrigger"/> for strikes.</summary>
    public void SetAnimatorTrigger(string trigger)
    {
        foreach (var animator in Animators)
        {
            if (animator.Object.IsActiveInHierarchy && animator.HasParameter(trigger))
                animator.SetTrigger(trigger);
        }
    }

    /// <summary>Cheers again and again, each at his own pace.</summary>
    public void PlayVictoryAnimationLoop()
    {
        if (Animator is not { } animator)
            return;
        animator.SetTrigger("victory");
        Loop.Timers.AfterUnscaled(animator.ClipLength("victory") + 0.2 + 0.3 * Loop.Random.NextDouble(),
            PlayVictoryAnimationLoop).EndWith(this);
    }

    public void HighlightOn() => SetHighlight(true, "unitHighlightOn");

    public void HighlightOff() => SetHighlight(false, "unitHighlightOff");

    protected override void OnCreated()
    {
        foreach (var animator in Animators)
        {
            var helper = animator.Get<AnimationHelper>() ?? animator.Object.Add(new AnimationHelper());
            helper.SetCharacterView(this);
            helper.OnAttackEventFromAnimation.Subscribe(_ => _strikes.AttackEventFromAnimation()).EndWith(this);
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
        // The next hero may be there before this entity is gone, and there is only one.
        Entity.IsPlayer = false;
        base.OnUnsubscribe();
    }

    private void SetHighlight(bool value, string clip)
    {
        IsHighlight = value;
        Clips.Play(clip);
    }
}
