using System.Numerics;
using Engine.Scenes;
using Game.Units;

namespace Content.Levels;

/// <summary>How many stand round the hero, and whether foes do before him.</summary>
internal sealed class FoesAround
{
    /// <summary>Units between two who have come to blows, or will soon.</summary>
    public const float Near = 9;

    /// <summary>Units between the hero and those who would fill the picture if they stood before him.</summary>
    private const float Close = 4.5f;

    /// <summary>Seconds until somebody new is known.</summary>
    private const float SearchEvery = 0.7f;

    private readonly List<CharacterView> _people = [];
    private float _untilSearch;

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
        if (_untilSearch > 0)
            return false;
        _untilSearch = SearchEvery;
        (Crowd, Before) = (0, 0);
        stage.FindAll(_people);
        foreach (var unit in _people)
        {
            if (unit is not { HasInit: true, IsDeath: false })
                continue;
            var way = hero - unit.Transform.Position;
            if (way.Length() < Near)
                Crowd++;
            if (unit.IsEnemy && way.Length() < Close)
                Before = MathF.Max(Before, Vector3.Dot(way, ahead));
        }

        return true;
    }
}
