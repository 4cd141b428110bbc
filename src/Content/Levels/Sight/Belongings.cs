using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;
using Game.Buildings;
using Game.Units;

namespace Content.Levels;

/// <summary>What a mesh hangs on.</summary>
/// <param name="Person">Or beast; null for things.</param>
/// <param name="Thing">The topmost mesh: a roof goes with its house, the trees beside stay.</param>
/// <param name="House">Of goods.</param>
internal sealed record Belonging(SceneObject? Person, SceneObject Thing, BuildingView? House)
{
    public bool IsHero => Person?.Get<CharacterView>() is { IsMainPlayer: true };
}

/// <summary>Knows whose the meshes are. PERF: whoever climbed up from all of them each time would be felt.</summary>
internal sealed class Belongings
{
    private readonly Dictionary<MeshRenderer, (SceneObject? Above, Belonging Whose)> _known = [];

    public Belonging Of(MeshRenderer part)
    {
        // Goods change hands with all that hangs on them.
        var above = part.Object.Parent?.Parent;
        if (_known.TryGetValue(part, out var known) && known.Above == above)
            return known.Whose;
        var unit = part.Object.GetInParents<CharacterView>()?.Object;
        var whose = new Belonging(unit ?? (part.Roams ? BodyOf(part.Object) : null), Root(part.Object),
            part.Roams ? part.Object.GetInParents<BuildingView>() : null);
        _known[part] = (above, whose);
        return whose;
    }

    /// <param name="most">So many there may be.</param>
    public void Forget(int most)
    {
        if (_known.Count > most)
            _known.Clear();
    }

    public static SceneObject? BodyOf(SceneObject part) =>
        part.GetInParents<CharacterView>()?.Object ?? part.GetInParents<StateAnimator>()?.Object
            ?? part.Get<Hens.Hen>()?.Object ?? part.GetInParents<Round>()?.Object;

    public static SceneObject Root(SceneObject part)
    {
        var root = part;
        for (var above = part.Parent; above is not null; above = above.Parent)
        {
            if (above.Get<MeshRenderer>() is not null)
                root = above;
        }

        return root;
    }
}
