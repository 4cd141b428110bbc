using Game.Effects;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>
/// An item that represents an amount of a currency in the level. It can fly, lie on the ground or in a stock, or be carried.
/// The code that starts a flight has to add the amount when the item has landed.
/// </summary>
public sealed class LootAnimation : SceneComponent, IClickable
{
    /// <summary>Height above a unit's feet at which items that fly to it disappear.</summary>
    private const float ChestHeight = 1;

    /// <summary>
    /// Distance behind a unit's chest, as seen from the camera, at which items that fly to it disappear.
    /// </summary>
    private const float ChestDistance = 0.4f;

    private readonly Dictionary<SceneObject, Layer> _layers = [];
    private Subject<LootAnimation> _onFlyComplete = new();
    private ILootWorld _lootWorld = null!;
    private LootMotion _motion = null!;
    private GroundWatch _groundWatch = null!;
    private ModelClips? _clips;
    private Transform? _model;
    private Vector3 _modelScale;
    private Transform? _target;
    private Vector3? _flyPosition;
    private CharacterView? _owner;
    private float _curveMult = 1;
    private bool _blockDestroy;
    private bool _showsGain;

    /// <summary>Parent of the model. Only this object rotates during a flight.</summary>
    public required Transform View { get; init; }

    private Vector3? Goal => _target.Exists() ? _target.Position : _flyPosition;

    /// <summary>Raised when the item has landed, while its amount and target are still set.</summary>
    public Observable<LootAnimation> OnFlyComplete => _onFlyComplete;

    public LootData LootData { get; private set; } = LootData.Default;

    public CurrencyAmount? CurrencyAmount { get; private set; }

    /// <summary>The position in a stock to which the item is flying.</summary>
    public StockData? StockData { get; private set; }

    /// <summary>
    /// Whether the item is flying to a stock. It already belongs to the stock, but can't be taken from it yet.
    /// </summary>
    public bool IsFlyingToStock => StockData is not null;

    /// <summary>Whether the item lies on the ground or is falling there, for the hero to pick up.</summary>
    public bool IsForHero => _groundWatch.IsOnGround;

    SceneComponent? IClickable.VisiblePart => IsForHero ? this : null;

    (float Height, float Radius) IClickable.ClickArea => (0.5f, 0.5f);

    /// <summary>Whether the item will be carried by a unit after landing.</summary>
    public bool ShouldStack { get; private set; }

    /// <summary>Currency id of the object pool to which the item belongs. Empty if it isn't pooled.</summary>
    public string PoolCurrencyDataId { get; private set; } = "";

    /// <summary>Whether the item is hidden, since the shelf shows fewer goods than before.</summary>
    public bool IsHide { get; set; }

    /// <summary>Whether sounds at the item's position can be heard.</summary>
    public bool IsAudible => _lootWorld.IsAudible(Transform.Position);

