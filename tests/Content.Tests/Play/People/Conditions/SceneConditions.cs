/*
 * Conditions on the active scene, on a predicate and on whether objects or components are present.
 * They query the stage anew at each check, so they can be polled while a level changes.
 */
namespace Content.Tests.Play.Conditions;

public sealed class SceneLoaded(string name) : Condition<string>(name)
{
    public override bool Satisfied() => Stage.Active.Name == Param;
}

/// <param name="text">Source code of the predicate, for failure messages.</param>
public sealed class BoolCondition(Func<bool> predicate, string text) : Condition<string>(text)
{
    public override bool Satisfied() => predicate();

    public override string ToString() => $"{nameof(BoolCondition)}({Param})";
}

/// <summary>Satisfied when there is an active object with this name or path.</summary>
public class ObjectAppeared(string path) : Condition<string>(path)
{
    public string Path => Param;

    public SceneObject? Obj { get; private set; }

    public override bool Satisfied()
    {
        // Stored on each check, so Obj is null again once the object can't be found.
        Obj = Stage.FindObject(Path);
        return Obj is not null;
    }

    public override string ToString() => $"{GetType().Name}({Path})";
}

public sealed class ObjectDisappeared(string path) : ObjectAppeared(path)
{
    /// <summary>
    /// The base check still sets Obj, so while this is unsatisfied Obj holds the object that
    /// remains.
    /// </summary>
    public override bool Satisfied() => !base.Satisfied();
}

public sealed class ObjectAppeared<T>() : Condition<string>(typeof(T).Name) where T : SceneComponent
{
    public override bool Satisfied() => Stage.Find<T>() is not null;
}

public sealed class ObjectDisappeared<T>() : Condition<string>(typeof(T).Name) where T : SceneComponent
{
    public override bool Satisfied() => Stage.Find<T>() is null;
}
