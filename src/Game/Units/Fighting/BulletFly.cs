using R3;

namespace Game.Units;

/// <summary>Base class of projectiles. They control their own flight, and report when they hit.</summary>
public abstract class BulletFly : SceneComponent
{
    private readonly Subject<RangeAttackSettingsDto> _onHit = new();
    private readonly Subject<Unit> _onFlyComplete = new();

    public Observable<RangeAttackSettingsDto> OnHit => _onHit;

    public Observable<Unit> OnFlyComplete => _onFlyComplete;

    public abstract void Init(RangeAttackSettingsDto data);

    protected void Hit(RangeAttackSettingsDto data) => _onHit.OnNext(data);

    protected void CompleteFly() => _onFlyComplete.OnNext(Unit.Default);
}
