using Game.Effects;
using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>
/// A visible piece of a currency: it leaps, flies, lies on the ground or in a pile. What it stands for is counted by
/// whoever sent it on its way, when it lands.
/// </summary>
public sealed class LootAnimation : SceneComponent, IClickable
{
    /// <summary>Items vanish behind somebody's chest, as the player sees him.</summary>
    private const float ChestHeight = 1, BehindChest = 0.4f;

    private readonly Dictionary<SceneObject, Layer> _layers = [];
    private Subject<LootAnimation> _onFlyComplete = new();
    private ILootWorld _world = null!;
    private LootMotion _motion = null!;
    private GroundWatch _ground = null!;
    private ModelClips? _clips;
    private Transform? _model;
    private Vector3 _modelScale;
    private Transform? _target;
    private Vector3? _flyPosition;
    private CharacterView? _owner;
    private float _curveMult = 1;
    private bool _blockDestroy;
    private bool _showsGain;

    /// <summary>Holds the model, and turns with it.</summary>
    public required Transform View { get; init; }

    /// <summary>The item has landed, and still knows what it carries and where it was to go.</summary>
    public Observable<LootAnimation> OnFlyComplete => _onFlyComplete;

    public LootData LootData { get; private set; } = LootData.Usual;

    public CurrencyAmount? CurrencyAmount { get; private set; }

    /// <summary>The place in a pile to which it flies.</summary>
    public StockData? StockData { get; private set; }

    /// <summary>It counts to a pile already, but can't be taken from there yet.</summary>
    public bool IsComing => StockData is not null;

    /// <summary>It lies on the ground for the hero, or falls there.</summary>
    public bool IsForHero => _ground.IsOn;

    SceneComponent? IClickable.Look => IsForHero ? this : null;

    (float Height, float Radius) IClickable.Reach => (0.5f, 0.5f);

    /// <summary>It is to land on somebody's back.</summary>
    public bool ShouldStack { get; private set; }

    /// <summary>The pool that it comes from; empty for one of its own.</summary>
    public string PoolCurrencyDataId { get; private set; } = "";

    /// <summary>It lies in a pile that is out of sight.</summary>
    public bool IsHide { get; set; }

    /// <summary>Near enough to the hero.</summary>
    public bool IsHeard => _world.IsHeard(Transform.Position);

    public void Construct(ILootWorld world)
    {
        _world = world;
        _motion = new LootMotion(this, View, world);
        _ground = new GroundWatch(this, world, PickUp);
    }

    public void SetPoolCurrencyDataId(string currencyId) => PoolCurrencyDataId = currencyId;

    public void SetData(LootData data, SceneObject? model)
    {
        LootData = data;
        _clips = model is null ? null : new ModelClips(model);
        _model = model?.Transform;
        _modelScale = _model?.LocalScale ?? Vector3.One;
    }

    public void SetCurrencyAmount(CurrencyAmount? amount) => CurrencyAmount = amount;

    public void SetTarget(Transform? target) => (_target, _flyPosition) = (target, null);

    public void SetFlyPosition(Vector3 position) => (_target, _flyPosition) = (null, position);

    public void SetStockData(StockData? place) => StockData = place;

    public void SetShouldStack(bool value) => ShouldStack = value;

    /// <summary>The character whose back it shall land on.</summary>
    public void SetOwnerCharacterView(CharacterView? owner) => _owner = owner;

    /// <summary>It stays where it lands, for whoever puts it somewhere.</summary>
    public void SetBlockDestroy(bool value) => _blockDestroy = value;

    public void SetNeedShowResourceIndicator(bool value) => _showsGain = value;

    public void SetNeedCheckPlayerMainDropTriggerZoneActive(bool value) => _ground.NeedsDropZone = value;

    /// <summary>How far and high it leaps.</summary>
    public void SetCommonCurveMult(float value) => _curveMult = value;

    /// <summary>Forgets who waited for the last flight.</summary>
    public void Init()
    {
        _onFlyComplete.Dispose();
        _onFlyComplete = new Subject<LootAnimation>();
    }

    /// <summary>Leaps out and flies to where it shall go.</summary>
    public void Drop(bool isSpend)
    {
        var data = isSpend ? LootData.LootDropOnSpendData : LootData.LootDropData;
        if (_flyPosition is { } place)
        {
            _motion.Toss(data, place, Land);
            _motion.Tumble(data, data.DurationDrop + data.DurationFlyToTarget);
            return;
        }

        var direction = GetDirection();
        if (direction.LengthSquared() > 1e-10f)
            Transform.Forward = direction;
        var seconds = DrawSeconds(data);
        _motion.Leap(data, seconds, _curveMult, GetDirection, () => FlyOn(data.DurationFlyToTarget));
        _motion.Tumble(data, seconds + data.DurationFlyToTarget);
    }

    /// <summary>Falls to the ground, and waits there for the hero.</summary>
    public void DropOnTheGround(CurrencyAmount amount)
    {
        CurrencyAmount = amount;
        _ground.Expect();
        var ground = LootData.LootDropOnGroundData;
        var data = ground.LootDropData;
        Transform.LocalEulerAngles = Transform.LocalEulerAngles with { Y = _motion.Between((0, 360)) };
        var seconds = DrawSeconds(data);
        _motion.Leap(data, seconds, _curveMult, GetDirection, () =>
            _motion.Settle(_world.OnGround(Transform.Position) + new Vector3(0, ground.GroundOffsetY, 0),
                ground.DurationFlyToGround, () =>
                {
                    Play("onGround");
                    _ground.Start(ground, Loop.Random.NextSingle());
                }));
        _motion.Tumble(data, seconds + ground.DurationFlyToGround);
    }

