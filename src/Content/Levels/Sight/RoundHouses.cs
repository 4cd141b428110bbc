using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Game.Buildings;

namespace Content.Levels;

/// <summary>
/// Where the hero rests or works a camera goes round the houses before him: then they stand beside him, and neither fill the
/// picture nor make way.
/// </summary>
/// <param name="heading">Degrees from the north to where it looks from a place that is open all round.</param>
internal sealed class RoundHouses(IReadOnlyList<BuildingView> houses, Func<Vector3, float> heading) : SceneComponent
{
    /// <summary>Units a second.</summary>
    private const float Walking = 1;

    /// <summary>
    /// Units from where he has rested to where the camera begins to come back, and from there to where it looks as usual.
    /// </summary>
    private const float Near = 4, Far = 12;

    private readonly BestSide _side = new();
    private readonly List<Place> _places = [];
    private readonly SeenBody _body = new();
    private Vector3 _before;
    private Vector3 _rest;
    private int _levels;

    protected override void OnStart() =>
        Get<VirtualCamera>()!.Heading = place => heading(place) + _side.Heading * ShareAt(place);

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;
        var (hero, seconds) = (camera.Follow.Position, Clock.UnscaledDelta);
        var isWalking = Vector3.Distance(hero, _before) > Walking * seconds;
        _before = hero;
        if (isWalking)
            _places.Clear();
        else if (_places.Count == 0)
            Rest(hero);
        else if (LevelsOf(houses) != _levels)
            LookAround();
        _side.Turn(new Frame(_places, _body, hero, heading(hero), camera.Offset + camera.Detour), Loop,
            isHeld: isWalking, seconds);
    }

    private void Rest(Vector3 hero)
    {
        _side.Keep(ShareAt(hero));
        _rest = hero;
        LookAround();
    }

    private void LookAround()
    {
        _places.Clear();
        _levels = LevelsOf(houses);
        foreach (var house in houses)
        {
            if (house.Level > 0 && house.LevelView.Object.GetInChildren<MeshRenderer>() is { } walls)
                _places.Add(new Place([walls], BoundsInView.Of([walls])));
        }
    }

    /// <summary>Differs when one has been built while he stands there.</summary>
    private static int LevelsOf(IReadOnlyList<BuildingView> houses)
    {
        var sum = 0;
        for (var i = 0; i < houses.Count; i++)
            sum += houses[i].Level;
        return sum;
    }

    /// <returns>Of the way round that the camera has gone where he rested last.</returns>
    private float ShareAt(Vector3 place) => 1 - Math.Clamp((Vector3.Distance(place, _rest) - Near) / Far, 0, 1);

    private readonly record struct Place(MeshRenderer[] Walls, Bounds Room);

    /// <param name="Heading">Degrees from the north.</param>
    /// <param name="Eye">From him to a camera that heads north.</param>
    private readonly record struct Frame(IReadOnlyList<Place> Places, SeenBody Body, Vector3 Hero, float Heading, Vector3 Eye)
        : IRoundHero
    {
        /// <summary>What it costs a picture to have a house all over it, and to be without one that makes way.</summary>
        private const float Covered = 8, Gone = 2.5f;

        /// <summary>Degrees: a turn that costs 1. A wider one would look along the shore, away from the village.</summary>
        private const float Wide = 36;

        /// <summary>Units from where a house stands beside him to where it stands before him.</summary>
        private const float Beside = -1, Before = 2;

        public float Flaws(float side) => side * side / (Wide * Wide);

        public float Cover(float side, GameLoop loop)
        {
            var turn = Rotations.Euler(0, Heading + side, 0);
            var view = new CameraView(Hero + Vector3.Transform(Eye, turn), turn * PlayLens.AtHome.Look,
                PlayLens.AtHome.FieldOfView, loop.Module<MainCamera>().View.ScreenSize);
            Body.Update(Hero, view);
            var sum = 0f;
            foreach (var (walls, room) in Places)
            {
                var before = Body.Before(room.Center).Z;
                if (before < Beside || !walls[0].Exists() || room.SeenIn(view) is not { OfIt: > 0 } seen)
                    continue;
                // One that has made way comes back only when it hides nothing of him.
                sum += Body.MayBeBehind(room) && Body.IsBehind(walls, most: 0) ? Gone
                    : Covered * seen.OfPicture * Math.Clamp((before - Beside) / (Before - Beside), 0, 1);
            }

            return sum;
        }
    }
}
