namespace Content.Units;

/// <summary>Tells when it is time again. Neighbours don't keep the same time.</summary>
/// <param name="usual">Seconds from one time to the next.</param>
/// <param name="most">Seconds by which it may be more or less.</param>
internal sealed class NowAndThen(float usual, float most)
{
    private float? _left;

    /// <summary>Asked in each frame.</summary>
    public bool IsDue(SceneComponent who)
    {
        _left = (_left ?? usual) - who.Clock.Delta;
        if (_left > 0)
            return false;
        // What only looks well must not touch the chances of the battle.
        _left = usual + most * Chance.Signed(who.Transform.Position, (int)who.Clock.Frame);
        return true;
    }
}
