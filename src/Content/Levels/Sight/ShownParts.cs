using Engine.Drawing;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>
/// Meshes that come and go together, and the smoke and lights on them. They do so at once: what is half gone looks like a
/// fault.
/// </summary>
internal sealed class ShownParts
{
    private readonly List<MeshRenderer> _parts = [];
    private readonly List<Visual> _lights = [];

    public bool IsShown { get; private set; } = true;

    public IReadOnlyList<MeshRenderer> Parts => _parts;

    private float Presence => IsShown ? 1 : 0;

    public void Clear()
    {
        // What isn't added again belongs to somebody else by now.
        foreach (var part in _parts)
            part.Presence = 1;
        Light(true);
        _parts.Clear();
        _lights.Clear();
    }

    public void Add(MeshRenderer part)
    {
        part.Presence = Presence;
        _parts.Add(part);
    }

    public void Add(Visual light)
    {
        light.Enabled = IsShown;
        _lights.Add(light);
    }

    public void Show(bool value)
    {
        if (value == IsShown)
            return;
        IsShown = value;
        foreach (var part in _parts)
            part.Presence = Presence;
        Light(value);
    }

    private void Light(bool value)
    {
        foreach (var light in _lights)
        {
            if (light.Exists())
                light.Enabled = value;
        }
    }
}
