using System.Numerics;
using Content.Places;
using Content.Units;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Units;

namespace Content.Levels;

/// <summary>People and beasts. Each is seen as a whole, or not at all.</summary>
internal sealed class ForegroundPeople
{
    /// <summary>Share of the picture's height: boots are seen, or nothing. Nobody is only a hat.</summary>
    private const float Foot = 0.03f;

    /// <summary>Units from the hero.</summary>
    private const float FarthestInWay = 6;

    /// <summary>Units of the world.</summary>
    private const float Height = 1.8f, Width = 0.9f;

    /// <summary>Share of a board that somebody may hide, and with which he comes back.</summary>
    private const float Much = 0.15f, Little = 0.03f;

    private readonly Dictionary<SceneObject, Fading> _looks = [];
    private readonly Dictionary<SceneObject, ForegroundThing> _towers = [];

    public void Clear()
    {
        _towers.Clear();
        foreach (var look in _looks.Values)
            look.Clear();
    }

    /// <returns>Whether it belongs to somebody.</returns>
    public bool TryAdd(MeshRenderer part)
    {
        if (BodyOf(part.Object) is not { } body)
            return false;
        if (!_looks.TryGetValue(body, out var look))
            _looks.Add(body, look = new Fading());
        look.Add(part);
        return true;
    }

    /// <summary>Whoever stands on a tower is gone with it.</summary>
    public void PutOn(ForegroundThing tower, CharacterView guard) => _towers[guard.Object] = tower;

    /// <summary>The same for those who hold walls.</summary>
    public void PutOnWalls(Func<SceneObject, ForegroundThing?> thingOf)
    {
        foreach (var person in _looks.Keys)
        {
            if (person.Exists() && person.Get<WallGuard>() is not null && thingOf(person) is { } wall)
                _towers[person] = wall;
        }
    }

    /// <summary>How he looks on whom something hangs: a shadow or a lamp.</summary>
    public Fading? LookOf(SceneObject part) => BodyOf(part) is { } body ? _looks.GetValueOrDefault(body) : null;

    /// <summary>Those who are gone.</summary>
    public void Forget()
    {
        foreach (var (person, look) in _looks)
        {
            if (look.Parts.Count == 0)
                _looks.Remove(person);
        }
    }

    /// <param name="company">Whom he fights, and who fights beside him.</param>
    /// <param name="board">What the hero reads.</param>
    /// <param name="seconds">That have passed.</param>
    public void Update(CameraView view, SeenBody? hero, IReadOnlyList<SeenBody> company, BoardInView? board, float seconds)
    {
        foreach (var (person, look) in _looks)
        {
            if (!person.Exists())
                continue;
            var isFloating = _towers.TryGetValue(person, out var tower) && tower.Look.Presence < 0.5f;
            look.Fade(!isFloating && (hero is null || !IsInWayOf(hero, person, look)) && !IsInWayOfAny(company, person, look)
                && (board is null || !Covers(view, board, person, look)) && IsStandingIn(view, person, look), seconds);
        }
    }

    private static SceneObject? BodyOf(SceneObject part) =>
        part.GetInParents<CharacterView>()?.Object ?? part.GetInParents<StateAnimator>()?.Object ?? part.Get<Hens.Hen>()?.Object;

    private static bool IsStandingIn(CameraView view, SceneObject person, Fading look)
    {
        var place = view.WorldToScreen(person.Transform.Position);
        return place.Z > 0 && place.Y > (Foot + look.Slack) * view.ScreenSize.Y;
    }

    private static bool Covers(CameraView view, BoardInView board, SceneObject person, Fading look)
    {
        var (feet, size) = (person.Transform.Position, person.Transform.LocalScale.Y);
        var foot = view.WorldToScreen(feet);
        if (foot.Z <= 0 || view.Seen(board.Transform.Position - feet).Z <= 0 || !MakesRoom(person))
            return false;
        var height = view.WorldToScreen(feet + new Vector3(0, Height * size, 0)).Y - foot.Y;
        var width = height * Width / Height;
        var hidden = board.Place.Overlap(new Rect(foot.X - width / 2, foot.Y, width, height));
        return hidden.Width * hidden.Height
            > board.Place.Width * board.Place.Height * (look.Presence < 1 ? Little : Much);
    }

    /// <summary>Nobody who fights: one has to know where he is.</summary>
    private static bool MakesRoom(SceneObject person) => person.Get<CharacterView>() is null or { IsBot: true };

    private static bool IsInWayOfAny(IReadOnlyList<SeenBody> company, SceneObject person, Fading look)
    {
        for (var i = 0; i < company.Count; i++)
        {
            if (IsInWayOf(company[i], person, look))
                return true;
        }

        return false;
    }

    private static bool IsInWayOf(SeenBody hero, SceneObject person, Fading look)
    {
        var before = hero.Before(person.Transform.Position);
        return before.Z is > -SeenBody.InHisPlace and < FarthestInWay && MathF.Abs(before.X) < FarthestInWay
            && MakesRoom(person) && (person.Get<CharacterView>() is null || !SeenBody.StepsBefore(before.Z))
            && hero.IsBehind(look.Parts, isHidden: look.Presence < 1, isMinor: true);
    }
}
