using System.Numerics;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Opens trees, walls and houses that stand between the player and the hero or another fighter.</summary>
internal sealed class FightersInSight : SceneComponent
{
    /// <summary>From a fighter's middle to where nothing is open any more, in units of the world.</summary>
    private const float Width = 2.2f;

    /// <summary>Half the width of a body.</summary>
    private const float Waist = 0.4f;

    /// <summary>Seconds until things that are new are known.</summary>
    private const float SearchEvery = 1.5f;

    /// <summary>PERF: only one fighter in so many is looked at in a frame.</summary>
    private const int Turns = 6;

    /// <summary>Points of a body: to his side as the camera sees it, and above his feet.</summary>
    private static readonly Vector2[] Body =
    [
        new(-0.3f, 1.65f), new(0, 1.65f), new(0.3f, 1.65f), new(-0.3f, 1), new(0, 1), new(0.3f, 1), new(-0.3f, 0.35f),
        new(0, 0.35f), new(0.3f, 0.35f),
    ];

    /// <summary>More hidden points open a hole, so few let it close: nothing blinks while he walks along an edge.</summary>
    private const int Many = 3, Few = 1;

    private readonly List<MeshRenderer> _covers = [];
    private readonly List<Lintel> _lintels = [];
    private readonly List<KeptInSight> _fighters = [];
    private float _untilSearch;

    protected override void OnUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0)
            Search();
        var eye = Loop.Module<MainCamera>().View.Position;
        var holes = Loop.Module<Peepholes>().All;
        holes.Clear();
        for (var i = 0; i < _fighters.Count; i++)
        {
            var fighter = _fighters[i];
            if (!fighter.Exists())
                continue;
            var feet = fighter.Transform.Position;
            if (i % Turns == Clock.Frame % Turns)
            {
                fighter.IsHidden = fighter.IsLookedFor && CountHidden(feet, eye) > (fighter.IsHidden ? Few : Many);
                if (fighter.IsLookedFor)
                    LiftLintels(feet, eye);
            }

            // At once as wide as he is, or one would see a face in a roof.
            if (fighter.Opening > 0)
                holes.Add(new Peephole(feet, Width * MathF.Sqrt(fighter.Opening)));
        }
    }

    protected override void OnDisabled() => Loop.Module<Peepholes>().All.Clear();

    private void Search()
    {
        _untilSearch = SearchEvery;
        _covers.Clear();
        Object.Stage.FindAll(_covers);
        _covers.RemoveAll(static thing => !thing.HidesPeople);
        _lintels.Clear();
        Object.Stage.FindAll(_lintels);
        _fighters.Clear();
        Object.Stage.FindAll(_fighters);
    }

    /// <returns>How many points of his body one doesn't see.</returns>
    private int CountHidden(Vector3 feet, Vector3 eye)
    {
        Span<bool> isHidden = stackalloc bool[Body.Length];
        foreach (var thing in _covers)
            MarkHidden(isHidden, thing, feet, eye);
        return isHidden.Count(true);
    }

    private void LiftLintels(Vector3 feet, Vector3 eye)
    {
        Span<bool> isHidden = stackalloc bool[Body.Length];
        foreach (var lintel in _lintels)
        {
            isHidden.Clear();
            MarkHidden(isHidden, lintel.Model, feet, eye);
            if (isHidden.Contains(true))
                lintel.GiveWay();
        }
    }

    private static void MarkHidden(Span<bool> isHidden, MeshRenderer thing, Vector3 feet, Vector3 eye)
    {
        if (!thing.Exists() || !MayCross(thing, new Peephole(feet, Waist), eye)
            || !Matrix4x4.Invert(thing.Transform.WorldMatrix, out var inside))
            return;
        var right = Vector3.Normalize(Vector3.Cross(eye - feet, Vector3.UnitY));
        for (var i = 0; i < Body.Length; i++)
        {
            var from = feet + right * Body[i].X + Vector3.UnitY * Body[i].Y;
            isHidden[i] = isHidden[i]
                || thing.Mesh.Blocks(Vector3.Transform(from, inside), Vector3.TransformNormal(eye - from, inside));
        }
    }

    private static bool MayCross(MeshRenderer thing, Peephole body, Vector3 eye)
    {
        ref readonly var world = ref thing.Transform.WorldMatrix;
        var bounds = thing.Mesh.Bounds;
        return body.Meets(Vector3.Transform(bounds.Center, world),
            Vector3.TransformNormal(bounds.Size / 2, world).Length(), eye);
    }
}
