using Game.Guide;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Steps aside when the hero would be seen right behind or before him, and comes back when he has gone. Only his body does:
/// for the rules he stays where he is.
/// </summary>
internal sealed class MakesRoom : SceneComponent, IWorldSign
{
    /// <summary>Units a second, and how soon he slows down before he stops.</summary>
    private const float Pace = 3.6f, Slowest = 0.5f, Braking = 7;

    /// <summary>Units: for less nobody lifts a foot.</summary>
    private const float WorthAStep = 0.2f;

    private const float Walking = 0.3f;

    /// <summary>Units from the ground to where a face begins to look out.</summary>
    private const float Chest = 0.9f;

    private NavigationAgent? _agent;
    private CharacterView? _unit;
    private bool _isStepping;

    /// <summary>From where he belongs to where he is seen.</summary>
    public Vector3 Aside => Posture.Aside;

    /// <summary>Units a second, on a way of his own.</summary>
    public Vector3 Velocity => _agent is { Velocity: var velocity } && velocity.Length() > Walking ? velocity : default;

    /// <summary>1 for people of common size.</summary>
    public float Breadth { get; init; } = 1;

    /// <summary>Others make room for him.</summary>
    public bool StandsFirm { get; init; }

    public bool IsFighting => _unit is { IsFighting: true };

    /// <summary>Null for whoever has no part in a fight.</summary>
    public CharacterView? Unit => _unit;

    private Posture Posture => field ??= Get<Posture>()!;

    /// <summary>His face.</summary>
    public Rect Place
    {
        get
        {
            var view = Loop.Module<MainCamera>().View;
            var (feet, size) = (Transform.Position + Aside, Transform.LocalScale.Y);
            var elbow = Vector3.Transform(new Vector3(RoomForHero.Elbow * size, 0, 0), view.Heading);
            var chest = view.WorldToScreen(feet - elbow + new Vector3(0, Chest * size, 0));
            return chest.Z <= 0 ? default
                : Rect.FromCorners(chest, view.WorldToScreen(feet + elbow + new Vector3(0, RoomForHero.Tall * size, 0)));
        }
    }

    /// <param name="aside">Where he is wanted.</param>
    public void StepTo(Vector3 aside)
    {
        if (StandsFirm || _unit is { IsDeath: true })
            return;
        var way = aside - Aside;
        var left = way.Length();
        if (!_isStepping && left < WorthAStep)
            return;
        var step = Math.Clamp(left * Braking, Slowest, Pace) * Clock.Delta;
        Step(step < left ? Aside + way * (step / left) : aside, step < left ? way : null);
    }

    protected override void OnEnabled()
    {
        _agent = Object.GetInParents<NavigationAgent>();
        _unit = Object.GetInParents<CharacterView>();
        Loop.Module<RoomForHero>().Add(this);
        Loop.Module<Faces>().Add(this);
    }

    protected override void OnDisabled()
    {
        Loop.Module<RoomForHero>().Remove(this);
        Loop.Module<Faces>().Remove(this);
        Step(default, null);
    }

    private void Step(Vector3 aside, Vector3? way)
    {
        _isStepping = way is not null;
        var (animator, velocity) = (Get<StateAnimator>()!, Velocity);
        if (velocity != default && Clock.Delta > 0)
        {
            // His legs go as fast as one sees him go.
            var seen = velocity + (aside - Aside) / Clock.Delta;
            animator.SetFloat(FigureAnimator.Speed,
                animator.GetFloat(FigureAnimator.Speed) * seen.Length() / velocity.Length());
        }

        // Whoever fights keeps his eyes on his rival.
        var isFree = !IsFighting;
        (Posture.Aside, Posture.Way) = (aside, isFree && velocity == default ? way : null);
        animator.SetBool(FigureAnimator.Stepping, isFree && _isStepping);
    }
}
