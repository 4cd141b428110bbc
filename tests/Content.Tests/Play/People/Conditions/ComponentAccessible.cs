namespace Content.Tests.Play.Conditions;

/// <summary>Satisfied when a click on the centre of a control reaches it.</summary>
/// <param name="name">Describes the control in failure messages, in the player's words.</param>
/// <param name="find">Returns the control, or null until it appears.</param>
public abstract class ComponentAccessible<T>(string name, Func<T?> find) : FaultlessCondition<string>(name, typeof(T).Name)
    where T : Selectable
{
    public T? Found { get; private set; }

    /// <summary>Returns the text on a control.</summary>
    public static string? Caption(Selectable control) =>
        control.Object.GetAllInChildren<Text>().Find(static text => text.Value.Length > 0)?.Value;

    protected override string Fault()
    {
        Found = find();
        if (Found is not { Object.IsActiveInHierarchy: true })
            return $"{Param} '{ObjectName}' was not found, but {string.Join(", ", Stage.FindAll<T>().Select(Describe))}";
        if (!Found.IsUsable)
            return $"{Param} '{ObjectName}' is locked";

        var position = ScriptedInput.PositionOf(Found);
        var clickedObject = GameLoop.Current.Module<Canvases>().ObjectAt(position);
        for (var ancestor = clickedObject; ancestor is not null; ancestor = ancestor.Parent)
        {
            if (ancestor == Found.Object)
                return "";
        }

        return clickedObject is null
            ? $"{Param} '{ObjectName}' lies at {position}, where no finger finds it"
            : $"{Param} '{ObjectName}' is covered by {clickedObject.Path}";
    }

    private static string Describe(T control) => Caption(control) is { } words ? $"'{words}'" : control.Object.Name;
}

/// <summary>Any control that can be pressed.</summary>
public sealed class ButtonAccessible(string name, Func<Selectable?> find) : ComponentAccessible<Selectable>(name, find);

public sealed class ToggleValueAccessible(string name, Func<Toggle?> find) : ComponentAccessible<Toggle>(name, find);
