using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Game.Battle;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// Moves a camera a little towards the nearest enemy, and when all have fallen towards their keep: one of them is in the
/// picture until the island is won.
/// </summary>
internal sealed class LeansToFoes : SceneComponent
{
    /// <summary>Seconds until somebody else may have become the nearest.</summary>
    private const float SearchEvery = 0.7f;

    /// <summary>Units: whoever is nearer by less isn't worth a turn.</summary>
    private const float Worth = 3;

    /// <summary>Seconds in which two thirds of the way are done.</summary>
    private const float Calm = 0.8f;

    /// <summary>Of the way to them and to their keep: beside the shore one sees the island and not the open sea.</summary>
    private const float ToFoe = 0.35f, ToKeep = 0.35f;

    /// <summary>Units at most: the hero stays in the middle third. To the south there is less to see.</summary>
    private const float Aside = 4.5f, Back = 8;

    private readonly List<CharacterView> _people = [];
    private Vector3? _offset;
    private Vector3 _lean;
    private CharacterView? _foe;
    private CompleteLevelTriggerZone? _keep;
    private float _untilSearch;

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;
        var hero = camera.Follow.Position;
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0 || (_foe is not null && !IsThere(_foe)))
            Search(hero);
        var keep = (_keep?.TriggerZone?.Transform.Position ?? hero) - hero;
        var way = _foe.Exists() ? _foe.Transform.Position - hero : keep;
        var wanted = new Vector3(Math.Clamp(way.X * ToFoe + keep.X * ToKeep, -Aside, Aside), 0, Math.Clamp(way.Z, -Back, 0));
        _lean += (wanted - _lean) * (1 - MathF.Exp(-Clock.UnscaledDelta / Calm));
        camera.Offset = (_offset ??= camera.Offset) + _lean;
    }

    private void Search(Vector3 hero)
    {
        _untilSearch = SearchEvery;
        _people.Clear();
        Object.Stage.FindAll(_people);
        var nearest = IsThere(_foe) ? Vector3.Distance(_foe!.Transform.Position, hero) - Worth : float.MaxValue;
        if (!IsThere(_foe))
            _foe = null;
        foreach (var unit in _people)
        {
            if (!IsThere(unit) || Vector3.Distance(unit.Transform.Position, hero) >= nearest)
                continue;
            (_foe, nearest) = (unit, Vector3.Distance(unit.Transform.Position, hero));
        }

        _keep ??= Object.Stage.Find<CompleteLevelTriggerZone>();
    }

    private static bool IsThere(CharacterView? unit) =>
        unit.Exists() && unit is { HasInit: true, IsEnemy: true, IsDeath: false, Object.IsActiveInHierarchy: true };
}
