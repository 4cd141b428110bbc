using System.Numerics;
using Content.Places;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// People and beasts who stand before the hero, or before what he reads, are gone so long as they do. So is whoever would only
/// be a hat at the picture's lower edge.
/// </summary>
internal sealed class ForegroundPeople
{
    private const float SizeOfHen = 0.4f;

    /// <summary>Units of the world.</summary>
    private const float Height = 1.8f, Width = 0.9f;

    /// <summary>Share of his height that has to be in the picture.</summary>
    private const float Bust = 0.5f;

    /// <summary>Share of a board that somebody may hide, and with which he comes back.</summary>
    private const float Much = 0.15f, Little = 0.03f;

    private readonly Dictionary<SceneObject, Person> _people = [];

    public IEnumerable<SceneObject> All => _people.Keys;

    public void Clear()
    {
        foreach (var person in _people.Values)
            person.Look.Clear();
    }

    public void Add(MeshRenderer part, SceneObject body)
    {
        if (!_people.TryGetValue(body, out var person))
            _people.Add(body, person = new Person());
        person.Look.Add(part);
    }

    /// <summary>How he looks on whom something hangs: a shadow or a lamp.</summary>
    public ShownParts? LookOf(SceneObject part) =>
        Belongings.BodyOf(part) is { } body ? _people.GetValueOrDefault(body)?.Look : null;

    /// <summary>When all are known, and all things.</summary>
    /// <param name="standOf">On what somebody stands above the ground: he is gone with it.</param>
    public void Settle(Func<SceneObject, ForegroundThing?> standOf)
    {
        foreach (var (body, person) in _people)
        {
            if (person.Look.Parts.Count == 0)
                _people.Remove(body);
            else
                person.Stand = body.Exists() ? standOf(body) : null;
        }
    }

    /// <param name="board">What the hero reads.</param>
    public void Update(GameLoop loop, Attention attention, BoardInView? board)
    {
        var (view, room) = (loop.Module<MainCamera>().View, loop.Module<RoomForHero>());
        foreach (var (body, person) in _people)
        {
            var look = person.Look;
            if (body.Exists() && body.IsActiveInHierarchy)
            {
                look.Show(person.Stand?.Look.IsShown ?? (!IsOnlyHat(view, body) && (!MakesRoom(body)
                    || !(IsInWay(room, attention, body, look) || Covers(view, board, body, look)))));
            }
        }
    }

    private static bool IsOnlyHat(CameraView view, SceneObject person)
    {
        var belt = new Vector3(0, Height * (1 - Bust) * person.Transform.LocalScale.Y, 0);
        return view.WorldToScreen(person.Transform.Position + belt) is { Z: > 0, Y: < 0 };
    }

    private static bool Covers(CameraView view, BoardInView? board, SceneObject person, ShownParts look)
    {
        if (board is null)
            return false;
        var (feet, size) = (person.Transform.Position, person.Transform.LocalScale.Y);
        var foot = view.WorldToScreen(feet);
        if (foot.Z <= 0 || view.Seen(board.Transform.Position - feet).Z <= 0)
            return false;
        var height = view.WorldToScreen(feet + new Vector3(0, Height * size, 0)).Y - foot.Y;
        var width = height * Width / Height;
        var hidden = board.Place.Overlap(new Rect(foot.X - width / 2, foot.Y, width, height));
        return hidden.Width * hidden.Height
            > board.Place.Width * board.Place.Height * (look.IsShown ? Much : Little);
    }

    /// <summary>Nobody who fights: one has to know where he is.</summary>
    private static bool MakesRoom(SceneObject person) =>
        person.Get<CharacterView>() is null or { IsBot: true } or { IsFighting: false, IsEnemy: false };

    /// <summary>Where one sees him, he may have stepped aside. A sheep stays while it is shorn.</summary>
    private static bool IsInWay(RoomForHero room, Attention attention, SceneObject person, ShownParts look) =>
        person.Transform.Position != attention.Harvested && room.IsCoveredBy(Posture.PlaceOf(person),
            person.Get<Hens.Hen>() is null ? person.Transform.LocalScale.Y : SizeOfHen, isGone: !look.IsShown);

    private sealed class Person
    {
        public ShownParts Look { get; } = new();

        public ForegroundThing? Stand { get; set; }
    }
}
