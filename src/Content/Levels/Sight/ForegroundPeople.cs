using System.Numerics;
using Content.Places;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
using Game.Guide;
using Game.Units;

namespace Content.Levels;

/// <summary>People and beasts. Each is seen as a whole, or not at all.</summary>
internal sealed class ForegroundPeople
{
    /// <summary>
    /// Share of the picture's height: boots are seen, past its edge and the buttons, or nothing. Nobody is only a hat.
    /// </summary>
    private const float Foot = 0.03f;

    /// <summary>Share of the picture's height: who stands lower is large, and seen with both his elbows.</summary>
    private const float Near = 0.36f;

    private const float SizeOfHen = 0.4f;

    /// <summary>Units of the world.</summary>
    private const float Height = 1.8f, Width = 0.9f;

    /// <summary>Share of a board that somebody may hide, and with which he comes back.</summary>
    private const float Much = 0.15f, Little = 0.03f;

    /// <summary>Units before the hero from which on a flag or a load hides him, and no farther.</summary>
    private const float Before = 0.2f, Reach = 4;

    private readonly Dictionary<SceneObject, Person> _people = [];

    public IEnumerable<SceneObject> All => _people.Keys;

    /// <summary>
    /// Whoever sleeps out of sight stays known: when he wakes at the edge of the picture he isn't cut off.
    /// </summary>
    public void Clear()
    {
        foreach (var (body, person) in _people)
        {
            if (!body.Exists() || body.IsActiveInHierarchy)
                person.Look.Clear();
        }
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

    /// <param name="attention">Null while there is no hero.</param>
    /// <param name="board">What he reads.</param>
    public void Update(GameLoop loop, Attention? attention, BoardInView? board)
    {
        var (view, room, hud) = (loop.Module<MainCamera>().View, loop.Module<RoomForHero>(), loop.Module<HudAreas>());
        foreach (var (body, person) in _people)
        {
            if (!body.Exists() || !body.IsActiveInHierarchy)
                continue;
            var look = person.Look;
            look.Show(person.Stand is not { Look.IsShown: false }
                && (attention is null || !IsInWay(room, attention, body, look))
                && (board is null || !Covers(view, board, body, look)) && IsStandingIn(view, hud, body, look));
        }
    }

    private static bool IsStandingIn(CameraView view, HudAreas hud, SceneObject person, ShownParts look)
    {
        var (feet, screen) = (person.Transform.Position, view.ScreenSize);
        var place = view.WorldToScreen(feet);
        if (place.Z <= 0 || place.Y <= (Foot + look.Slack) * screen.Y)
            return false;
        if (place.Y > Near * screen.Y)
            return true;
        var half = Width / 2 * person.Transform.LocalScale.Y;
        var elbow = view.WorldToScreen(feet + Vector3.Transform(new Vector3(half, 0, 0), view.Heading)).X - place.X;
        var edge = elbow + look.Slack * screen.Y;
        return place.X > edge && place.X < screen.X - edge
            && !hud.Covers(new Rect(place.X - edge, place.Y, 2 * edge, edge));
    }

    private static bool Covers(CameraView view, BoardInView board, SceneObject person, ShownParts look)
    {
        var (feet, size) = (person.Transform.Position, person.Transform.LocalScale.Y);
        var foot = view.WorldToScreen(feet);
        if (foot.Z <= 0 || view.Seen(board.Transform.Position - feet).Z <= 0 || !MakesRoom(person))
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
    private static bool IsInWay(RoomForHero room, Attention attention, SceneObject person, ShownParts look)
    {
        if (person.Transform.Position == attention.Harvested || !MakesRoom(person))
            return false;
        var place = Posture.PlaceOf(person);
        var (size, isGone) = (person.Get<Hens.Hen>() is null ? person.Transform.LocalScale.Y : SizeOfHen, !look.IsShown);
        return room.IsCoveredBy(place, size, isGone) || Hides(attention.Hero)
            || (attention.Rival is { } rival && Hides(rival));

        bool Hides(SeenBody body) => body.Before(place) is { Z: > Before and < Reach } seen && MathF.Abs(seen.X) < Reach
            && body.IsBehind(look.Parts, isGone ? 0 : 1);
    }

    private sealed class Person
    {
        public ShownParts Look { get; } = new();

        public ForegroundThing? Stand { get; set; }
    }
}
