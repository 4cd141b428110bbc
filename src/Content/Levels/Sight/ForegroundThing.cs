using System.Numerics;
using Content.Models;
using Content.Places;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Buildings;
using Game.Units;

namespace Content.Levels;

/// <summary>A house, a tree or a post that may stand between the camera and what the player looks at.</summary>
internal sealed class ForegroundThing(SceneObject root, bool isAtSea)
{
    /// <summary>Units of the world: on anything lower the hero would seem to stand, if he showed through it.</summary>
    private const float Roof = 3.2f;

    /// <summary>Units of the world: no higher than a cow.</summary>
    private const float Low = 1.9f;

    /// <summary>As above: goods on a counter are higher, and so are fires.</summary>
    private const float Belt = 1.1f;

    /// <summary>Share of the picture that a house may take while its foot is below that, if the player looks for it.</summary>
    private const float MostSought = 0.12f;

    /// <summary>
    /// Share of the picture's height: of what is left of a house nobody would know what a narrower strip is.
    /// </summary>
    private const float Strip = 0.2f;

    /// <summary>Times its width: of a lighthouse the lower edge would show the roof, unlike ships and piers.</summary>
    private const float Tower = 1.5f;

    /// <summary>Units between the camera and a wall.</summary>
    private const float Air = 1;

    /// <summary>Units: no nearer to the camera than what is harvested or shown, it is that itself.</summary>
    private const float Self = 0.4f;

    /// <summary>A house at home, or a keep.</summary>
    private readonly bool _isPrize = root.GetInParents<BuildingView>() is { } building && building.Get<OcBuildingTarget>() is null;

    private ForegroundKind _kind = ForegroundKind.Usual;
    private Vector3 _low, _high;

    public ShownParts Look { get; } = new();

    public BuildingView? Building { get; } = root.GetInParents<BuildingView>();

    public ConstructionView? Scaffold { get; } = root.GetInParents<ConstructionView>();

    /// <summary>The room that it takes: more than that of the yard round it, however wide.</summary>
    public float Size => (_high.X - _low.X) * (_high.Y - _low.Y) * (_high.Z - _low.Z);

    private float Height => _high.Y - root.Transform.Position.Y;

    /// <summary>Without it flags and lamps would hang in the air.</summary>
    public ForegroundThing? House { get; set; }

    /// <summary>Of a tree or a house: stays while that hides the hero.</summary>
    public Stub? Stub { get; } = root.GetInChildren<Stub>();

    public bool IsTree => Stub is { IsTrunk: true };

    public void Measure()
    {
        (_low, _high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var part in Look.Parts)
        {
            ref readonly var world = ref part.Transform.WorldMatrix;
            var center = Vector3.Transform(part.Mesh.Bounds.Center, world);
            var size = part.Mesh.Bounds.Size / 2;
            var half = Vector3.Abs(Vector3.TransformNormal(size with { Y = 0, Z = 0 }, world))
                + Vector3.Abs(Vector3.TransformNormal(size with { X = 0, Z = 0 }, world))
                + Vector3.Abs(Vector3.TransformNormal(size with { X = 0, Y = 0 }, world));
            (_low, _high) = (Vector3.Min(_low, center - half), Vector3.Max(_high, center + half));
        }

        _kind = FindKind();
    }

    private ForegroundKind FindKind() => IsTree ? Height < Low ? ForegroundKind.Thicket : ForegroundKind.Tree
        : root.Get<MeshRenderer>()?.Mesh.Marks is [(Parts.Bedrock, _), ..] ? ForegroundKind.Rock
        : Look.Parts.Any(static part => part.Mesh.Marks is [(Parts.Whole, _), ..]) ? ForegroundKind.Whole
        : Scaffold is not null ? ForegroundKind.Scaffold
        : Building is not null ? ForegroundKind.House
        : ForegroundKind.Usual;

    /// <param name="company">Whom he fights and who fights beside him, or what he harvests.</param>
    /// <param name="sought">What the player looks for: there the hero shows through.</param>
    public void Update(CameraView view, SeenBody hero, IReadOnlyList<SeenBody> company, IReadOnlyList<BuildingView> sought)
    {
        // Ships are what the sea is looked at for, but not in a fight.
        var isInWay = !isAtSea || hero.IsInFight
            || _high.Y - _low.Y > Tower * MathF.Max(_high.X - _low.X, _high.Z - _low.Z);
        // Of a gate it is one tower that hides him, and blows fall right behind a brazier.
        var depth = hero.IsInFight ? Depth(view) : 0;
        var isNearer = hero.Before((_low + _high) / 2).Z + depth > _kind.Before;
        var isBefore = isInWay && isNearer;
        // In a gateway he stands below its beam.
        var isOver = isInWay && Building is null && IsOver(hero.Feet);
        var isSought = !IsTree && Building is not null && sought.Contains(Building);
        var isHiding = (!isSought || Height < Roof) && (isBefore || isOver) && Hides(hero);
        var isGone = isHiding || IsLeftBehind() || (isNearer && FillsPicture(view))
            || (isBefore && (IsAround(view.Position) || SpoilsPicture(view, hero, isSought)))
            || (!isSought && isInWay && HidesAny(company));
        Look.Show(!isGone);
        // Where the edge of the picture cuts off a house, nobody would know what its floor is.
        if (Stub.Exists())
        {
            Stub.Show(!Look.IsShown && (IsTree || Stub.HoldsGround
                || ((isHiding || hero.IsInFight || Building is null) && HasPlaceInView(view))));
        }
    }

