namespace Content.Tests.Play.Conditions;

/// <summary>A finger that comes down on the middle of the button presses it.</summary>
/// <param name="name">For the failure; what the player would call it.</param>
/// <param name="find">The button may appear later.</param>
public sealed class ButtonAccessible(GameLoop loop, string name, Func<Selectable?> find) : Condition
{
    public Selectable? Button { get; private set; }

    protected override string? Matter()
    {
        Button = find();
        if (Button is not { Object.IsActiveInHierarchy: true })
            return $"there is no button '{name}', but {string.Join(", ", loop.Stage.FindAll<Button>().Select(Describe))}";
        if (!Button.IsUsable)
            return $"the button '{name}' is locked";
        var place = ScriptedInput.PositionOf(Button);
        var touched = loop.Module<Canvases>().ObjectAt(place);
        for (var at = touched; at is not null; at = at.Parent)
        {
            if (at == Button.Object)
                return null;
        }

        return touched is null
            ? $"the button '{name}' lies at {place}, where no finger finds it"
            : $"the button '{name}' is covered by {PathOf(touched)}";
    }

    private static string Describe(Button button) => Caption(button) is { } words ? $"'{words}'" : button.Object.Name;

    /// <summary>The words on it.</summary>
    public static string? Caption(Selectable button) =>
        button.Object.GetAllInChildren<Text>().Find(static text => text.Value.Length > 0)?.Value;

    private static string PathOf(SceneObject? at) => at is null ? "" : $"{PathOf(at.Parent)}/{at.Name}";
}
