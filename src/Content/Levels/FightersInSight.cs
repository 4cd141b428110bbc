using System.Numerics;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Opens trees, walls and houses that stand between the player and the hero or another fighter.</summary>
internal sealed class FightersInSight : SceneComponent
{
    /// <summary>From a fighter's middle to where nothing is open any more, in units of the world.</summary>
    private const float Width = 2.1f;

    private const float OpenSeconds = 0.25f;

    /// <summary>Longer than it takes until the next look at somebody behind them.</summary>
    private const float StaysOpen = 0.25f;

    /// <summary>Half the width of a body.</summary>
    private const float Waist = 0.4f;

    /// <summary>Seconds until fighters who are new are known.</summary>
    private const float SearchEvery = 1.5f;

    /// <summary>Points of a body: to his side as the camera sees it, and above his feet.</summary>
    private static readonly Vector2[] Body =
    [
        new(-0.35f, 1.65f), new(0, 1.65f), new(0.35f, 1.65f), new(-0.35f, 1.2f), new(0, 1.2f), new(0.35f, 1.2f),
        new(-0.35f, 0.8f), new(0, 0.8f), new(0.35f, 0.8f), new(-0.35f, 0.35f), new(0, 0.35f), new(0.35f, 0.35f),
    ];

    /// <summary>More hidden points open a hole, so few let it close: nothing blinks while he walks along an edge.</summary>
    private const int Many = 2, Few = 1;

    /// <summary>Things that let somebody be seen, and the time until which they do.</summary>
    private readonly Dictionary<MeshRenderer, double> _open = [];

    private readonly List<MeshRenderer> _inTheWay = [];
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
            if ((Clock.Frame + i) % fighter.Turns == 0)
            {
                var most = fighter.IsHidden ? Few : Many;
                // Who goes up to a tree stops before it.
                var ahead = Loop.Module<WalkableGround>().IsStraight(feet, fighter.Ahead) ? fighter.Ahead : feet;
                fighter.IsHidden = fighter.IsLookedFor && (CountHidden(ahead, eye) > most
                    || ahead != feet && CountHidden(feet, eye) > most);
                if (fighter.IsHidden)
                    KeepOpen();
            }

            // At once as wide as he is, or one would see a face in a roof.
            if (fighter.Opening > 0)
                holes.Add(new Peephole(feet, Width * MathF.Sqrt(fighter.Opening)));
        }

        OpenAndClose();
    }

    protected override void OnDisabled()
    {
        Loop.Module<Peepholes>().All.Clear();
        foreach (var thing in _open.Keys)
        {
            if (thing.Exists())
                thing.Opening = 0;
        }

        _open.Clear();
    }

    private void Search()
    {
        _untilSearch = SearchEvery;
        _fighters.Clear();
        Object.Stage.FindAll(_fighters);
    }

    /// <returns>How many points of his body one doesn't see.</returns>
    private int CountHidden(Vector3 feet, Vector3 eye)
    {
        var right = Vector3.Normalize(Vector3.Cross(eye - feet, Vector3.UnitY));
        Span<Vector3> body = stackalloc Vector3[Body.Length];
        for (var i = 0; i < body.Length; i++)
            body[i] = feet + right * Body[i].X + Vector3.UnitY * Body[i].Y;
        var around = new Peephole(feet, Waist);
        Span<bool> isHidden = stackalloc bool[Body.Length];
        _inTheWay.Clear();
        foreach (var thing in Loop.Module<ThingsInTheWay>().All)
        {
            // What just touches him stays as it is.
            if (thing.Exists() && thing.MarkHidden(isHidden, body, around, eye) > Few)
                _inTheWay.Add(thing);
        }

        return isHidden.Count(true);
    }

    private void KeepOpen()
    {
        var end = Clock.UnscaledTime + StaysOpen;
        foreach (var thing in _inTheWay)
        {
            _open[thing] = end;
            foreach (var part in thing.Object.Get<PartOfWhole>()?.All ?? [])
                _open[part] = end;
        }
    }

    private void OpenAndClose()
    {
        var step = Clock.UnscaledDelta / OpenSeconds;
        foreach (var (thing, end) in _open)
        {
            if (thing.Exists())
                thing.Opening = Math.Clamp(thing.Opening + (end > Clock.UnscaledTime ? step : -step), 0, 1);
            if (!thing.Exists() || thing.Opening == 0)
                _open.Remove(thing);
        }
    }
}
