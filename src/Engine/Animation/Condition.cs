namespace Engine.Animation;

/// <summary>What must hold of an animator's values for a state to play. A plain name means that this one is true.</summary>
public readonly record struct Condition
{
    private readonly float _above;
    private readonly float _below;

    private Condition(string name, float above, float below)
    {
        Name = name;
        _above = above;
        _below = below;
    }

    public string Name { get; }

    public static Condition Is(string name) => Above(name, 0.5f);

    public static Condition Above(string name, float limit) => new(name, limit, float.PositiveInfinity);

    public static Condition Between(string name, float above, float below) => new(name, above, below);

    public static implicit operator Condition(string name) => Is(name);

    internal bool Holds(StateAnimator animator)
    {
        var value = animator.GetFloat(Name);
        return value > _above && value <= _below;
    }
}
