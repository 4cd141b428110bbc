namespace Engine.Drawing;

/// <summary>Something that can be partly visible.</summary>
public interface IFades
{
    /// <summary>From 0, invisible, to 1, fully visible.</summary>
    float Visibility { get; set; }
}
