using System.Numerics;
using Content.Units;
using Engine.Cameras;
using Engine.Scenes;
using Game.Buildings;
using Game.Units;

namespace Content.Levels;

/// <summary>Those who fight around the hero, and what he harvests: blows are what one wants to see.</summary>
internal sealed class Fray
{
    /// <summary>Units from the hero.</summary>
    private const float Reach = 8;

    /// <summary>PERF: each of them is looked for past all that stands before him.</summary>
    private readonly SeenBody[] _bodies = [.. Enumerable.Range(0, 7).Select(static _ => new SeenBody { IsInFight = true })];
    private readonly SeenBody _harvested = new();
    private readonly List<CharacterView> _people = [];
    private readonly List<SeenBody> _seen = [];
    private readonly List<BuildingView> _stormed = [];

    public IReadOnlyList<SeenBody> Seen => _seen;

    public bool IsFight => _seen is [{ IsInFight: true }, ..];

    /// <summary>What the hero and those near him beat down.</summary>
    public IReadOnlyList<BuildingView> Stormed => _stormed;

    /// <summary>Whom the hero fights, if he is near.</summary>
    public SeenBody? Rival { get; private set; }

    /// <summary>Where that stands at which the hero works, if he doesn't fight.</summary>
    public Vector3? Harvested => _seen is [{ IsInFight: false } work] ? work.Feet : null;

    /// <param name="people">Who may fight.</param>
    public void Choose(IEnumerable<SceneObject> people)
    {
        _people.Clear();
        foreach (var person in people)
        {
            if (person.Get<CharacterView>() is { } unit)
                _people.Add(unit);
        }
    }

    public void Update(CameraView view, SceneObject hero)
    {
        _seen.Clear();
        _stormed.Clear();
        Rival = null;
        var unit = hero.Get<CharacterView>();
        if (unit?.Stormed is { } building)
            _stormed.Add(building);
        AddFighters(view, hero.Transform.Position, unit?.Rival);
        if (_seen.Count > 0 || unit?.Harvested is not { } thing)
            return;
        _harvested.Update(thing.Transform.Position, view);
        _seen.Add(_harvested);
    }

    private void AddFighters(CameraView view, Vector3 hero, CharacterView? rival)
    {
        if (rival is not null && Vector3.Distance(rival.Transform.Position, hero) < Reach)
        {
            Add(rival, view);
            Rival = _seen[0];
        }

        foreach (var unit in _people)
        {
            if (!unit.Exists() || Vector3.Distance(unit.Transform.Position, hero) > Reach)
                continue;
            if (unit.Stormed is { } building)
                _stormed.Add(building);
            if (_seen.Count < _bodies.Length && unit != rival
                && unit is { IsFighting: true, IsBot: false, IsMainPlayer: false, IsStationary: false })
                Add(unit, view);
        }
    }

    private void Add(CharacterView unit, CameraView view)
    {
        var body = _bodies[_seen.Count];
        // Where one sees him, he may have stepped aside.
        body.Update(Posture.PlaceOf(unit.Object), view);
        _seen.Add(body);
    }
}
