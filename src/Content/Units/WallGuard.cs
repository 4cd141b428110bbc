using Content.Clips;
using Content.Moments;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Holds the walls of a keep to the end: he jeers and shoots before the feet of whoever comes near. Nobody can reach
/// him, and he hits nobody. When the island is won he falls off.
/// </summary>
/// <param name="isAtGate">He gives it up as soon as the hero is behind it.</param>
public sealed class WallGuard(bool isAtGate) : InjectedSceneComponent
{
    /// <summary>Units from which he sees the hero, and at which he shoots at him.</summary>
    private const float Sight = 24, Range = 15;

    /// <summary>Cosine to his back: the hero has come round his gate.</summary>
    private const float Behind = 0.5f;

    /// <summary>Seconds until the string is let go, and for which an arrow sticks in the ground.</summary>
    private const float Drawing = 0.32f, Stuck = 2.5f;

    /// <summary>Units a second, and from the hero to where an arrow lands.</summary>
    private const float Speed = 20, Beside = 1.3f;

    /// <summary>How soon he faces the hero.</summary>
    private const float Turn = 4;

    /// <summary>Out of three times he only mocks him once.</summary>
    private const float Mocking = 0.33f;

    /// <summary>Seconds in which all of them have leapt off when the island is won.</summary>
    private const float Panic = 0.5f;

    private readonly NowAndThen _shooting = new(2.6f, 1.1f);

    /// <summary>Without any he is only looked at.</summary>
    private ICharactersController? _characters;

    /// <summary>Where he expects the hero.</summary>
    private Vector3 _front;

    public bool HasFallen { get; private set; }

    public void Construct(ICharactersController characters, SignalBus signals)
    {
        _characters = characters;
        signals.Subscribe<SignalBattleComplete>(signal =>
        {
            if (signal.IsWin)
                Loop.Timers.After(Panic * Roll(0), Fall).EndWith(this);
        }).EndWith(this);
        signals.Subscribe<SignalBuildingDestroyInProcess>(signal =>
        {
            if (Object.GetInParents<BuildingView>() is not { } wall || wall.Guid != signal.Guid)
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
        if (HasFallen || _characters is not { HasBattleBegun: true, PlayerMain: { } hero } || !hero.Exists())
            return;
        var way = hero.Transform.Position - Transform.Position;
        if (isAtGate && Vector3.Dot(way, _front) < -Behind * way.Length())
        {
            Fall();
            return;
        }

        if (way.Length() > Sight)
            return;
        Turning.Towards(Transform, way, Turn * Clock.Delta);
        if (!_shooting.IsDue(this))
            return;
        var isMocking = way.Length() > Range || Roll(1) < Mocking;
        Get<StateAnimator>()!.SetTrigger(isMocking ? "jeer" : "attack");
        if (isMocking)
            return;
        var (sin, cos) = MathF.SinCos(Roll(2) * MathF.Tau);
        Loop.Timers.After(Drawing, () => Shoot(hero.Transform.Position + new Vector3(sin, 0, cos) * Beside)).EndWith(this);
    }

    /// <returns>From 0 to 1. The chances of the battle are left alone.</returns>
    /// <param name="use">Each has chances of its own.</param>
    private float Roll(int use) => (1 + Chance.Signed(Transform.Position, (int)Clock.Frame * 3 + use)) / 2;

    private void Shoot(Vector3 goal)
    {
        var arrow = Missiles.RaiderArrow.Build();
        arrow.Transform.Position = Figure.PartOf(Object, Figure.OtherHand).Transform.Position;
        arrow.Transform.LookAt(goal);
        Object.Scene!.Add(arrow.Object);
        var seconds = Vector3.Distance(arrow.Transform.Position, goal) / Speed;
        arrow.Transform.MoveTo(goal, seconds).Eased(Ease.Linear);
        arrow.Object.DestroyAfter(seconds + Stuck);
    }

    private void Fall()
    {
        if (HasFallen)
            return;
        HasFallen = true;
        // Over the parapet, where everybody sees it.
        Transform.Forward = Vector3.UnitZ;
        Get<StateAnimator>()!.SetBool(FigureAnimator.OnGuard, false);
        Get<StateAnimator>()!.SetTrigger("death");
        Blows.Drop(Object);
        Object.DestroyAfter(BattleClips.Flung.Seconds);
    }
}
