using Brenmoor.Zindle.Library.Runtime.Native;
using Game.Units;

namespace Game.Guide;

/// <summary>Finds room for what is only seen for a moment: beside all signs of the world, and clear of the HUD.</summary>
public sealed class SignRoom : LoopModule
{
    /// <summary>Farther down it would hide whom it belongs to.</summary>
    private const float DownCosts = 3;

    private readonly List<Rect> _taken = [];

    /// <param name="isBesidePeople">It lies over no face either.</param>
    /// <returns>In pixels; null if there is none.</returns>
    public Vector2? WayOut(Rect place, bool isBesidePeople = false)
    {
        _taken.Clear();
        if (isBesidePeople)
        {
            _taken.Add(Loop.Module<HeroOnStage>().SeenBy(Loop.Module<MainCamera>().View));
            Take(Loop.Module<Faces>());
        }

        Take(Loop.Module<GroundSigns>());
        Take(Loop.Module<HangingSigns>());
        return Loop.Module<HudAreas>().WayOut(place, _taken.AsSpan(), DownCosts);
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
