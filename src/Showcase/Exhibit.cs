namespace Showcase;

/// <summary>A thing to do with an exhibit: a button for people, a call for the tests.</summary>
/// <param name="Seconds">How long what it starts takes to be seen to the end.</param>
public sealed record ExhibitStep(string Name, Action Do, float Seconds = 1);

/// <summary>
/// A scene that shows one building, unit, effect, widget or service by itself. Every class of this kind is listed in
/// the Showcase window, pictured by <c>--picture</c>, and has its steps run headless by the tests.
/// </summary>
public abstract class Exhibit
{
    /// <summary>The heading under which the list shows it: "Buildings", "Widgets".</summary>
    public abstract string Group { get; }

    public virtual string Name => GetType().Name;

    /// <summary>Seconds until the scene is worth a picture.</summary>
    public virtual float PictureAfter => 0.5f;

    public abstract void Build(Scene scene);

    /// <summary>Asked for after <see cref="Build"/>, so steps may use what it made.</summary>
    public virtual IEnumerable<ExhibitStep> Steps() => [];
}
