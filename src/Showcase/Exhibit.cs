namespace Showcase;

/// <summary>An action of an exhibit. The showcase has a button for it, and the tests call it.</summary>
/// <param name="Seconds">Time until everything that the action starts has ended.</param>
public sealed record ExhibitStep(string Name, Action Do, float Seconds = 1);

/// <summary>
/// Base class for scenes that show a single building, unit, effect, widget or service. All subclasses are listed in the
/// showcase and can be saved as pictures with <c>--picture</c>, and the tests run their steps.
/// </summary>
public abstract class Exhibit
{
    /// <summary>Heading in the list, such as "Buildings" or "Widgets".</summary>
    public abstract string Group { get; }

    public virtual string Name => GetType().Name;

    /// <summary>Seconds until the scene is ready for a picture.</summary>
    public virtual float PictureAfter => 0.5f;

    public abstract void Build(Scene scene);

    /// <summary>Called after <see cref="Build"/>.</summary>
    public virtual IEnumerable<ExhibitStep> Steps() => [];
}
