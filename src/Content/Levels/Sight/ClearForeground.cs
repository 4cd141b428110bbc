using System.Numerics;
using Content.Effects;
using Content.Places;
using Engine.Diagnostics;
using Engine.Drawing;
using Engine.Effects;
using Engine.Landscapes;
using Engine.Scenes;
using Game.Buildings;
using Game.Guide;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>Only what hides the hero makes way, by the rules of <see cref="SightReason"/>.</summary>
internal sealed class ClearForeground(Landscape land, Belongings belongings) : SceneComponent
{
    /// <summary>Share of its height that is below the feet of those whom a thing carries. Of a gate more is above them.</summary>
    private const float Below = 0.25f;

    /// <summary>On each side of a thing it is asked whether people walk there.</summary>
    private const int Spots = 6;

    /// <summary>Seconds until something new is known.</summary>
    private const float SearchEvery = 1.5f;

    /// <summary>Units between the hero and a board that he reads.</summary>
    private const float Beside = 2.5f;

    private readonly Dictionary<SceneObject, ForegroundThing> _things = [];
    private readonly Dictionary<BuildingView, ForegroundThing> _houses = [];
    private readonly ForegroundPeople _people = new();
    private readonly Attention _attention = new();
    private readonly List<Visual> _found = [];

    /// <summary>In houses, on counters and in piles on the ground.</summary>
    private readonly List<(MeshRenderer Part, BuildingView House)> _goods = [];

    private readonly List<BoardInView> _boards = [];
    private float _untilSearch;
    private TargetCameraView? _camera;

    /// <summary>Differs when a house has got another look, or a tree has grown.</summary>
    private int _looks;

