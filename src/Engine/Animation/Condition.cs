namespace Engine.Animation;

/// <summary>A condition on an animator value. A plain string means that the value of this name is true.</summary>
public readonly record struct Condition
{
    private readonly float _limit;

    private Condition(string name, float limit)
    {
        Name = name;
        _limit = limit;
    }

    public string Name { get; }

    public static Condition Is(string name) => Above(name, 0.5f);

    public static Condition Above(string name, float limit) => new(name, limit);

    public static implicit operator Condition(string name) => Is(name);

    internal bool Holds(StateAnimator animator) => animator.GetFloat(Name) > _limit;
}
