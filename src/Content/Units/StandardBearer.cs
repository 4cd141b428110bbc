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

    /// <summary>Units that the hero goes before he follows.</summary>
    private const float Ease = 0.5f;

    /// <summary>Units between two steps of the hero's trail, and from where on he is lost and starts anew beside him.</summary>
    private const float Step = 1, Lost = 14;

    /// <summary>Units that he keeps from the hero, and more where he only follows him.</summary>
    private const float Nearest = 1.2f, Behind = 3;

    /// <summary>Units from a step to where he has reached it.</summary>
    private const float AtStep = 0.4f;

    /// <summary>Seconds from one cheer to the next.</summary>
    private const float Cheering = 2.6f;

    /// <summary>Shares of the way to his side, and units away from the camera: before a wall or on a pier there is less room.</summary>
    private static readonly (float Share, float Away)[] Room =
        [(1, 1.8f), (1, 0.3f), (0.7f, 0.3f), (0.47f, -0.4f), (0.25f, 3.6f), (-1.38f, 0), (0.3f, -1.6f)];

    /// <summary>From his belt to the foot of the pole, which never hides his face.</summary>
    private static readonly Vector3 BesideHim = new(0.52f, -0.36f, 0.1f);

    private static readonly int Ground = CharactersHelper.GetPathMaskWalkable;

    private readonly List<Vector3> _trail = [];
    private bool _isWalking;
    private double _nextCheer;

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
            body.Components.Add(new LooksAbout(scene.Roots.Count));
            body.Components.Add(new StandardBearer(aside));
            scene.Add(body);
        }
    }

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0 || Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        var ground = Loop.Module<WalkableGround>();
        var (own, goal) = (Transform.Position, hero.Transform.Position);
        if (_trail.Count == 0 || Vector3.Distance(own, goal) > Lost)
            Transform.Position = own = goal;
        if (_trail.Count == 0 || Vector3.Distance(_trail[^1], goal) > Step)
            _trail.Add(goal);
        // Where there is no room he stays a little behind.
        var spot = SpotBeside(goal, own, ground) ?? (Vector3.Distance(own, goal) < Behind ? own : goal);
        var isInSight = ground.IsStraight(own, spot, Ground);
        if (isInSight)
            _trail.RemoveRange(0, _trail.Count - 1);
        var way = ((isInSight ? spot : Vector3.Distance(own, goal) < Nearest ? own : NextStep(own, ground)) - own) with { Y = 0 };
        _isWalking = way.Length() > (_isWalking || !isInSight ? 0.1f : Ease);
        var speed = _isWalking ? Fastest * MathF.Min(1, Vector3.Distance(own, spot) / Hurry + 0.15f) : 0;
        var animator = Get<StateAnimator>()!;
        animator.SetFloat(FigureAnimator.Speed, speed / Fastest);
        if (_isWalking)
        {
            var step = own + Vector3.Normalize(way) * MathF.Min(speed * Clock.Delta, way.Length());
            Transform.Position = step with { Y = ground.HeightAt(step) };
            Turning.Towards(Transform, way, 8 * Clock.Delta);
        }
        else if (hero.Get<CharacterView>() is { IsFighting: true } && Clock.Time > _nextCheer)
        {
            _nextCheer = Clock.Time + Cheering + Chance.Signed(own, (int)Clock.Frame);
            animator.SetTrigger("jeer");
        }
    }

    private Vector3? SpotBeside(Vector3 hero, Vector3 own, WalkableGround ground)
    {
        // Right beside the hero nobody goes round him first.
        var isBesideHim = Vector3.Distance(own, hero) < Nearest;
        var heading = Loop.Module<MainCamera>().View.Heading;
        foreach (var (share, away) in Room)
        {
            var spot = hero + Vector3.Transform(new Vector3(aside * share, 0, away), heading);
            if (ground.IsStraight(hero, spot, Ground) && (!isBesideHim || ground.IsStraight(own, spot, Ground)))
                return spot;
        }

        return null;
    }

    /// <summary>On the hero's trail: where he has gone there is a way.</summary>
    private Vector3 NextStep(Vector3 own, WalkableGround ground)
    {
        var seen = Math.Max(0, _trail.FindLastIndex(step => ground.IsStraight(own, step, Ground)));
        // The next one lies behind a corner. From there he doesn't turn back to this one.
        if (seen == _trail.Count - 1 || Vector3.Distance(own, _trail[seen]) > AtStep)
            return _trail[seen];
        _trail.RemoveRange(0, seen + 1);
        return _trail[0];
    }
}
