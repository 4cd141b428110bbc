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
/// <param name="place">From the hero: to his side as the camera sees it, and away from it.</param>
internal sealed class StandardBearer(Vector3 place) : SceneComponent
{
    /// <summary>Units a second, and from how far off he runs as fast as that.</summary>
    private const float Fastest = 7.5f, Hurry = 2.4f;

    /// <summary>Units that the hero goes before he follows.</summary>
    private const float Ease = 0.5f;

    /// <summary>Units between two steps of the hero's trail, and from where on he is lost and starts anew beside him.</summary>
    private const float Step = 1, Lost = 16;

    /// <summary>Seconds from one cheer to the next.</summary>
    private const float Cheering = 2.6f;

    private static readonly int Ground = CharactersHelper.GetPathMaskWalkable;

    private readonly List<Vector3> _trail = [];
    private bool _isWalking;
    private double _nextCheer;

    private static Mesh Flag => field ??= Parts.Flag(Palette.Blue, 1.9f).ToMesh("Standard on the back", Finish.Loose);

    public static void AddTo(Scene scene, params ReadOnlySpan<Vector3> places)
    {
        foreach (var place in places)
        {
            var body = Figures.Militia.Build();
            Figure.PartOf(body, Figure.Body).Children.Add(new SceneObject("Standard")
            {
                Transform = { LocalPosition = new Vector3(0, 0.1f, -0.36f), LocalEulerAngles = new Vector3(-6, 0, 0) },
                Components = { new MeshRenderer(Flag) { Roams = true } },
            });
            body.Components.Add(new LooksAbout(body.Children.Count + (int)(place.X * 7)));
            body.Components.Add(new StandardBearer(place));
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
        var spot = goal + Vector3.Transform(place, Loop.Module<MainCamera>().View.Heading);
        if (!ground.IsStraight(goal, spot, Ground))
            spot = Vector3.Lerp(goal, spot, 0.5f);
        var next = ground.IsStraight(own, spot, Ground) ? spot
            : _trail.FindLast(step => ground.IsStraight(own, step, Ground)) is var seen && seen != default ? seen : goal;
        var way = (next - own) with { Y = 0 };
        _isWalking = way.Length() > (_isWalking ? 0.1f : Ease);
        var speed = _isWalking ? Fastest * MathF.Min(1, way.Length() / Hurry + 0.15f) : 0;
        var animator = Get<StateAnimator>()!;
        animator.SetFloat(FigureAnimator.Speed, speed / Fastest);
        if (_isWalking)
        {
            var step = own + Vector3.Normalize(way) * MathF.Min(speed * Clock.Delta, way.Length());
            Transform.Position = ground.TryNearest(step, 1, Ground, out var place) ? place : step;
            Turning.Towards(Transform, way, 8 * Clock.Delta);
        }
        else if (hero.Get<CharacterView>() is { IsFighting: true } && Clock.Time > _nextCheer)
        {
            _nextCheer = Clock.Time + Cheering + Chance.Signed(place, (int)Clock.Frame);
            animator.SetTrigger("jeer");
        }
    }
}
