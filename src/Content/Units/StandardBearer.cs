using Content.Models;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Carries the hero's colours beside him on an island. In a battle he would pass for a soldier who doesn't fight: until it is
/// won he waits at the ship.
/// </summary>
/// <param name="aside">Units from the hero to his right as the camera sees it.</param>
public sealed class StandardBearer(float aside) : SceneComponent
{
    /// <summary>Units a second.</summary>
    private const float Fastest = 8.5f;

    /// <summary>Units from where on he is lost and starts anew beside the hero. So he does when they land.</summary>
    private const float Lost = 14;

    /// <summary>Units that he keeps from the hero where he only follows him.</summary>
    private const float Behind = 3;

    /// <summary>
    /// Shares of the way to his side, and units away from the camera: before a wall or on a pier there is less room.
    /// </summary>
    private static readonly (float Share, float Away)[] Room =
        [(1, 1.8f), (1, 0.3f), (0.7f, 0.3f), (0.47f, -0.4f), (0.25f, 3.6f), (-1.38f, 0), (0.3f, -1.6f)];

    /// <summary>From his belt to the foot of the pole, which never hides his face.</summary>
    private static readonly Vector3 BesideHim = new(0.52f, -0.36f, 0.1f);

    private readonly NowAndThen _cheering = new(2.6f, 1);
    private WalksBeside _walk = null!;
    private Vector3? _ship;

    private static Mesh Flag => field ??= Parts.Flag(Palette.Blue, 2.7f).ToMesh("Standard in the hand", Finish.Loose);

    public static void AddTo(Scene scene, params ReadOnlySpan<float> places)
    {
        foreach (var aside in places)
        {
            var body = Figures.Herald.Build();
            Figure.PartOf(body, Figure.Body).Children.Add(new SceneObject("Standard")
            {
                Transform = { LocalPosition = BesideHim },
                Components = { new MeshRenderer(Flag) { Roams = true } },
            });
            body.Components.Add(new LooksAtPlayer(scene.Roots.Count));
            body.Components.Add(new StandardBearer(aside));
            body.Components.Add(new MakesRoom());
            scene.Add(body);
        }
    }

    protected override void OnStart() => _walk = new WalksBeside(Object, Fastest);

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0 || Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        var people = hero.Get<CharacterView>() is { HasInit: true } unit
            ? unit.Blackboard.Get<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER) : null;
        var hasWon = people is { IsVictoryCheered: true };
        var waits = !hasWon && people is { HasBattleBegun: true };
        _ship ??= hero.Transform.Position;
        var goal = waits ? _ship.Value : hero.Transform.Position;
        if (!waits && Vector3.Distance(Transform.Position, goal) > Lost)
            Transform.Position = goal;
        _walk.GoTo(_walk.FindSpot(goal, aside, Room)
            // Where there is no room he stays a little behind.
            ?? (Vector3.Distance(Transform.Position, goal) < Behind ? Transform.Position : goal),
            isBeside: !waits);
        if (hasWon && !_walk.IsWalking && _cheering.IsDue(this))
            Get<StateAnimator>()!.SetTrigger("victory");
    }
}
