namespace Engine.Scenes;

/// <summary>A named group of objects that cameras and rays can include or leave out. There are at most 32.</summary>
public readonly record struct Layer
{
    private static readonly List<string> Names = ["Default"];

    private readonly int _index;

    private Layer(int index) => _index = index;

    public static Layer Default => default;

    public string Name => Names[_index];

    public uint Mask => 1u << _index;

    /// <summary>The layer with this name, which is created if necessary.</summary>
    public static Layer Named(string name)
    {
        var index = Names.IndexOf(name);
        if (index >= 0)
            return new Layer(index);
        if (Names.Count == 32)
        {
            throw new InvalidOperationException(
                $"[Layer] can't add the layer '{name}', since there are already 32 layers");
        }

        Names.Add(name);
        return new Layer(Names.Count - 1);
    }

    public override string ToString() => Name;
}
