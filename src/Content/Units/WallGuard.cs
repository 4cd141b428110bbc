using Content.Clips;
using Content.Moments;
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Units;
using Game.World;

namespace Content.Units;

/// <summary>
/// A guard on the walls of a keep, who jeers and shoots near the hero. He can't be attacked and never hits. When the island
/// is won, he falls off.
/// </summary>
/// <param name="isAtGate">Whether he already falls when the hero has passed the gate.</param>
public sealed class WallGuard(bool isAtGate) : InjectedSceneComponent, IClickable
{
    /// <summary>Distance at which the guard notices the hero, in world units.</summary>
    private const float SightDistance = 24;

    /// <summary>Distance at which the guard shoots, in world units.</summary>
    private const float ShootingDistance = 15;

    /// <summary>Cosine of the angle to the guard's back within which the hero has passed the gate.</summary>
    private const float BehindCosine = 0.5f;

    /// <summary>Time until the arrow is released, in seconds.</summary>
    private const float DrawSeconds = 0.32f;

    /// <summary>Time for which the arrow sticks in the ground, in seconds.</summary>
    private const float StuckSeconds = 2.5f;

    /// <summary>Speed of the arrows, in world units per second.</summary>
    private const float ArrowSpeed = 20;

    /// <summary>Distance from the hero at which the arrows land, in world units.</summary>
    private const float MissDistance = 1.3f;

    /// <summary>How quickly the guard turns to the hero. Higher is faster.</summary>
    private const float TurnSpeed = 4;

    /// <summary>Fraction of the guard's actions that are jeers instead of shots.</summary>
    private const float JeerFraction = 0.33f;

    /// <summary>Time within which all guards fall when the island is won, in seconds.</summary>
    private const float FallSeconds = 0.5f;

    private readonly IrregularTimer _actionTimer = new(2.6f, 1.1f);

    /// <summary>The units of the battle. Null if the guard is only displayed.</summary>
    private ICharactersController? _charactersController;

    /// <summary>The initial direction, from which the hero is expected.</summary>
    private Vector3 _front;

    public bool HasFallen { get; private set; }

    /// <summary>Null, so that clicks on the guard go to the wall below him.</summary>
    SceneComponent? IClickable.VisiblePart => null;

    (float Height, float Radius) IClickable.ClickArea => default;

    public void Construct(ICharactersController charactersController, SignalBus signalBus)
    {
        _charactersController = charactersController;

        signalBus.OnVictory(() => Loop.Timers.After(FallSeconds * GetRandom(0), Fall).EndWith(this)).EndWith(this);
        signalBus.Subscribe<SignalBuildingDestroyInProcess>(destroySignal =>
        {
            // A fallen guard may disappear in the frame in which the wall falls.
            if (!this.Exists() || Object.GetInParents<BuildingView>() is not { } wall || wall.Guid != destroySignal.Guid)
                return;

            Object.SetParent(null, keepWorldPlace: true);
            Fall();
        }).EndWith(this);
    }

    protected override void OnStart()
    {
        _front = Transform.Forward;
        Get<StateAnimator>()!.SetBool(FigureAnimator.OnGuard, true);
    }

    protected override void OnUpdate()
    {
        if (HasFallen || _charactersController is not { HasBattleBegun: true, PlayerMain: { } hero } || !hero.Exists())
            return;

        var direction = hero.Transform.Position - Transform.Position;
        if (isAtGate && Vector3.Dot(direction, _front) < -BehindCosine * direction.Length())
        {
            Fall();
            return;
        }

        if (direction.Length() > SightDistance)
            return;

        Turning.Towards(Transform, direction, TurnSpeed * Clock.Delta);
        if (!_actionTimer.Advance(this))
            return;

        var isJeering = direction.Length() > ShootingDistance || GetRandom(1) < JeerFraction;
        Get<StateAnimator>()!.SetTrigger(isJeering ? UnitAnimations.Jeer : UnitAnimations.Attack);
        if (isJeering)
            return;

        var (sin, cos) = MathF.SinCos(GetRandom(2) * MathF.Tau);
        var missOffset = new Vector3(sin, 0, cos) * MissDistance;
        Loop.Timers.After(DrawSeconds, () => Shoot(hero.Transform.Position + missOffset)).EndWith(this);
    }

    /// <returns>
    /// A value from 0 to 1. The random numbers of the battle aren't used, as this must not influence its result.
    /// </returns>
    /// <param name="purpose">Different for each purpose, so that the values are independent.</param>
    private float GetRandom(int purpose) => (1 + SeededRandom.Signed(Transform.Position, (int)Clock.Frame * 3 + purpose)) / 2;

    private void Shoot(Vector3 targetPosition)
    {
        var arrow = Missiles.RaiderArrow.Build();
        arrow.Transform.Position = Figure.PartOf(Object, Figure.OtherHand).Transform.Position;
        arrow.Transform.LookAt(targetPosition);
        Object.Scene!.Add(arrow.Object);

        var seconds = Vector3.Distance(arrow.Transform.Position, targetPosition) / ArrowSpeed;
        arrow.Transform.MoveTo(targetPosition, seconds).Eased(Ease.Linear);
        arrow.Object.DestroyAfter(seconds + StuckSeconds);
    }

    private void Fall()
    {
        if (HasFallen)
            return;

        HasFallen = true;

        // He falls backwards, so he faces north to fall over the parapet, where the player sees it.
        Transform.Forward = Vector3.UnitZ;
        Get<StateAnimator>()!.SetBool(FigureAnimator.OnGuard, false);
        Get<StateAnimator>()!.SetTrigger(UnitAnimations.Death);
        HitEffects.DropToGround(Object);
        Object.DestroyAfter(BattleClips.Flung.Seconds);
    }
}