    public void Construct(ILootWorld lootWorld)
    {
        _lootWorld = lootWorld;
        _motion = new LootMotion(this, View, lootWorld);
        _groundWatch = new GroundWatch(this, lootWorld, PickUp);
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

    public void SetTarget(Transform? target)
    {
        _target = target;
        _flyPosition = null;
    }

    public void SetFlyPosition(Vector3 position)
    {
        _target = null;
        _flyPosition = position;
    }

    public void SetStockData(StockData? slot) => StockData = slot;

    public void SetShouldStack(bool value) => ShouldStack = value;

    /// <summary>Sets the character who will carry the item.</summary>
    public void SetOwnerCharacterView(CharacterView? owner) => _owner = owner;

    /// <summary>Sets whether the item is kept after landing instead of being removed.</summary>
    public void SetBlockDestroy(bool value) => _blockDestroy = value;

    public void SetNeedShowResourceIndicator(bool value) => _showsGain = value;

    public void SetNeedCheckPlayerMainDropTriggerZoneActive(bool value) => _groundWatch.NeedsDropZone = value;

    /// <summary>Sets the factor for the length and height of the item's leaps.</summary>
    public void SetCommonCurveMult(float value) => _curveMult = value;

    /// <summary>Removes all subscribers of the last flight.</summary>
    public void Init()
    {
        _onFlyComplete.Dispose();
        _onFlyComplete = new Subject<LootAnimation>();
    }

    /// <summary>Lets the item leap out and fly to its target.</summary>
    public void Drop(bool isSpend)
    {
        var data = isSpend ? LootData.LootDropOnSpendData : LootData.LootDropData;
        if (_flyPosition is { } position)
        {
            _motion.Toss(data, position, Land);
            _motion.Tumble(data, data.DurationDrop + data.DurationFlyToTarget);
            return;
        }

        TurnToGoal();
        var seconds = GetDurationDrop(data);
        _motion.Leap(data, seconds, _curveMult, () => Goal, () => FlyToTargetOrPosition(data.DurationFlyToTarget));
        _motion.Tumble(data, seconds + data.DurationFlyToTarget);
    }

    /// <summary>Lets the item fall to the ground, where the hero can pick it up.</summary>
    public void DropOnTheGround(CurrencyAmount amount)
    {
        CurrencyAmount = amount;
        _groundWatch.BeginFall();

        var groundData = LootData.LootDropOnGroundData;
        var dropData = groundData.LootDropData;
        Transform.LocalEulerAngles = Transform.LocalEulerAngles with { Y = _motion.GetRandom((0, 360)) };
        var seconds = GetDurationDrop(dropData);
        _motion.Leap(dropData, seconds, _curveMult, () => Goal, FallToGround);
        _motion.Tumble(dropData, seconds + groundData.DurationFlyToGround);

        void FallToGround()
        {
            var offset = new Vector3(0, groundData.GroundOffsetY, 0);
            var restPosition = _lootWorld.GetGroundPosition(Transform.Position) + offset;
            _motion.Settle(restPosition, groundData.DurationFlyToGround, WaitForHero);
        }

        void WaitForHero()
        {
            StartAnimation();
            _groundWatch.Start(groundData, Loop.Random.NextSingle());
        }
    }

    /// <summary>Lets the item fly onto the character's back. The caller has to check that there is space left.</summary>
    public void DropInCharacterStack(CurrencyAmount amount, CharacterView owner)
    {
        CurrencyAmount = amount;
        ShouldStack = true;
        FlyToStack(owner);
    }

    public void FlyToTarget(Transform target, Vector3 offset, float seconds) =>
        _motion.FlyTo(() => target.Exists() ? target.Position + offset : null, seconds, Land);

    public void FlyToPosition(Vector3 position, float seconds) => _motion.FlyTo(() => position, seconds, Land);

    /// <summary>
    /// Lets the item fly to the counter of its currency. It starts behind the user interface, and ends in front of it.
    /// </summary>
    /// <param name="source">The object that the item leaves. An effect is shown there.</param>
    public void FlyToResourcesPanel(Transform? source, Action<LootAnimation> complete)
    {
        Object.SetParent(null, keepWorldPlace: true);
        var currency = CurrencyAmount?.Currency;
        _motion.FlyToCounter(LootData.LootFlyToResourceData, () => _lootWorld.GetCounterPoint(currency),
            () => SetLayer(RenderLayers.AboveUi), HandleArrival);

        if (LootData.FvxDestroyFromStack is { } effect && source.Exists())
            _lootWorld.ShowEffect(effect, source, Transform.Position);

        void HandleArrival()
        {
            _lootWorld.OnCounterReached(currency);
            complete(this);
        }
    }

    /// <summary>Plays an animation if the model has it: "show", "hide" or "onGround".</summary>
    public void Play(string clip)
    {
        if (_clips?.Has(clip) == true)
            _clips.Play(clip);
    }

    /// <summary>Plays the animation of an item that lies on the ground.</summary>
    public void StartAnimation() => Play("onGround");

    public void StopAnimation() => _clips?.Stop();

    /// <summary>Removes the item. It is returned to its pool or destroyed.</summary>
    public void DestroyProcess()
    {
        if (!this.Exists())
            return;

        // Items in the pool are inactive themselves. Those in a hidden stock only have an inactive parent.
        var isInPool = !Object.Active;
        ResetState();
        if (!isInPool)
            _lootWorld.Release(this);
    }

    /// <summary>Stops the item, and resets everything apart from its amount.</summary>
    public void ResetState()
    {
        _motion.Stop();
        _groundWatch.Stop();
        StopAnimation();

        // Items on a shelf may have been hidden by scaling the model.
        if (_model.Exists())
            _model.LocalScale = _modelScale;

        Init();
        _target = null;
        _flyPosition = null;
        _owner = null;
        StockData = null;
        IsHide = false;
        ShouldStack = false;
        _showsGain = false;
        _blockDestroy = false;
        _curveMult = 1;

        View.LocalScale = Vector3.One;
        Transform.LocalScale = Vector3.One;
        View.LocalRotation = Quaternion.Identity;
        Transform.LocalRotation = Quaternion.Identity;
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
        // Items on the back of a hidden unit are only hidden with it.
        if (this.Exists() && !Object.Active && _lootWorld is not null)
            ResetState();
    }

    private void SetLayer(SceneObject part, Layer layer)
    {
        _layers.TryAdd(part, part.Layer);
        part.Layer = layer;
        foreach (var child in part.Children)
            SetLayer(child, layer);
    }

    private void TurnToGoal()
    {
        if (Goal is not { } goal)
            return;

        var direction = (goal - Transform.Position) with { Y = 0 };
        if (direction.LengthSquared() > 1e-10f)
            Transform.Forward = direction;
    }

    private float GetDurationDrop(LootDropData data) =>
        data.DurationDrop + _motion.GetRandom((-data.DurationDropRandom, data.DurationDropRandom));

    private Vector3 GetChestOffset() =>
        new Vector3(0, ChestHeight, 0) + Vector3.Transform(new Vector3(0, 0, ChestDistance), _lootWorld.CameraRotation);

    private void FlyToTargetOrPosition(float seconds)
    {
        if (_target is { } target)
            FlyToTarget(target, GetChestOffset(), seconds);
        else
            FlyToPosition(_flyPosition ?? _lootWorld.GetGroundPosition(Transform.Position), seconds);
    }

    private void PickUp()
    {
        StopAnimation();
        var hero = _lootWorld.Hero!;
        var seconds = LootData.LootDropOnGroundData.LootDropData.DurationFlyToTarget;
        if (ShouldStack)
            FlyToStack(hero);
        else
            FlyToTarget(hero.Transform, GetChestOffset(), seconds);
    }

    private void FlyToStack(CharacterView owner)
    {
        _owner = owner;
        var offset = owner.GetStackPosition(LootData.SizeInStack) - owner.StackRoot.Position;

        // Reserved now, or several flying items would get the same position.
        owner.ReserveStackPlace(this);
        FlyToTarget(owner.StackRoot, offset, LootData.LootDropOnGroundData.LootDropData.DurationFlyToTarget);
    }

    private void Land()
    {
        var onFlyComplete = _onFlyComplete;
        onFlyComplete.OnNext(this);

        // A subscriber may have removed the item, and it may already be in use again.
        if (onFlyComplete != _onFlyComplete || !this.Exists())
            return;

        if (ShouldStack)
        {
            LandOnBack();
        }
        else if (_blockDestroy)
        {
            ResetState();
        }
        else
        {
            if (_showsGain && CurrencyAmount is { } amount)
                _lootWorld.ShowGain(amount);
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
