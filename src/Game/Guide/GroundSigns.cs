using Brenmoor.Zindle.Library.Runtime.Native;

namespace Game.Guide;

/// <summary>Something to read in the world, be it a face.</summary>
public interface IWorldSign
{
    /// <summary>In pixels from the bottom left; empty while nobody could read it anyway.</summary>
    Rect Place { get; }
}

/// <summary>Knows what can be read, those that came first before the others.</summary>
public abstract class WorldSignList : LoopModule
{
    private readonly List<IWorldSign> _signs = [];

    public ReadOnlySpan<IWorldSign> All => _signs.AsSpan();

    public void Add(IWorldSign sign) => _signs.Add(sign);

    public void Remove(IWorldSign sign) => _signs.Remove(sign);

    /// <param name="except">The sign at this point doesn't count.</param>
    public bool Overlap(Rect place, Vector2? except = null)
    {
        // PERF: every sign asks in every frame.
        foreach (var sign in All)
        {
            if (!sign.Place.Overlap(place).IsEmpty && !(except is { } point && sign.Place.Contains(point)))
                return true;
        }

        return false;
    }
}

/// <summary>Boards and bubbles: numbers that rise leave them free.</summary>
public sealed class HangingSigns : WorldSignList;

/// <summary>What lies on the ground: whatever hangs in the air leaves it free.</summary>
public sealed class GroundSigns : WorldSignList;

/// <summary>People's faces, but not the hero's: a sign lies over one only where there is no other room.</summary>
public sealed class Faces : WorldSignList;
