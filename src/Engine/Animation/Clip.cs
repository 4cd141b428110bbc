namespace Engine.Animation;

/// <summary>A named event at a moment of a clip, such as a hit or a footstep.</summary>
/// <param name="Time">From 0 to 1.</param>
public readonly record struct ClipEvent(float Time, string Name, string Text = "", object? Argument = null);

/// <summary>
/// An animation of named parts. All objects that play it share one instance:
/// <code>
/// new Clip("wave", seconds: 0.8f)
/// {
///     ["ArmRight"] = { Turn = { { 0, 0 }, { 0.3f, 0, 0, 150 }, { 0.5f, 0, 0, 120 }, { 0.7f, 0, 0, 150 }, { 1, 0 } } },
///     ["Head"] = { Turn = { { 0, 0 }, { 0.5f, 0, 0, -10 }, { 1, 0 } } },
///     Events = { { 0.3f, "PlaySound", "hello" } },
/// }
/// </code>
/// The empty name is the object that plays the clip; "Body/Head" names a child of a part.
/// </summary>
public sealed class Clip(string name, float seconds, bool loops = false)
{
    private readonly List<KeyValuePair<string, ClipPart>> _parts = [];

    public string Name { get; } = name;

    public float Seconds { get; } = seconds;

    public bool Loops { get; } = loops;

    public EventList Events { get; } = [];

    internal IReadOnlyList<KeyValuePair<string, ClipPart>> Parts => _parts;

    /// <summary>The animation of the part with this name. It is created when it is first used.</summary>
    public ClipPart this[string part]
    {
        get
        {
            foreach (var (name, clipPart) in _parts)
            {
                if (name == part)
                    return clipPart;
            }

            var newPart = new ClipPart(Loops);
            _parts.Add(new KeyValuePair<string, ClipPart>(part, newPart));
            return newPart;
        }
    }

    public sealed class EventList : List<ClipEvent>
    {
        public void Add(float time, string name, string text = "", object? argument = null) =>
            Add(new ClipEvent(time, name, text, argument));
    }
}
