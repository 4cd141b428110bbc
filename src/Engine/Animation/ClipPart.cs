namespace Engine.Animation;

/// <summary>
/// The animation of one part. All values are relative to the part's original transform and colour, so that a clip fits
/// bodies of any proportion. Times run from 0 to 1.
/// </summary>
public sealed class ClipPart
{
    internal ClipPart(bool loops)
    {
        foreach (var track in (KeyTrack[])[Move, Turn, Size, Tint])
            track.Loops = loops;
    }

    /// <summary>Added to the local position: <c>{ time, up }</c> or <c>{ time, x, y, z }</c>.</summary>
    public VectorTrack Move { get; } = new(static up => new Vector3(0, up, 0));

    /// <summary>
    /// Rotation in degrees: <c>{ time, x }</c> or <c>{ time, x, y, z }</c>. A positive X swings a hanging limb back, a
    /// negative one forward.
    /// </summary>
    public VectorTrack Turn { get; } = new(static x => new Vector3(x, 0, 0));

    /// <summary>Multiplies the local scale: <c>{ time, all }</c> or <c>{ time, x, y, z }</c>.</summary>
    public VectorTrack Size { get; } = new(static all => new Vector3(all));

    /// <summary>Multiplies the colours of the part and everything below it.</summary>
    public ColorTrack Tint { get; } = [];

    /// <summary>What the part's tracks change.</summary>
    internal Channels Channels =>
        (Move.IsEmpty ? 0 : Channels.Move)
        | (Turn.IsEmpty ? 0 : Channels.Turn)
        | (Size.IsEmpty ? 0 : Channels.Size)
        | (Tint.IsEmpty ? 0 : Channels.Tint);
}

[Flags]
internal enum Channels
{
    Move = 1,
    Turn = 2,
    Size = 4,
    Tint = 8,
}
