using Content.Models;
using Game.Units;
using Game.World;

namespace Content.Units;

/// <summary>
/// Carries a flag on an island. The bearer stands with the soldiers until the battle begins, and then waits at the ship,
/// since he would be mistaken for a soldier who doesn't fight. After the victory, he joins the hero.
/// </summary>
/// <param name="aside">Distance to the right of the hero as seen by the camera, in world units.</param>
public sealed class StandardBearer(float aside) : SceneComponent
{
    /// <summary>Maximum speed, in world units per second.</summary>
    private const float MaxSpeed = 8.5f;

    /// <summary>Distance to the hero in world units, beyond which the bearer is moved there directly.</summary>
    private const float MaxHeroDistance = 14;

    /// <summary>Distance that he keeps from the hero while there is no space beside him, in world units.</summary>
    private const float FollowDistance = 3;

    /// <summary>
    /// Positions to try, in this order: the fraction of the distance to the side, and the distance away from the camera.
    /// There is less space in front of a wall or on a pier.
    /// </summary>
    private static readonly (float Fraction, float Away)[] Positions =
        [(1, 1.8f), (1, 0.3f), (0.7f, 0.3f), (0.47f, -0.4f), (0.25f, 3.6f), (-1.38f, 0), (0.3f, -1.6f)];

    /// <summary>Lower end of the flagpole relative to the belt. There, the pole never covers the face.</summary>
    private static readonly Vector3 PolePosition = new(0.52f, -0.36f, 0.1f);

    private readonly IrregularTimer _cheerTimer = new(2.6f, 1);
    private CompanionMovement _movement = null!;
    private Vector3? _shipPosition;

    private static Mesh Flag => field ??= Parts.Flag(Palette.Blue, 2.7f).ToMesh("Standard in the hand", Finish.Loose);

    /// <param name="number">Different for each bearer.</param>
    public static SceneObject Build(int number, float aside)
    {
        var body = Figures.Herald.Build();
        Figure.PartOf(body, Figure.Body).Children.Add(new SceneObject("Standard")
        {
            Transform = { LocalPosition = PolePosition },
            Components = { new MeshRenderer(Flag) { IsDynamic = true } },
        });
        body.Components.Add(new LooksAtPlayer(number));
        body.Components.Add(new StandardBearer(aside));
        body.Components.Add(new StepsAside());
        return body;
    }

    protected override void OnStart() => _movement = new CompanionMovement(Object, MaxSpeed);

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0 || Loop.Module<HeroLocator>().Hero is not { } hero)
            return;

        // The hero starts beside the ship.
        _shipPosition ??= hero.Transform.Position;
        if (hero.Get<CharacterView>() is not { HasInit: true } unit
            || unit.Blackboard.Get<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER) is not { } charactersController)
        {
            return;
        }

        var hasWon = charactersController.IsVictoryCheered;

        // The hero can also win alone, without starting the battle.
        if (!hasWon && !charactersController.HasBattleBegun)
            return;

        var goal = hasWon ? hero.Transform.Position : _shipPosition.Value;
        if (hasWon && Vector3.Distance(Transform.Position, goal) > MaxHeroDistance)
            Transform.Position = goal;

        // If there is no space beside the goal, he stays a little behind.
        var isClose = Vector3.Distance(Transform.Position, goal) < FollowDistance;
        var position = _movement.FindSpot(goal, aside, Positions) ?? (isClose ? Transform.Position : goal);
        _movement.GoTo(position, isBeside: hasWon);

        if (hasWon && !_movement.IsWalking && _cheerTimer.Advance(this))
            Get<StateAnimator>()!.SetTrigger(UnitAnimations.Victory);
    }
}
