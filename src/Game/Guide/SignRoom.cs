using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Cameras;
using Engine.Loop;
using Engine.Ui;
using Game.Units;

namespace Game.Guide;

/// <summary>Finds room for what is only seen for a moment: beside all signs of the world, and clear of the HUD.</summary>
public sealed class SignRoom : LoopModule
{
    /// <summary>Farther down it would hide whom it belongs to.</summary>
    private const float DownCosts = 3;

    private readonly List<Rect> _taken = [];

    /// <returns>In pixels; null if there is none.</returns>
    public Vector2? WayOut(Rect place)
    {
        _taken.Clear();
        return WayOutOfMore(place);
    }

    /// <summary>The same, beside people as well.</summary>
    public Vector2? WayOutOfFaces(Rect place)
    {
        _taken.Clear();
        _taken.Add(Loop.Module<HeroOnStage>().SeenBy(Loop.Module<MainCamera>().View));
        Take(Loop.Module<Faces>());
        return WayOutOfMore(place);
    }

    private Vector2? WayOutOfMore(Rect place)
    {
        Take(Loop.Module<GroundSigns>());
        Take(Loop.Module<HangingSigns>());
        return Loop.Module<HudAreas>().WayOut(place, CollectionsMarshal.AsSpan(_taken), DownCosts);
    }

    private void Take(WorldSignList signs)
    {
        foreach (var sign in signs.All)
        {
            if (!sign.Place.IsEmpty)
                _taken.Add(sign.Place);
        }
    }
}
