using System.Numerics;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// Finds out whether trees, walls, houses or other people stand between the player and the hero, or whom he fights.
/// </summary>
internal sealed class FightersInSight(Belongings belongings) : SceneComponent
{
    /// <summary>Half the width of a body.</summary>
    private const float Waist = 0.4f;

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

    /// <summary>Legs are always hidden in a crowd, and nobody misses them.</summary>
    private const int AboveKnees = 9;

    /// <summary>More hidden points show him, so few hide him again: nothing blinks while he walks along an edge.</summary>
    private const int Many = 3, Few = 1;

    private readonly List<KeptInSight> _fighters = [];

    /// <summary>All that is seen of them, and whose it is; a standard bearer is no fighter.</summary>
    private readonly List<(MeshRenderer Part, CharacterView? Owner)> _people = [];
    private float _untilSearch;

    protected override void OnUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0)
            Search();
        if (Clock.Frame % Turns != 0)
            return;
        var hero = Loop.Module<HeroOnStage>().Hero?.Get<CharacterView>();
        var (rival, isRivalShown) = (hero?.Rival, false);
        foreach (var fighter in _fighters)
        {
            if (fighter.Exists() && fighter.Unit != hero)
                isRivalShown |= Look(fighter, rival is not null && fighter.Unit == rival, hero);
        }

        // Whoever steps before the others doesn't step before the hero.
        foreach (var fighter in _fighters)
        {
            if (fighter.Exists() && hero is not null && fighter.Unit == hero && !Look(fighter, fighter.IsRunning, hero) && isRivalShown)
                fighter.Hide(true, byPeople: true);
        }
    }

    /// <returns>He is hidden, and shown nevertheless.</returns>
    private bool Look(KeptInSight fighter, bool isLookedFor, CharacterView? hero)
    {
        var (byThings, byAll) = isLookedFor ? CountHidden(fighter, hero) : default;
        var most = fighter.IsHidden ? Few : Many;
        fighter.Hide(byAll > most, byPeople: byThings <= most);
        return fighter.IsHidden;
    }

    private void Search()
    {
        _untilSearch = SearchEvery;
        _people.Clear();
        foreach (var visual in Loop.Module<VisualList>().All)
        {
            if (visual is not MeshRenderer { Roams: true } part || belongings.Of(part).Person is not { } person)
                continue;
            var owner = person.Get<CharacterView>();
            // Citizens make room.
            if (owner is not null ? !owner.IsBot : part.Object.GetInParents<StandardBearer>() is not null)
                _people.Add((part, owner));
        }

        _fighters.Clear();
        _fighters.AddRange(_people.Select(static one => one.Owner).Distinct()
            .Select(static unit => unit?.Object.GetInChildren<KeptInSight>()).OfType<KeptInSight>());
    }

    /// <returns>How many points of his body one doesn't see for things, and for things and people.</returns>
    private (int ByThings, int ByAll) CountHidden(KeptInSight fighter, CharacterView? hero)
    {
        var (eye, feet, size) = (Loop.Module<MainCamera>().View.Position, fighter.Feet, fighter.Unit!.Size);
        var right = Vector3.Normalize(Vector3.Cross(eye - feet, Vector3.UnitY));
        Span<Vector3> body = stackalloc Vector3[Body.Length];
        for (var i = 0; i < body.Length; i++)
            body[i] = feet + (right * Body[i].X + Vector3.UnitY * Body[i].Y) * size;
        var around = new SeenPlace(feet, Waist * size);
        Span<bool> isHidden = stackalloc bool[Body.Length];
        foreach (var thing in Loop.Module<ThingsInTheWay>().All)
        {
            if (thing.Exists() && thing.IsThere)
                thing.MarkHidden(isHidden, body, around, eye);
        }

        var byThings = isHidden.Count(true);
        foreach (var (part, owner) in _people)
        {
            if (owner != fighter.Unit && owner != hero && part.Exists() && part.IsThere && part.Object.IsActiveInHierarchy)
                part.MarkHidden(isHidden[..AboveKnees], body[..AboveKnees], around, eye);
        }

        return (byThings, isHidden.Count(true));
    }
}
