using System.Numerics;
using Engine.Cameras;
using Engine.Loop;
using Engine.Scenes;
using Game.Units;

namespace Content.Places;

/// <summary>Knows which price in the picture lies next to the hero. It takes a frame until all have asked.</summary>
internal sealed class NearestPrice : LoopModule
{
    /// <summary>Units by which another has to be nearer: halfway between two they don't take turns.</summary>
    private const float Lead = 1;

    private SceneComponent? _nearest;
    private SceneComponent? _best;
    private float _least;
    private long _frame;

    public bool Is(SceneComponent price)
    {
        if (Loop.Clock.Frame != _frame)
            (_nearest, _best, _least, _frame) = (_best, null, float.MaxValue, Loop.Clock.Frame);
        var (place, view) = (price.Transform.Position, Loop.Module<MainCamera>().View);
        if (Loop.Module<HeroOnStage>().Hero is not { } hero || view.WorldToScreen(place) is not { Y: > 0, Z: > 0 })
            return false;
        var way = Vector3.Distance(place, hero.Transform.Position) - (price == _nearest ? Lead : 0);
        if (way < _least)
            (_best, _least) = (price, way);
        return price == _nearest;
    }
}
