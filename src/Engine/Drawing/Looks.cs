namespace Engine.Drawing;

/// <summary>Something whose colour tweens and clips can change.</summary>
public interface IHasColor
{
    Color Color { get; set; }
}

/// <summary>Something with an opacity, from 0 to 1.</summary>
public interface IHasAlpha
{
    float Alpha { get; set; }
}

/// <summary>A bar or ring that can be filled, from 0 to 1.</summary>
public interface IHasFill
{
    float Fill { get; set; }
}