    /// <summary>When all have made their steps: nobody is behind a tree for even one picture.</summary>
    protected override void OnLateUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0 || Looks() != _looks)
            Search();
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        _attention.Update(Loop, hero, Presented() ?? (_camera.Exists() ? _camera.Shown : null));
        foreach (var thing in _things.Values)
            thing.Update(_attention, Clock.UnscaledTime);
        _people.Update(Loop, _attention, BoardBeside(hero.Transform.Position));
    }

    protected override void OnEnabled() => Loop.Module<DebugOverlay>().Notes = TellReasons;

    protected override void OnDisabled()
    {
        // The next level may tell its own already.
        if (Loop.Module<DebugOverlay>().Notes == TellReasons)
            Loop.Module<DebugOverlay>().Notes = null;
    }

    /// <summary>Why something has made way, or stays although it hides him.</summary>
    private IEnumerable<(Vector3 Place, string Text)> TellReasons() => _things.Values
        .Where(thing => !thing.Look.IsShown || thing.Hides(_attention.Hero))
        .Select(static thing => (thing.Middle, $"{thing.Reason}"));

    /// <returns>The place of a building whose card is open: a camera of its own looks at it, past its neighbours.</returns>
    private Vector3? Presented()
    {
        foreach (var house in _houses.Keys)
        {
            if (house.Exists() && house.Get<OcBuildingInfo>() is { IsShowInfo: true })
                return house.Transform.Position;
        }

        return null;
    }

    private BoardInView? BoardBeside(Vector3 hero)
    {
        foreach (var board in _boards)
        {
            if (board.Exists() && !board.StaysClose && !board.Place.IsEmpty
                && (board.Transform.Position - hero) is var way && new Vector2(way.X, way.Z).Length() < Beside)
                return board;
        }

        return null;
    }

    private void Search()
    {
        _untilSearch = SearchEvery;
        if (!_camera.Exists())
            _camera = Object.Stage.Find<TargetCameraView>();
        foreach (var thing in _things.Values)
            thing.Look.Clear();
        _people.Clear();
        _found.Clear();
        _found.AddRange(Loop.Module<VisualList>().All);
        // Windows have models of their own.
        _found.RemoveAll(static part => part.Object.Layer == RenderLayers.Portrait);
        foreach (var part in _found)
        {
            if (part is MeshRenderer { Ground: GroundPart.None } mesh)
                Add(mesh);
        }

        foreach (var (root, thing) in _things)
        {
            if (thing.Look.Parts.Count == 0)
                _things.Remove(root);
            else
                thing.Measure();
        }

        FindHouses();
        foreach (var (good, building) in _goods)
        {
            if (_houses.GetValueOrDefault(building) is { } house && house.Holds(good.Transform.Position))
                house.Look.Add(good);
        }

        _goods.Clear();
        foreach (var part in _found)
        {
            if (part is Halo or ParticleEmitter { PlaysOnEnable: true })
                (_people.LookOf(part.Object) ?? ThingOf(part.Object)?.Look)?.Add(part);
        }

        _people.Settle(StandOf);
        belongings.Forget(most: 2 * _found.Count);
        _attention.Choose(_people.All);
        LookAfterBoards();
        _looks = Looks();
    }

    private int Looks()
    {
        var looks = Loop.Module<ThingsInTheWay>().Arrivals;
        foreach (var house in _houses.Keys)
        {
            if (house.Exists())
                looks = looks * 31 + house.Level * 2 + (house.LevelView.Object.IsActiveInHierarchy ? 1 : 0);
        }

        return looks;
    }

    private void Add(MeshRenderer part)
    {
        var whose = belongings.Of(part);
        if (whose.IsHero)
            return;
        if (whose.Person is { } person)
        {
            _people.Add(part, person);
            return;
        }

        if (part.Roams)
        {
            if (whose.House is { } house)
                _goods.Add((part, house));
            return;
        }

        var root = whose.Thing;
        if (!_things.TryGetValue(root, out var thing))
            _things.Add(root, thing = new ForegroundThing(root, IsWalkedOn(BoundsInView.Of([root.Get<MeshRenderer>()!]))));
        if (part.Get<Stub>() is null)
            thing.Look.Add(part);
    }

    /// <summary>A bridge, a stair or whatever else a way leads over.</summary>
    private bool IsWalkedOn(Bounds room)
    {
        for (var i = 0; i < Spots * Spots; i++)
        {
            var share = new Vector3(i % Spots + 0.5f, 0, i / Spots + 0.5f) / Spots;
            var place = room.Min + room.Size * share;
            if (land.IsOnDeck(new Vector2(place.X, place.Z)) && land.HeightAt(place.X, place.Z) is var height
                && height > float.Lerp(room.Min.Y, room.Max.Y, Below) && height < room.Max.Y + Below)
                return true;
        }

        return false;
    }

    /// <summary>A board goes with its house, and what somebody says with him.</summary>
    private void LookAfterBoards()
    {
        _boards.Clear();
        foreach (var sign in Loop.Module<HangingSigns>().All)
        {
            if (sign is not BoardInView board)
                continue;
            board.Owner = board.StaysClose ? _people.LookOf(board.Object) : HouseOf(board.Object)?.Look;
            _boards.Add(board);
        }
    }

    /// <summary>Of each building the largest thing, but no tree: its site doesn't go with the wood beside it.</summary>
    private void FindHouses()
    {
        _houses.Clear();
        foreach (var thing in _things.Values)
        {
            if (thing is { Building: { } building, IsTree: false }
                && (!_houses.TryGetValue(building, out var largest) || thing.Size > largest.Size))
                _houses[building] = thing;
        }

        foreach (var thing in _things.Values)
            thing.House = thing.Building is { } building ? _houses.GetValueOrDefault(building) : null;
    }

    /// <returns>The tower, wall or scaffold on which somebody is.</returns>
    private ForegroundThing? StandOf(SceneObject person) =>
        person.Get<CharacterView>()?.OcBuildingTarget is { } tower ? HouseOf(tower.Object)
            : ThingOf(person) is { } stand && stand.Carries(person.Transform.Position) ? stand : null;

    private ForegroundThing? ThingOf(SceneObject part) => _things.GetValueOrDefault(Belongings.Root(part)) ?? HouseOf(part);

    private ForegroundThing? HouseOf(SceneObject part) =>
        part.GetInParents<BuildingView>() is { } building ? _houses.GetValueOrDefault(building) : null;
}
