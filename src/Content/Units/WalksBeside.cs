using Game.Guide;
using Game.Units;

namespace Content.Units;

/// <summary>
/// How those go who keep the hero company: where the player sees them beside him, and past everybody else. They are in
/// nobody's way.
/// </summary>
/// <param name="fastest">Units a second.</param>
internal sealed class WalksBeside(SceneObject body, float fastest)
{
    /// <summary>Units from which on one runs as fast as one can.</summary>
    private const float Hurry = 2.8f;

    /// <summary>Share of that with which one comes to one's place at last.</summary>
    private const float Slowest = 0.15f;

    /// <summary>How soon one faces where one goes.</summary>
    private const float Turn = 8;

    /// <summary>Units that the hero goes before one follows, and that may be left when he stops.</summary>
    private const float Slack = 0.5f, AtPlace = 0.1f;

    /// <summary>Units from the hero within which nobody goes round him first.</summary>
    private const float Nearest = 1.2f;

    private static readonly int Ground = CharactersHelper.GetPathMaskWalkable;

    /// <summary>Units from his middle to an elbow, and to the top of his hat.</summary>
    private const float Elbow = 0.35f, Height = 1.2f;

    /// <summary>Units from the hero to his side and away from the player within which one sees well what he does.</summary>
    private const float Near = 1.3f, Far = 3, Before = -0.6f, Behind = 2;

    private readonly NavigationPath _path = new();

    /// <summary>Where he stops he stands neither in somebody else nor before what is written on the ground.</summary>
    public bool KeepsClear { get; init; }

    public bool IsWalking { get; private set; }

    private Vector3 Place => body.Transform.Position;

    /// <summary>Whether he may stay and look on: the hero goes only from one rock to the next.</summary>
    public bool StandsWell(Vector3 hero)
    {
        var way = body.Stage.Loop.Module<MainCamera>().View.Seen(Place - hero);
        return !IsWalking && MathF.Abs(way.X) is > Near and < Far && way.Z is > Before and < Behind && IsClear(Place);
    }

    /// <param name="side">Units from the hero to his right as the camera sees it.</param>
    /// <param name="room">Shares of the way to his side, and units away from the camera: the first that serves is taken.</param>
    public Vector3? FindSpot(Vector3 hero, float side, ReadOnlySpan<(float Share, float Away)> room)
    {
        var ground = body.Stage.Loop.Module<WalkableGround>();
        var heading = body.Stage.Loop.Module<MainCamera>().View.Heading;
        var isFar = Vector3.Distance(Place, hero) > Nearest;
        foreach (var (share, away) in room)
        {
            var spot = hero + Vector3.Transform(new Vector3(side * share, 0, away), heading);
            if (ground.IsStraight(hero, spot, Ground) && (isFar || ground.IsStraight(Place, spot, Ground))
                && IsClear(spot))
                return spot;
        }

        return null;
    }

    /// <param name="isBeside">The hero takes the spot with him. Who only ran after it would be seen in him.</param>
    public void GoTo(Vector3 spot, bool isBeside)
    {
        var (ground, seconds) = (body.Stage.Loop.Module<WalkableGround>(), body.Stage.Loop.Clock.Delta);
        var ahead = isBeside ? spot + body.Stage.Loop.Module<RoomForHero>().HeroVelocity * (Hurry / fastest) : spot;
        ground.FindPath(Place, ground.IsStraight(spot, ahead, Ground) ? ahead : spot, Ground, _path);
        IsWalking = _path.Length > (IsWalking ? AtPlace : Slack);
        var speed = IsWalking ? Math.Clamp(_path.Length / Hurry, Slowest, 1) : 0;
        body.Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, speed);
        if (!IsWalking)
            return;
        var way = (_path.Corners[1] - Place) with { Y = 0 };
        var step = Place + way * MathF.Min(1, speed * fastest * seconds / way.Length());
        body.Transform.Position = step with { Y = ground.HeightAt(step) };
        TurnTo(way);
    }

    public void TurnTo(Vector3 way) => Turning.Towards(body.Transform, way, Turn * body.Stage.Loop.Clock.Delta);

    private bool IsClear(Vector3 spot)
    {
        var others = body.Stage.Loop.Module<RoomForHero>();
        return !KeepsClear || others.HeroVelocity != default || !(others.IsTaken(spot, body) || IsBeforeSign(spot));
    }

    private bool IsBeforeSign(Vector3 spot)
    {
        var view = body.Stage.Loop.Module<MainCamera>().View;
        var elbow = Vector3.Transform(new Vector3(Elbow, 0, 0), view.Heading);
        return body.Stage.Loop.Module<GroundSigns>().Overlap(Rect.FromCorners(view.WorldToScreen(spot - elbow),
            view.WorldToScreen(spot + elbow + new Vector3(0, Height, 0))));
    }
}
