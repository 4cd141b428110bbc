using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Loop;
using Engine.Ui;

namespace Game.Models.Indicators;

/// <summary>Something to read that lies on the ground.</summary>
public interface IGroundSign
{
    /// <summary>In pixels from the bottom left; empty while nobody could read it anyway.</summary>
    Rect Place { get; }
}

/// <summary>Knows what can be read on the ground, so that whatever hangs in the air leaves it free.</summary>
public sealed class GroundSigns : LoopModule
{
    private readonly List<IGroundSign> _signs = [];

    public ReadOnlySpan<IGroundSign> All => CollectionsMarshal.AsSpan(_signs);

    /// <param name="except">The sign at this point may be covered.</param>
    public bool IsCoveredBy(Rect place, Vector2? except = null)
    {
        // PERF: every board in the air asks in every frame.
        foreach (var sign in _signs)
        {
            if (!sign.Place.Overlap(place).IsEmpty && !(except is { } point && sign.Place.Contains(point)))
                return true;
        }

        return false;
    }

    public void Add(IGroundSign sign) => _signs.Add(sign);

    public void Remove(IGroundSign sign) => _signs.Remove(sign);
}