    /// <summary>Flies onto the character's back; whether there is room is up to the caller.</summary>
    public void DropInCharacterStack(CurrencyAmount amount, CharacterView owner)
    {
        CurrencyAmount = amount;
        ShouldStack = true;
        FlyToStack(owner);
    }

    public void FlyToTarget(Transform target, Vector3 offset, float seconds) =>
        _motion.FlyTo(() => target.Exists() ? target.Position + offset : null, seconds, Land);

    public void FlyToPosition(Vector3 position, float seconds) => _motion.FlyTo(() => position, seconds, Land);

    /// <summary>Flies to where its currency is counted: from behind the screens, then over them.</summary>
    public void FlyToResourcesPanel(Transform? root, Action<LootAnimation> complete)
    {
        Object.SetParent(null, keepWorldPlace: true);
        var currency = CurrencyAmount?.Currency;
        _motion.FlyToCounter(LootData.LootFlyToResourceData, () => _world.GetCounterPoint(currency),
            () => SetLayer(RenderLayers.AboveUi), () =>
        {
            _world.OnCounterReached(currency);
            complete(this);
        });
        if (LootData.FvxDestroyFromStack is { } effect && root.Exists())
            _world.ShowEffect(effect, root, Transform.Position);
    }

    /// <summary>"show", "hide" and "onGround", if the model has them.</summary>
    public void Play(string clip)
    {
        if (_clips?.Has(clip) == true)
            _clips.Play(clip);
    }

    /// <summary>The end of the item: it goes back to its pool, or for good.</summary>
    public void DestroyProcess()
    {
        if (!this.Exists())
            return;
        // What waits in its pool is switched off itself; what lies in a hidden pile is not.
        var isInPool = !Object.Active;
        ResetState();
        if (!isInPool)
            _world.Release(this);
    }

    /// <summary>Stops where it is and forgets where it came from and was to go.</summary>
    public void ResetState()
    {
        _motion.Stop();
        _ground.Stop();
        _clips?.Stop();
        // It may have been hidden on a shelf.
        if (_model.Exists())
            _model.LocalScale = _modelScale;
        Init();
        (_target, _flyPosition, _owner, StockData) = (null, null, null, null);
        _blockDestroy = _showsGain = ShouldStack = IsHide = false;
        _curveMult = 1;
        Transform.LocalScale = View.LocalScale = Vector3.One;
        Transform.LocalRotation = View.LocalRotation = Quaternion.Identity;
    }

    public void SetLayer(Layer layer)
    {
        foreach (var part in View.Object.Children)
            SetLayer(part, layer);
    }

    public void ClearLayer()
    {
        foreach (var (part, layer) in _layers)
            part.Layer = layer;
        _layers.Clear();
    }

    protected override void OnDisabled()
    {
        if (this.Exists() && _world is not null)
            ResetState();
    }

    private void SetLayer(SceneObject part, Layer layer)
    {
        _layers.TryAdd(part, part.Layer);
        part.Layer = layer;
        foreach (var child in part.Children)
            SetLayer(child, layer);
    }

    private float DrawSeconds(LootDropData data) =>
        data.DurationDrop + _motion.Between((-data.DurationDropRandom, data.DurationDropRandom));

    /// <summary>Over the ground to where it shall go; without a goal straight on.</summary>
    private Vector3 GetDirection()
    {
        var goal = _target.Exists() ? _target.Position : _flyPosition;
        return goal is { } place ? (place - Transform.Position) with { Y = 0 } : Transform.Forward;
    }

    private Vector3 InReceipt() =>
        new Vector3(0, ChestHeight, 0) + Vector3.Transform(new Vector3(0, 0, BehindChest), _world.CameraRotation);

    private void FlyOn(float seconds)
    {
        if (_target is { } target)
            FlyToTarget(target, InReceipt(), seconds);
        else
            FlyToPosition(_flyPosition ?? _world.OnGround(Transform.Position), seconds);
    }

    private void PickUp()
    {
        _clips?.Stop();
        if (ShouldStack)
            FlyToStack(_world.Hero!);
        else
            FlyToTarget(_world.Hero!.Transform, InReceipt(), LootData.LootDropOnGroundData.LootDropData.DurationFlyToTarget);
    }

    private void FlyToStack(CharacterView owner)
    {
        _owner = owner;
        var offset = owner.GetStackPosition(LootData.SizeInStack) - owner.StackRoot.Position;
        // Counted from now on, or a row of items would all find the last free place.
        owner.ReserveStackPlace(this);
        FlyToTarget(owner.StackRoot, offset, LootData.LootDropOnGroundData.LootDropData.DurationFlyToTarget);
    }

    private void Land()
    {
        if (!Object.IsActiveInHierarchy)
            return;
        var flight = _onFlyComplete;
        flight.OnNext(this);
        // Somebody has ended the item meanwhile, and it may be on its next way already.
        if (flight != _onFlyComplete || !this.Exists())
            return;
        if (ShouldStack)
            LandOnBack();
        else if (_blockDestroy)
            ResetState();
        else
        {
            if (_showsGain && CurrencyAmount is { } gain)
                _world.ShowGain(gain);
            DestroyProcess();
        }
    }

    private void LandOnBack()
    {
        if (!_owner.Exists())
            return;
        var owner = _owner;
        ResetState();
        ShouldStack = true;
        owner.StackLootAnimation(this);
    }
}
