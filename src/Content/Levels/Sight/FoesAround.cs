using System.Numerics;
using Engine.Scenes;
using Game.Units;

namespace Content.Levels;

/// <summary>Who is nearest to the hero, and how many stand round him.</summary>
internal sealed class FoesAround
{
    /// <summary>Units between two who have come to blows, or will soon.</summary>
    public const float Near = 9;

    /// <summary>Units between the hero and those who would fill the picture if they stood before him.</summary>
    private const float Close = 4.5f;

    /// <summary>Seconds until somebody else may have become the nearest.</summary>
    private const float SearchEvery = 0.7f;

    /// <summary>Units: whoever is nearer by less isn't worth a turn.</summary>
    private const float Worth = 3;

    private readonly List<CharacterView> _people = [];
    private float _untilSearch;

    public CharacterView? Nearest { get; private set; }

    /// <summary>Friends and foes near the hero.</summary>
    public int Crowd { get; private set; }

    /// <summary>Units by which a foe beside the hero is nearer to the camera.</summary>
    public float Before { get; private set; }

    /// <param name="ahead">Where the camera looks, over the ground.</param>
    /// <param name="seconds">That have passed.</param>
    /// <returns>Whether it has looked who is there.</returns>
    public bool Update(Stage stage, Vector3 hero, Vector3 ahead, float seconds)
    {
        _untilSearch -= seconds;
        if (_untilSearch > 0 && (Nearest is null || Stands(Nearest)))
            return false;
        _untilSearch = SearchEvery;
        stage.FindAll(_people);
        (Nearest, Crowd, Before) = (Stands(Nearest) ? Nearest : null, 0, 0);
        var least = Nearest is null ? float.MaxValue : Distance(Nearest) - Worth;
        foreach (var unit in _people)
        {
            if (!Stands(unit))
                continue;
            var distance = Distance(unit);
            if (distance < Near)
                Crowd++;
            if (unit.IsEnemy && distance < Close)
                Before = MathF.Max(Before, Vector3.Dot(hero - unit.Transform.Position, ahead));
            if (unit.IsEnemy && distance < least)
                (Nearest, least) = (unit, distance);
        }

        return true;

        float Distance(CharacterView unit) => Vector3.Distance(unit.Transform.Position, hero);
    }

    private static bool Stands(CharacterView? unit) =>
        unit.Exists() && unit is { HasInit: true, IsDeath: false, Object.IsActiveInHierarchy: true };
}
