using Engine.Drawing;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Meshes that come and go together, and the smoke and lights on them.</summary>
/// <param name="seconds">From all of it to nothing.</param>
internal sealed class Fading(float seconds)
{
    private readonly List<MeshRenderer> _parts = [];
    private readonly List<Visual> _lights = [];
    private bool _isThere = true;

    /// <summary>From 0 to 1, where all of it is there.</summary>
    public float Presence { get; private set; } = 1;

    /// <summary>Share of the picture's height, for what has gone already: nothing flickers at its edge.</summary>
    public float Slack => Presence < 1 ? 0.03f : 0;

    public IReadOnlyList<MeshRenderer> Parts => _parts;

    public void Clear()
    {
        // What isn't added again belongs to somebody else by now.
        foreach (var part in _parts)
            part.Presence = 1;
        foreach (var light in _lights)
        {
            if (light.Exists())
                light.Enabled = true;
        }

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
        light.Enabled = _isThere;
        _lights.Add(light);
    }

    /// <param name="passed">Seconds since the last time.</param>
    public void Fade(bool isWanted, float passed)
    {
        var presence = Math.Clamp(Presence + (isWanted ? passed : -passed) / seconds, 0, 1);
        if (presence == Presence)
            return;
        Presence = presence;
        foreach (var part in _parts)
            part.Presence = presence;
        if (presence > 0.5f == _isThere)
            return;
        _isThere = !_isThere;
        foreach (var light in _lights)
        {
            if (light.Exists())
                light.Enabled = _isThere;
        }
    }
}
