using Game.Units;
using Game.World;

namespace Content.Units;

/// <summary>
/// Lets a person step aside when the hero would be seen right in front of or behind them, and return later. Only the visible
/// body moves. The game rules use the position of the unit, which stays the same.
/// </summary>
internal sealed class StepsAside : SceneComponent, IWorldSign
{
    /// <summary>Maximum speed, in world units per second.</summary>
    private const float MaxSpeed = 3.6f;

    /// <summary>Minimum speed, in world units per second.</summary>
    private const float MinSpeed = 0.5f;

    /// <summary>Speed for each world unit of the remaining distance.</summary>
    private const float SpeedPerUnit = 7;

    /// <summary>Minimum distance for which a person starts to move, in world units.</summary>
    private const float MinStepDistance = 0.2f;

    private const float MinWalkingSpeed = 0.3f;

    /// <summary>Height of the lower edge of <see cref="Bounds"/>, in world units.</summary>
    private const float ChestHeight = 0.9f;

    private NavigationAgent? _agent;
    private CharacterView? _unit;
    private bool _isStepping;

    /// <summary>Offset from the position of the unit to where it is seen, in world units.</summary>
    public Vector3 Offset => Posture.Offset;

    /// <summary>Velocity of the unit itself, in world units per second. Zero while it stands.</summary>
    public Vector3 Velocity => _agent is { Velocity: var velocity } && velocity.Length() > MinWalkingSpeed ? velocity : default;

    /// <summary>Width of the body, where 1 is average.</summary>
    public float Breadth { get; init; } = 1;

    /// <summary>Whether the person never steps aside, so that others have to.</summary>
    public bool NeverStepsAside { get; init; }

    public bool IsFighting => _unit is { IsFighting: true };

    /// <summary>The unit whose body this is. Null for people who aren't units, such as standard bearers.</summary>
    public CharacterView? Unit => _unit;

    private Posture Posture => field ??= Get<Posture>()!;

    /// <summary>The screen area of the face and the chest.</summary>
    public Rect Bounds
    {
        get
        {
            var view = Loop.Module<MainCamera>().View;
            var feet = Transform.Position + Offset;
            var size = Transform.LocalScale.Y;
            var halfBody = Vector3.Transform(new Vector3(HeroClearance.HalfWidth * size, 0, 0), view.Heading);
            var lowerCorner = view.WorldToScreen(feet - halfBody + new Vector3(0, ChestHeight * size, 0));
            if (lowerCorner.Z <= 0)
                return default;

            var upperCorner = view.WorldToScreen(feet + halfBody + new Vector3(0, HeroSightLine.PersonHeight * size, 0));
            return Rect.FromCorners(lowerCorner, upperCorner);
        }
    }

    /// <param name="offset">The wanted value of <see cref="Offset"/>.</param>
    public void StepTo(Vector3 offset)
    {
        if (NeverStepsAside || _unit is { IsDeath: true })
            return;

        var direction = offset - Offset;
        var distance = direction.Length();
        if (!_isStepping && distance < MinStepDistance)
            return;

        var step = Math.Clamp(distance * SpeedPerUnit, MinSpeed, MaxSpeed) * Clock.Delta;
        if (step < distance)
            SetOffset(Offset + direction * (step / distance), direction);
        else
            SetOffset(offset, direction: null);
    }

    protected override void OnEnabled()
    {
        _agent = Object.GetInParents<NavigationAgent>();
        _unit = Object.GetInParents<CharacterView>();
        Loop.Module<HeroClearance>().Add(this);
        Loop.Module<Faces>().Add(this);
    }

    protected override void OnDisabled()
    {
        Loop.Module<HeroClearance>().Remove(this);
        Loop.Module<Faces>().Remove(this);
        SetOffset(default, direction: null);
    }

    /// <param name="direction">Direction of the step. Null if the person has arrived.</param>
    private void SetOffset(Vector3 offset, Vector3? direction)
    {
        _isStepping = direction is not null;
        var animator = Get<StateAnimator>()!;
        var velocity = Velocity;
        if (velocity != default && Clock.Delta > 0)
        {
            // The legs match the visible speed.
            var shownVelocity = velocity + (offset - Offset) / Clock.Delta;
            var speed = animator.GetFloat(FigureAnimator.Speed) * shownVelocity.Length() / velocity.Length();
            animator.SetFloat(FigureAnimator.Speed, speed);
        }

        // Fighters keep facing their opponent.
        var isFree = !IsFighting;
        Posture.Offset = offset;
        Posture.Direction = isFree && velocity == default ? direction : null;
        animator.SetBool(FigureAnimator.Stepping, isFree && _isStepping);
    }
}
