using Brenmoor.Zindle.Library.Runtime.Native;

namespace Game.World;

/// <summary>An object in the world that should stay visible on the screen, such as a sign or a face.</summary>
public interface IWorldSign
{
    /// <summary>Bounds on the screen, in pixels from the bottom left. Empty while the object isn't readable anyway.</summary>
    Rect Bounds { get; }
}

/// <summary>A list of signs, in the order in which they were added.</summary>
public abstract class WorldSignList : LoopModule
{
    private readonly List<IWorldSign> _signs = [];

    public ReadOnlySpan<IWorldSign> All => _signs.AsSpan();

    public void Add(IWorldSign sign) => _signs.Add(sign);

    public void Remove(IWorldSign sign) => _signs.Remove(sign);

    /// <summary>Whether one of the signs overlaps these bounds on the screen.</summary>
    /// <param name="except">A position on the screen. The sign there is ignored.</param>
    public bool Overlaps(Rect bounds, Vector2? except = null)
    {
        // PERF: called by every sign in every frame.
        foreach (var sign in All)
        {
            if (!sign.Bounds.Overlap(bounds).IsEmpty && !(except is { } point && sign.Bounds.Contains(point)))
                return true;
        }

        return false;
    }
}

/// <summary>Boards and speech bubbles. Rising numbers avoid them.</summary>
public sealed class HangingSigns : WorldSignList;

/// <summary>Signs on the ground. Everything above the ground avoids them.</summary>
public sealed class GroundSigns : WorldSignList;

/// <summary>Faces of all units except the hero. Signs only cover them if there is no other space.</summary>
public sealed class Faces : WorldSignList;
