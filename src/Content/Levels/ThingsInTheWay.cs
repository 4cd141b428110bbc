using Engine.Drawing;
using Engine.Loop;

namespace Content.Levels;

/// <summary>Knows what may stand between the player and what he wants to see.</summary>
internal sealed class ThingsInTheWay : LoopModule
{
    /// <summary>Seconds until things that are new are known.</summary>
    private const double SearchEvery = 1.5;

    private readonly List<MeshRenderer> _found = [];
    private double _nextSearch;

    /// <summary>Some may be gone by now.</summary>
    public List<MeshRenderer> All
    {
        get
        {
            if (Loop.Clock.UnscaledTime < _nextSearch)
                return _found;
            _nextSearch = Loop.Clock.UnscaledTime + SearchEvery;
            _found.Clear();
            Loop.Stage.FindAll(_found);
            _found.RemoveAll(static thing => !thing.HidesPeople);
            return _found;
        }
    }
}