    /// <returns>Units from its middle to where it is nearest to the camera.</returns>
    private float Depth(CameraView view)
    {
        var (half, away) = ((_high - _low) / 2, Vector3.Transform(Vector3.UnitZ, view.Heading));
        return MathF.Abs(away.X) * half.X + MathF.Abs(away.Z) * half.Z;
    }

    /// <summary>Goods on the ground stay, not those on a counter.</summary>
    private bool IsLeftBehind() => !IsTree && House is { Look.IsShown: false } house && house != this
        && (_high.Y > house._low.Y + Low || house.IsOver((_low + _high) / 2));

    /// <param name="around">Units by which the place may lie beside it.</param>
    public bool IsOver(Vector3 place, float around = 0) => place.X > _low.X - around && place.X < _high.X + around
        && place.Z > _low.Z - around && place.Z < _high.Z + around;

    /// <summary>Goods on shelves go with a house; those on its counters stay, as these do.</summary>
    public bool Holds(Vector3 good) => IsOver(good) && good.Y > root.Transform.Position.Y + Belt;

    /// <summary>The camera sees its walls from within, or all but does.</summary>
    private bool IsAround(Vector3 eye) => eye.Y < _high.Y + Air && eye.X > _low.X - Air && eye.X < _high.X + Air
        && eye.Z > _low.Z - Air && eye.Z < _high.Z + Air;

    /// <summary>The edge of the picture cuts it off, or one would see it instead of a fight.</summary>
    private bool SpoilsPicture(CameraView view, SeenBody hero, bool isSought)
    {
        if (Height < (hero.IsInFight ? Belt : _kind.GoesFrom))
            return false;
        var middle = (_low + _high) / 2;
        // Behind the camera nothing is seen, and its place in the picture means nothing.
        if (Vector3.Dot(middle - view.Position, Vector3.Transform(Vector3.UnitZ, view.Rotation)) < 1)
            return !Look.IsShown;
        if (hero.IsInFight)
            return FootIn(view, middle) < _kind.FootInFight || IsInFace(view.Position, hero.Feet);
        if (isSought)
        {
            var seen = SeenIn(view);
            return FootIn(view, middle) < _kind.Foot
                && (seen.OfPicture > MostSought - Look.Slack / 2 || seen.OfIt < _kind.LeastSeen + Look.Slack);
        }

        // Of a house one looks at the front.
        var front = Building is null ? default : Vector3.Transform(new Vector3(0, 0, Depth(view) / 2), view.Heading);
        return FootIn(view, middle - front) < _kind.Foot || SeenIn(view).OfIt < _kind.LeastSeen + Look.Slack;
    }

    /// <returns>Share of the picture's height.</returns>
    private float FootIn(CameraView view, Vector3 place) =>
        view.WorldToScreen(place with { Y = root.Transform.Position.Y }).Y / view.ScreenSize.Y - Look.Slack;

    /// <summary>Houses are what he looks for, and rocks frame what he sees.</summary>
    private bool FillsPicture(CameraView view) => Building is null && _kind != ForegroundKind.Rock && Height > ForegroundKind.Tall
        && SeenIn(view).OfPicture > _kind.MostOfPicture - Look.Slack;

    private bool IsInFace(Vector3 eye, Vector3 fight) =>
        ((Vector3.Clamp(eye, _low, _high) - eye) with { Y = 0 }).Length()
            < (_kind.BeforeFight + Look.Slack) * ((fight - eye) with { Y = 0 }).Length();

    /// <summary>
    /// Of a scaffold, flat on top, the far edge is the last to be seen. A pier reaches far into the picture, and stays.
    /// </summary>
    /// <param name="height">Of the top, in the world.</param>
    /// <returns>Pixels from the lower edge.</returns>
    private float TopIn(CameraView view, float height)
    {
        var half = new Vector3(0, 0, Building is null ? 0 : (_high.Z - _low.Z) / 2);
        return view.WorldToScreen(((_low + _high) / 2 + Vector3.Transform(half, view.Heading)) with { Y = height }).Y;
    }

    private bool HasPlaceInView(CameraView view) =>
        TopIn(view, root.Transform.Position.Y + Belt) > Strip * view.ScreenSize.Y;

    /// <returns>The share of the picture that it fills, and the share of itself that is in the picture.</returns>
    private (float OfPicture, float OfIt) SeenIn(CameraView view)
    {
        var (least, most) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < 8; i++)
        {
            var share = new Vector3(i & 1, (i >> 1) & 1, i >> 2);
            var corner = view.WorldToScreen(_low + (_high - _low) * share);
            (least, most) = (Vector3.Min(least, corner), Vector3.Max(most, corner));
        }

        if (least.Z <= 0)
            return (1, 0);
        var (whole, picture) = (Rect.FromCorners(least, most), new Rect(Vector2.Zero, view.ScreenSize));
        var seen = Area(whole.Overlap(picture));
        return (seen / Area(picture), seen / Area(whole));

        static float Area(Rect rect) => rect.Width * rect.Height;
    }

    /// <summary>What they fight for stays.</summary>
    private bool HidesAny(IReadOnlyList<SeenBody> company)
    {
        for (var i = 0; i < company.Count && !_isPrize; i++)
        {
            if (company[i].Before((_low + _high) / 2).Z > Self && Hides(company[i]))
                return true;
        }

        return false;
    }

    private bool Hides(SeenBody hero) => Height > _kind.LeastToHide(hero) && !IsShown(hero)
        && hero.CountBehind(Look.Parts) > (!Look.IsShown ? 0 : hero.IsInFight ? 1 : _kind.MayHide);

    /// <summary>It is what the camera has come for.</summary>
    private bool IsShown(SeenBody mark) => mark.IsMark
        && Vector3.Distance((Building?.Transform ?? root.Transform).Position, mark.Feet) < Self;
}
