namespace Engine.Drawing;

/// <summary>Can be seen partly.</summary>
public interface IFades
{
    /// <summary>1 is all there, 0 can't be seen.</summary>
    float Presence { get; set; }
}
