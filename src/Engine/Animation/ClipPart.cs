namespace Engine.Animation;

/// <summary>
/// What a clip does to one part. Places, turns, sizes and colours are meant relative to how the part is without the
/// clip, so it fits bodies of any proportion. Times run from 0 to 1 over the clip.
/// </summary>
public sealed class ClipPart
{
    /// <summary>Added to the local position: <c>{ time, up }</c> or <c>{ time, x, y, z }</c>.</summary>
    public VectorTrack Move { get; } = new(static up => new Vector3(0, up, 0));

    /// <summary>
    /// Degrees: <c>{ time, x }</c> or <c>{ time, x, y, z }</c>. Turning about X alone swings a hanging limb back, and
    /// forward when negative.
    /// </summary>
    public VectorTrack Turn { get; } = new(static x => new Vector3(x, 0, 0));

    /// <summary>Times the local scale: <c>{ time, all }</c> or <c>{ time, x, y, z }</c>.</summary>
    public VectorTrack Size { get; } = new(static all => new Vector3(all));

    /// <summary>Times the colour of everything on the part and below it.</summary>
    public ColorTrack Tint { get; } = [];

    internal Channels Channels =>
        (Move.IsEmpty ? 0 : Channels.Move) | (Turn.IsEmpty ? 0 : Channels.Turn) | (Size.IsEmpty ? 0 : Channels.Size)
        | (Tint.IsEmpty ? 0 : Channels.Tint);

    internal void Close(bool loops)
    {
        foreach (var track in (KeyTrack[])[Move, Turn, Size, Tint])
            track.IsRound = loops;
    }
}

[Flags]
internal enum Channels
{
    Move = 1,
    Turn = 2,
    Size = 4,
    Tint = 8,
}
