using System.Numerics;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Game.Units;

namespace Content.Levels;

/// <summary>Finds out whether trees, walls, houses or other people stand between the player and a hero.</summary>
internal sealed class FightersInSight : SceneComponent
{
    /// <summary>Half the width of a body, and how high it is.</summary>
    private const float Waist = 0.4f, Height = 2.2f;

    private const float Knees = 0.7f;

    /// <summary>Nearer to the camera by less, they stand side by side.</summary>
    private const float Beside = 0.2f;

    /// <summary>Units behind the largest of them in which somebody may be hidden.</summary>
    private const float Shadow = 5;

    /// <summary>Seconds until fighters who are new are known.</summary>
    private const float SearchEvery = 1.5f;

    /// <summary>PERF: he is looked for once in so many frames.</summary>
    private const int Turns = 2;

    /// <summary>Points of a body: to his side as the camera sees it, and above his feet.</summary>
    private static readonly Vector2[] Body =
    [
        new(-0.35f, 1.65f), new(0, 1.65f), new(0.35f, 1.65f), new(-0.35f, 1.2f), new(0, 1.2f), new(0.35f, 1.2f),
        new(-0.35f, 0.8f), new(0, 0.8f), new(0.35f, 0.8f), new(-0.35f, 0.35f), new(0, 0.35f), new(0.35f, 0.35f),
    ];

    /// <summary>More hidden points show him, so few hide him again: nothing blinks while he walks along an edge.</summary>
    private const int Many = 3, Few = 1;

    private readonly List<KeptInSight> _fighters = [];
    private readonly List<CharacterView> _found = [];
    private readonly List<(CharacterView Person, MakesRoom? Body)> _people = [];
    private float _untilSearch;

    protected override void OnUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0)
            Search();
        var view = Loop.Module<MainCamera>().View;
        for (var i = 0; i < _fighters.Count; i++)
        {
            var fighter = _fighters[i];
            if (!fighter.Exists() || (Clock.Frame + i) % Turns != 0)
                continue;
            var (byThings, byAll) = fighter.IsLookedFor ? CountHidden(fighter.Transform.Position, view) : default;
            var most = fighter.IsHidden ? Few : Many;
            fighter.Hide(byAll > most, byPeople: byThings <= most);
        }
    }

    private void Search()
    {
        _untilSearch = SearchEvery;
        _fighters.Clear();
        Object.Stage.FindAll(_fighters);
        _people.Clear();
        _found.Clear();
        Object.Stage.FindAll(_found);
        foreach (var person in _found)
            _people.Add((person, person.Object.GetInChildren<MakesRoom>()));
    }

    /// <returns>How many points of his body one doesn't see for things, and for things and people.</returns>
    private (int ByThings, int ByAll) CountHidden(Vector3 feet, CameraView view)
    {
        var eye = view.Position;
        var right = Vector3.Normalize(Vector3.Cross(eye - feet, Vector3.UnitY));
        Span<Vector3> body = stackalloc Vector3[Body.Length];
        for (var i = 0; i < body.Length; i++)
            body[i] = feet + right * Body[i].X + Vector3.UnitY * Body[i].Y;
        var around = new SeenPlace(feet, Waist);
        Span<bool> isHidden = stackalloc bool[Body.Length];
        foreach (var thing in Loop.Module<ThingsInTheWay>().All)
        {
            if (thing.Exists() && thing.IsThere)
                thing.MarkHidden(isHidden, body, around, eye);
        }

        var byThings = isHidden.Count(true);
        foreach (var (person, look) in _people)
        {
            if (person.Exists() && person.Object.IsActiveInHierarchy)
                MarkBehind(person, look, isHidden, body, feet, view);
        }

        return (byThings, isHidden.Count(true));
    }

    /// <summary>
    /// Somebody else is a pillar to him who looks past. Legs are always hidden in a crowd, and nobody misses them.
    /// </summary>
    private static void MarkBehind(CharacterView person, MakesRoom? look, Span<bool> isHidden, ReadOnlySpan<Vector3> body,
        Vector3 feet, CameraView view)
    {
        var place = person.Transform.Position + (look?.Aside ?? default);
        var seen = view.Seen(feet - place);
        // Citizens make room.
        if (person.IsBot || seen.Z is < Beside or > Shadow || MathF.Abs(seen.X) > Shadow)
            return;
        for (var i = 0; i < body.Length && Body[i].Y > Knees; i++)
        {
            var way = view.Position - body[i];
            var flat = new Vector2(way.X, way.Z);
            var apart = new Vector2(place.X - body[i].X, place.Z - body[i].Z);
            var along = Vector2.Dot(apart, flat) / flat.LengthSquared();
            if (Vector2.Distance(apart, flat * along) < Waist * (look?.Breadth ?? person.Size)
                && body[i].Y + way.Y * along < place.Y + Height * person.Size)
                isHidden[i] = true;
        }
    }
}
