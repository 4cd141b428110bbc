using System.Numerics;
using Engine.Cameras;
using Engine.Loop;
using Game.Units;

namespace Content.Places;

/// <summary>
/// Knows which price in the picture lies next to the hero. It takes a frame until all have asked. Each is known by its place:
/// no level is kept by it.
/// </summary>
internal sealed class NearestPrice : LoopModule
{
    /// <summary>Units by which another has to be nearer: halfway between two they don't take turns.</summary>
    private const float Lead = 1;

    private Vector3? _nearest;
    private Vector3? _best;
    private float _least;
    private long _frame;

    public bool IsAt(Vector3 place)
    {
        if (Loop.Clock.Frame != _frame)
            (_nearest, _best, _least, _frame) = (_best, null, float.MaxValue, Loop.Clock.Frame);
        if (Loop.Module<HeroOnStage>().Hero is not { } hero
            || Loop.Module<MainCamera>().View.WorldToScreen(place) is not { Y: > 0, Z: > 0 })
            return false;
        var way = Vector3.Distance(place, hero.Transform.Position) - (place == _nearest ? Lead : 0);
        if (way < _least)
            (_best, _least) = (place, way);
        return place == _nearest;
    }
}
