using Game.Units;

namespace Content.Tests.Play;

/// <summary>Holds the stick as a person would who wants to get somewhere.</summary>
public sealed class Walker(GameLoop loop) : IInputSource
{
    /// <summary>Corners that are this near have been reached.</summary>
    private const float Near = 0.35f;

    /// <summary>Units in a frame: whoever goes farther has been put elsewhere.</summary>
    private const float Stride = 1;

    /// <summary>Frames in which he has to get so much nearer to the next corner.</summary>
    private const int Patience = 20;

    private const float Progress = 0.05f;

    private readonly NavigationPath _path = new();
    private List<Vector3> _way = [];
    private Vector3? _goal;
    private Vector3 _before;
    private float _nearest;
    private int _held;
    private CharacterView? _hero;

    public Vector3? Goal { get; set; }

    /// <summary>What the stick moves in place of the hero. Nothing stands in its way.</summary>
    public Transform? Marker { get; set; }

    // PERF: asked in every frame, and a search takes longer than the frame.
    public CharacterView? Hero => _hero.Exists() && IsHero(_hero) ? _hero : _hero = loop.Stage.FindAll<CharacterView>().Find(IsHero);

    /// <summary>The other hand, which presses buttons.</summary>
    public ScriptedInput Finger { get; } = new();

    public void Read(InputFrame into)
    {
        Finger.PadStick = Direction();
        Finger.Read(into);
    }

    private static bool IsHero(CharacterView unit) =>
        unit is { IsMainPlayer: true, HasInit: true, Object.IsActiveInHierarchy: true };

    private Vector2 Direction()
    {
        if (Goal is not { } goal || (Marker ?? Hero?.Transform) is not { Position: var place })
            return Vector2.Zero;
        var ground = loop.Module<WalkableGround>();
        // Who is shut in sees no way, but he pushes.
        if (Marker is not null || ground.IsPocket(place))
            (_way, _goal) = ([goal], null);
        // He keeps to his way as long as it brings him on: between two of the same length he would turn back and forth.
        else if (_goal != goal || _way.Count == 0 || _held > Patience)
            (_way, _goal, _nearest, _held) = (Corners(ground, place, goal), goal, float.MaxValue, 0);
        // In his best boots he would run round a corner for ever.
        var stride = Vector3.Distance(place, _before);
        var near = stride < Stride ? MathF.Max(Near, 1.05f * stride) : Near;
        _before = place;
        while (_way.Count > 0)
        {
            var step = new Vector2(_way[0].X - place.X, _way[0].Z - place.Z);
            if (step.Length() > near)
            {
                (_nearest, _held) = step.Length() < _nearest - Progress ? (step.Length(), 0) : (_nearest, _held + 1);
                // The stick is held as he sees the way.
                var seen = loop.Module<MainCamera>().View.Seen(new Vector3(step.X, 0, step.Y));
                return Vector2.Normalize(new Vector2(seen.X, seen.Z));
            }

            _way.RemoveAt(0);
            (_nearest, _held) = (float.MaxValue, 0);
        }

        Goal = null;
        return Vector2.Zero;
    }

    private List<Vector3> Corners(WalkableGround ground, Vector3 place, Vector3 goal)
    {
        ground.FindPath(place, goal, WalkableGround.AllAreas, _path);
        return [.. _path.Corners];
    }
}
