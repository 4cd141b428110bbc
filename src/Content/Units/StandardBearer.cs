using System.Numerics;
using Content.Models;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Navigation;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Carries the hero's colours beside him, wherever he goes on an island. He takes no part in the battle, but as long as he
/// cheers nobody is alone there.
/// </summary>
/// <param name="aside">Units from the hero to his right as the camera sees it.</param>
public sealed class StandardBearer(float aside) : SceneComponent
{
    /// <summary>Units a second, and from how far off he runs as fast as that.</summary>
    private const float Fastest = 8.5f, Hurry = 2.8f;

    /// <summary>Share of it with which he comes to his place at last.</summary>
    private const float Slowest = 0.15f;

    /// <summary>How soon he faces where he goes.</summary>
    private const float Turn = 8;

    /// <summary>Units that the hero goes before he follows, and that may be left when he stops.</summary>
    private const float Slack = 0.5f, AtPlace = 0.1f;

    /// <summary>Units from where on he is lost and starts anew beside the hero. So he does when they land.</summary>
    private const float Lost = 14;

    /// <summary>Units that he keeps from the hero, and more where he only follows him.</summary>
    private const float Nearest = 1.2f, Behind = 3;

    /// <summary>Times as far to his side while he fights: blows are what one wants to see.</summary>
    private const float InFight = 1.45f;

    /// <summary>
    /// Shares of the way to his side, and units away from the camera: before a wall or on a pier there is less room.
    /// </summary>
    private static readonly (float Share, float Away)[] Room =
        [(1, 1.8f), (1, 0.3f), (0.7f, 0.3f), (0.47f, -0.4f), (0.25f, 3.6f), (-1.38f, 0), (0.3f, -1.6f)];

    /// <summary>Degrees from where he looks to a player on his right: any more, and the pole would cross his face.</summary>
    private const float PastPole = 35;

    /// <summary>Units before the hero, where he looks in a fight.</summary>
    private const float Reach = 2;

    /// <summary>So many of them are far enough from a fight.</summary>
    private const int RoomInFight = 3;

    /// <summary>From his belt to the foot of the pole, which never hides his face.</summary>
    private static readonly Vector3 BesideHim = new(0.52f, -0.36f, 0.1f);

    private static readonly int Ground = CharactersHelper.GetPathMaskWalkable;

    private readonly NowAndThen _cheering = new(2.6f, 1);
    private readonly NavigationPath _path = new();
    private bool _isWalking;

    private static Mesh Flag => field ??= Parts.Flag(Palette.Blue, 2.7f).ToMesh("Standard in the hand", Finish.Loose);

    public static void AddTo(Scene scene, params ReadOnlySpan<float> places)
    {
        foreach (var aside in places)
        {
            var body = Figures.Militia.Build();
            Figure.PartOf(body, Figure.Body).Children.Add(new SceneObject("Standard")
            {
                Transform = { LocalPosition = BesideHim },
                Components = { new MeshRenderer(Flag) { Roams = true } },
            });
            Figure.PartOf(body, Figure.Hand).Active = false;
            body.Components.Add(new LooksAtPlayer(scene.Roots.Count));
            body.Components.Add(new StandardBearer(aside));
            body.Components.Add(new MakesRoom());
            scene.Add(body);
        }
    }

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0 || Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        var goal = hero.Transform.Position;
        if (Vector3.Distance(Transform.Position, goal) > Lost)
            Transform.Position = goal;
        var unit = hero.Get<CharacterView>();
        var isFighting = unit is { IsFighting: true };
        WalkTo(FindSpot(goal, isFighting));
        var isOnGuard = unit?.Animator?.GetFloat(FigureAnimator.OnGuard) > 0;
        Get<StateAnimator>()!.SetBool(FigureAnimator.OnGuard, isOnGuard);
        if (_isWalking)
            return;
        if (isOnGuard)
            Turning.Towards(Transform, BesidePole(goal + hero.Transform.Forward * Reach - Transform.Position), Turn * Clock.Delta);
        var hasWon = unit is { HasInit: true }
            && unit.Blackboard.Get<ICharactersController>(BlackBoardNames.CHARACTERS_CONTROLLER) is { IsVictoryCheered: true };
        if (_cheering.IsDue(this) && (isFighting || hasWon))
            Get<StateAnimator>()!.SetTrigger(hasWon ? "victory" : "jeer");
    }

    private Vector3 BesidePole(Vector3 way)
    {
        var toPlayer = Loop.Module<MainCamera>().View.Position - Transform.Position;
        var aside = MathF.IEEERemainder(
            Rotations.Along(new Vector2(toPlayer.X, toPlayer.Z)) - Rotations.Along(new Vector2(way.X, way.Z)), 360);
        return aside > PastPole ? Vector3.Transform(way, Rotations.Euler(0, aside - PastPole, 0)) : way;
    }

    private Vector3 FindSpot(Vector3 hero, bool isFighting)
    {
        var (ground, own) = (Loop.Module<WalkableGround>(), Transform.Position);
        var distance = Vector3.Distance(own, hero);
        var heading = Loop.Module<MainCamera>().View.Heading;
        foreach (var (share, away) in Room.AsSpan(0, isFighting ? RoomInFight : Room.Length))
        {
            var side = aside * share * (isFighting ? InFight : 1);
            var spot = hero + Vector3.Transform(new Vector3(side, 0, away), heading);
            // Right beside the hero nobody goes round him first.
            if (ground.IsStraight(hero, spot, Ground) && (distance > Nearest || ground.IsStraight(own, spot, Ground)))
                return spot;
        }

        // Where there is no room he stays a little behind.
        return isFighting || distance < Behind ? own : hero;
    }

    private void WalkTo(Vector3 spot)
    {
        var ground = Loop.Module<WalkableGround>();
        ground.FindPath(Transform.Position, spot, Ground, _path);
        _isWalking = _path.Length > (_isWalking ? AtPlace : Slack);
        var speed = _isWalking ? MathF.Min(1, _path.Length / Hurry + Slowest) : 0;
        Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, speed);
        if (!_isWalking)
            return;
        var way = (_path.Corners[1] - Transform.Position) with { Y = 0 };
        var step = Transform.Position + way * MathF.Min(1, speed * Fastest * Clock.Delta / way.Length());
        Transform.Position = step with { Y = ground.HeightAt(step) };
        Turning.Towards(Transform, way, Turn * Clock.Delta);
    }
}
