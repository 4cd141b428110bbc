using Brenmoor.Zindle.Library.Runtime.Native;

namespace Game.World;

/// <summary>Finds space for objects that are only visible for a moment, so that they cover neither signs nor the HUD.</summary>
public sealed class SignPlacement : LoopModule
{
    /// <summary>
    /// Factor by which moving down counts as longer than moving in another direction. Further down, the object would hide the
    /// unit it belongs to.
    /// </summary>
    private const float DownCosts = 3;

    private readonly List<Rect> _occupiedAreas = [];

    /// <param name="avoidsPeople">Whether the hero and the faces of others must not be covered either.</param>
    /// <returns>The offset to the free space in pixels, or null if there is none.</returns>
    public Vector2? FindFreeOffset(Rect bounds, bool avoidsPeople = false)
    {
        _occupiedAreas.Clear();
        if (avoidsPeople)
        {
            _occupiedAreas.Add(Loop.Module<HeroLocator>().GetScreenArea(Loop.Module<MainCamera>().View));
            AddBounds(Loop.Module<Faces>());
        }

        AddBounds(Loop.Module<GroundSigns>());
        AddBounds(Loop.Module<HangingSigns>());
        return Loop.Module<HudAreas>().FindFreeOffset(bounds, _occupiedAreas.AsSpan(), DownCosts);
    }

    private void AddBounds(WorldSignList signs)
    {
        foreach (var sign in signs.All)
        {
            if (!sign.Bounds.IsEmpty)
                _occupiedAreas.Add(sign.Bounds);
        }
    }
}
