using System.Numerics;
using Content.Models;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Ui;
using Game.Buildings;
using Game.Entities;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Who rests on the place before the castle sees all of it, up to the flags and the sky: the camera sinks and draws back
/// as far as the castle needs. So does one that visits the castle because it has grown.
/// </summary>
internal sealed class CastlePortrait(BuildingView castle) : InjectedSceneComponent
{
    private static readonly Portrait Picture = new(Pitch: 14, FieldOfView: 38, FeetAt: -0.5f, TipAt: 0.74f);

    /// <summary>Without the hero it is the castle's own: nobody looks at an empty place.</summary>
    private static readonly Portrait Alone = Picture with { FeetAt = -0.86f };

    /// <summary>Seconds to come and to go.</summary>
    private const float Glide = 1.3f;

    /// <summary>Seconds that the hero rests before it begins: whoever just crosses the place is left alone.</summary>
    private const float Patience = 0.5f;

    /// <summary>Units a second.</summary>
    private const float Rest = 0.5f;

    /// <summary>Units in a frame: he doesn't walk, but has just come home.</summary>
    private const float Leap = 2;

    /// <summary>From the middle of the place.</summary>
    private const float Reach = 6.2f;

    /// <summary>From the castle, for a camera on its way there.</summary>
    private const float VisitReach = 4;

    private const float FirstSteps = 2;
    private const float SignsFade = 0.5f;

    /// <summary>Part of the way that the camera goes aside with the hero.</summary>
    private const float Aside = 0.6f;

    private ITargetCameraController _cameras = null!;
    private Vector3 _before;

    /// <summary>Whoever comes home there sees all of the castle at once.</summary>
    private float _rested = Patience;

    private float _signs = 1;

    private Vector3? _start;
    private bool _knowsToWalk;

    /// <summary>Of the flags; the castle has it before it has grown.</summary>
    private float Top => castle.Transform.Position.Y + Castle.Keep[castle.Level].Bounds.Max.Y;

    public void Construct(ITargetCameraController cameras) => _cameras = cameras;

    public static void AddTo(Scene scene, BuildingView castle)
    {
        scene.Add(new SceneObject("Castle portrait")
        {
            Transform = { LocalRotation = Rotations.Euler(Picture.Pitch, 0, 0) },
            Components =
            {
                new VirtualCamera
                {
                    Enabled = false,
                    Priority = 5,
                    FieldOfView = Picture.FieldOfView,
                    Lag = new Vector3(0.3f),
                },
                new CastlePortrait(castle),
            },
        });
    }

    protected override void OnUpdate()
    {
        if (_cameras?.TargetCamera is not { } target)
            return;
        var place = target.Transform.Position;
        var isVisit = _cameras.IsBlockFollowToLeader;
        var way = Vector3.Distance(place, _before);
        var isWalking = !isVisit && way > Rest * Clock.UnscaledDelta && way < Leap;
        _before = place;
        var camera = Get<VirtualCamera>()!;
        // Whoever waits for the end of a visit wants to see the hero again.
        camera.Glide = isVisit ? CameraDirector.UsualBlend : Glide;
        // A camera that is sent elsewhere may fly past the castle.
        var isThere = Vector2.Distance(new(place.X, place.Z), HomePaving.Place) < Reach && (!isVisit || camera.Enabled)
            || isVisit && Vector2.Distance(new(place.X, place.Z), HomeHolm.Castle) < VisitReach;
        _rested = isWalking && !camera.Enabled ? 0 : _rested + Clock.UnscaledDelta;
        if (isThere)
            Aim(place, isVisit);
        camera.Enabled = isThere && KnowsToWalk() && _rested > (isVisit ? 0 : Patience);
        ShowSigns(!camera.Enabled);
    }

    protected override void OnDestroyed() => Loop.Module<Canvases>().WorldAlpha = 1;

    /// <summary>None that he could use stands so near to the castle; the others would hang before houses and sky.</summary>
    private void ShowSigns(bool value)
    {
        var before = _signs;
        _signs = Math.Clamp(_signs + Clock.UnscaledDelta / (value ? SignsFade : -SignsFade), 0, 1);
        // The end of the opening shot shows them, too.
        if (MathF.Min(_signs, before) < 1)
            Loop.Module<Canvases>().WorldAlpha = _signs;
    }

    /// <summary>Until a new player has taken his first steps, he looks at the hero.</summary>
    private bool KnowsToWalk()
    {
        if (!_knowsToWalk && Loop.Module<HeroOnStage>().Hero is { } hero)
        {
            _start ??= hero.Transform.Position;
            _knowsToWalk = castle.Level > 1 || Vector3.Distance(hero.Transform.Position, _start.Value) > FirstSteps;
        }

        return _knowsToWalk;
    }

    private void Aim(Vector3 place, bool isVisit)
    {
        var hero = isVisit ? Loop.Module<HeroOnStage>().Hero?.Transform.Position ?? place : place;
        var hasHero = Vector2.Distance(new(hero.X, hero.Z), HomePaving.Place) < Reach;
        if (hasHero)
            place = hero;
        var ground = HomeHolm.Landscape.OnGround(HomePaving.Place).Y;
        var feet = new Vector3(float.Lerp(HomeHolm.Castle.X, place.X, Aside), ground,
            MathF.Min(place.Z, HomePaving.StairsFoot - 1));
        Transform.LocalPosition = (hasHero ? Picture : Alone).StandFor(feet, new Vector3(feet.X, Top, HomeHolm.Castle.Y));
    }
}
