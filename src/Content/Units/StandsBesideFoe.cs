using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Who fights near the hero doesn't stay between his foe and the player: while he comes and strikes he goes round him, until
/// one sees both from the side.
/// </summary>
internal sealed class StandsBesideFoe : SceneComponent
{
    /// <summary>Units from the hero, and from the foe: who shoots from afar stays where he is.</summary>
    private const float NearHero = 7, NearFoe = 5;

    /// <summary>
    /// Degrees round the foe, away from the player, below which he sets out, and at which he stays: the camera turns, too.
    /// </summary>
    private const float Before = 60, Beside = 85;

    /// <summary>Of his speed: any faster, he would look where he goes and not at his foe.</summary>
    private const float Pace = 0.48f;

    private CharacterView? _unit;
    private float _side;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        if (_unit is not { HasInit: true, IsDeath: false } || FindFoe(_unit) is not { } foe)
        {
            _side = 0;
            return;
        }

        var way = _unit.Transform.Position - foe;
        var round = Turning.SignedAngle(Loop.Module<MainCamera>().View.Position - foe, way);
        if (MathF.Abs(round) > (_side == 0 ? Before : Beside))
            _side = 0;
        else if (_side == 0)
            _side = round < 0 ? -1 : 1;
        if (_side != 0)
            GoRound(foe, way, _side * Pace * _unit.SpeedMove * Clock.Delta);
    }

    private Vector3? FindFoe(CharacterView unit) =>
        // Whose blow is foretold stands still until it falls.
        unit is { Agent.IsStopped: false, Rival.Transform.Position: var foe }
        && IsWithin(NearFoe, foe) && Loop.Module<HeroOnStage>().Hero is { } hero && IsWithin(NearHero, hero.Transform.Position)
            ? foe
            : null;

    private void GoRound(Vector3 foe, Vector3 way, float step)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, step / MathF.Max(way.Length(), 1));
        _unit!.Transform.Position = foe + Vector3.Transform(way, turn);
        _unit.Transform.Rotation = turn * _unit.Transform.Rotation;
    }

    private bool IsWithin(float distance, Vector3 place) => Vector3.Distance(place, _unit!.Transform.Position) < distance;
}
