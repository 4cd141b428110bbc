using System.Numerics;
using Content.Models;
using Content.Places;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Game.Buildings;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// A house, a tree or a post that may stand between the camera and what the player looks at. It makes way if it hides that, if
/// it would spoil the picture, or if what it hangs on has made way.
/// </summary>
internal sealed class ForegroundThing(SceneObject root, bool isAtSea)
{
    /// <summary>Units of the world: no higher than a cow.</summary>
    private const float Low = 1.9f;

    /// <summary>Units of the world: goods on a counter are higher, and so are fires.</summary>
    private const float Belt = 1.1f;

    /// <summary>Share of the picture that a house may take while its foot is below that, if the player looks for it.</summary>
    private const float MostSought = 0.12f;

    /// <summary>The same for one that is beaten down, wherever its foot is: blows at a bare floor look silly.</summary>
    private const float MostStruck = 0.55f;

    /// <summary>So many points of the hero may be behind it while he strikes it, and when it comes back.</summary>
    private const int MostBehind = 6, LeastBehind = 4;

    /// <summary>
    /// Share of the picture's height: of what is left of a house nobody would know what a narrower strip is.
    /// </summary>
    private const float Strip = 0.2f;

    /// <summary>The same for the floor of a house at home: of less one would see the head of a bed.</summary>
    private const float Room = 0.12f;

    /// <summary>Times its width: of a lighthouse the lower edge would show the roof, unlike ships and piers.</summary>
    private const float Tower = 1.5f;

    /// <summary>Units: no nearer to the camera than what is harvested or shown, it is that itself.</summary>
    private const float Self = 0.4f;

    private ForegroundKind _kind = ForegroundKind.Usual;
    private Bounds _room;
    private float _grown;

    public ShownParts Look { get; } = new();

    public BuildingView? Building { get; } = root.GetInParents<BuildingView>();

    /// <summary>The room that it takes: more than that of the yard round it, however wide.</summary>
    public float Size => _room.Size.X * _room.Size.Y * _room.Size.Z;

    /// <summary>Without it flags and lamps would hang in the air.</summary>
    public ForegroundThing? House { get; set; }

    /// <summary>Of a tree or a house: stays while that hides the hero.</summary>
    public Stub? Stub { get; } = root.GetInChildren<Stub>();

    public bool IsTree => Stub is { IsTrunk: true };

    private float Foot => root.Transform.Position.Y;

    /// <summary>Its height now, as a share of its own: a felled tree grows again from nothing.</summary>
    private float Grown => root.Transform.WorldMatrix.M22;

    private float Height => _room.Max.Y - Foot;

    /// <summary>A house at home, or a keep.</summary>
    private bool IsPrize { get; } = root.GetInParents<BuildingView>() is { } building && building.Get<OcBuildingTarget>() is null;

    public void Measure()
    {
        (_room, _grown) = (BoundsInView.Of(Look.Parts), Grown);
        _kind = IsTree ? Height < Low ? ForegroundKind.Thicket : ForegroundKind.Tree
            : root.Get<MeshRenderer>()?.Mesh.Marks is [(Parts.Bedrock, _), ..] ? ForegroundKind.Rock
            : Look.Parts.Any(static part => part.Mesh.Marks is [(Parts.Whole, _), ..]) ? ForegroundKind.Whole
            : root.GetInParents<ConstructionView>() is not null ? ForegroundKind.Scaffold
            : Building is not null ? ForegroundKind.House
            : ForegroundKind.Usual;
    }

    /// <summary>Goods on shelves go with a house; those on its counters stay, as these do.</summary>
    public bool Holds(Vector3 good) => _room.IsOver(good) && good.Y > Foot + Belt;

    /// <summary>Somebody is on it, and not beside it on the ground.</summary>
    public bool Carries(Vector3 feet) => feet.Y > _room.Min.Y + Belt;

    public void Update(Attention attention)
    {
        if (IsTree && Grown != _grown)
            Measure();
        var hero = attention.Hero;
        ref readonly var view = ref hero.View;
        var isSought = !IsTree && Building is not null && attention.Buildings.Contains(Building);
        // Ships are what the sea is looked at for, but not in a fight.
        var isInWay = !isAtSea || hero.IsInFight || _room.Size.Y > Tower * MathF.Max(_room.Size.X, _room.Size.Z);
        // Of a gate it is one tower that hides him, and blows fall right behind a brazier.
        var isNearer = hero.Before(_room.Center).Z + (hero.IsInFight ? _room.Depth(view) : 0) > _kind.Before;
        // In a gateway he stands below its beam.
        var isHiding = isInWay && (isNearer || (Building is null && _room.IsOver(hero.Feet)))
            && (isSought && (hero.IsInFight || attention.IsStormed(Building))
                ? Hides(hero, Look.IsShown ? MostBehind : LeastBehind) : Hides(hero));
        Look.Show(IsShown(hero) || !(isHiding || IsLeftBehind()
            || (isNearer && (FillsPicture(view) || (isInWay && SpoilsPicture(hero, isSought))))
            || (isInWay && !isSought && HidesAny(attention.Company))));
        // Where the edge of the picture cuts off a house, nobody would know what its floor is.
        if (Stub.Exists())
        {
            Stub.Show(!Look.IsShown && (IsTree || Stub.HoldsGround
                || ((isHiding || hero.IsInFight || Building is null) && HasPlaceIn(hero))));
        }
    }

    private bool Hides(SeenBody one) => Hides(one, !Look.IsShown ? 0 : one.IsInFight ? 1 : _kind.MayHide);

    /// <param name="most">So many points of his body may be hidden.</param>
    private bool Hides(SeenBody one, int most) =>
        Height > _kind.LeastToHide(one) && one.MayBeBehind(_room) && one.IsBehind(Look.Parts, most);

    /// <summary>It is what the camera has come for.</summary>
    private bool IsShown(SeenBody mark) => mark.IsMark
        && Vector3.Distance((Building?.Transform ?? root.Transform).Position, mark.Feet) < Self;

    /// <summary>What they fight for stays.</summary>
    private bool HidesAny(IReadOnlyList<SeenBody> company)
    {
        for (var i = 0; i < company.Count && !IsPrize; i++)
        {
            if (company[i].Before(_room.Center).Z > (company[i].IsInFight ? 0 : Self) && Hides(company[i]))
                return true;
        }

        return false;
    }

    /// <summary>Goods on the ground stay, not those on a counter.</summary>
    private bool IsLeftBehind() => !IsTree && House is { Look.IsShown: false } house && house != this
        && (_room.Max.Y > house._room.Min.Y + Low || house._room.IsOver(_room.Center));

    /// <summary>Houses are what he looks for, and rocks frame what he sees.</summary>
    private bool FillsPicture(in CameraView view) => Building is null && _kind != ForegroundKind.Rock
        && Height > ForegroundKind.Tall && _room.SeenIn(view).OfPicture > _kind.MostOfPicture - Look.Slack;

    /// <summary>The edge of the picture cuts it off, or one would see it instead of a fight.</summary>
    private bool SpoilsPicture(SeenBody hero, bool isSought)
    {
        ref readonly var view = ref hero.View;
        if (_room.IsAround(view.Position))
            return true;
        if (Height < (hero.IsInFight ? Belt : _kind.GoesFrom))
            return false;
        // Behind the camera nothing is seen, and its place in the picture means nothing.
        if (Vector3.Dot(_room.Center - view.Position, Vector3.Transform(Vector3.UnitZ, view.Rotation)) < 1)
            return !Look.IsShown;
        if (hero.IsInFight && !(isSought && _room.SeenIn(view).OfPicture < MostStruck - Look.Slack))
            return FootIn(view, _room.Center) < _kind.FootInFight || IsInFace(view.Position, hero.Feet);
        if (isSought)
        {
            var seen = _room.SeenIn(view);
            return FootIn(view, _room.Center) < _kind.Foot
                && (seen.OfPicture > MostSought - Look.Slack / 2 || seen.OfIt < _kind.LeastSeen + Look.Slack);
        }

        // Of a house one looks at the front.
        var front = Building is null ? default : Vector3.Transform(new Vector3(0, 0, _room.Depth(view) / 2), view.Heading);
        return FootIn(view, _room.Center - front) < _kind.Foot || _room.SeenIn(view).OfIt < _kind.LeastSeen + Look.Slack;
    }

    /// <returns>Share of the picture's height.</returns>
    private float FootIn(in CameraView view, Vector3 place) =>
        view.WorldToScreen(place with { Y = Foot }).Y / view.ScreenSize.Y - Look.Slack;

    private bool IsInFace(Vector3 eye, Vector3 fight) =>
        ((Vector3.Clamp(eye, _room.Min, _room.Max) - eye) with { Y = 0 }).Length()
            < (_kind.BeforeFight + Look.Slack) * ((fight - eye) with { Y = 0 }).Length();

    /// <summary>Of a floor the far edge is the last to be seen.</summary>
    private bool HasPlaceIn(SeenBody hero)
    {
        ref readonly var view = ref hero.View;
        var far = new Vector3(0, 0, Building is null ? 0 : _room.Size.Z / 2);
        var edge = _room.Center + Vector3.Transform(far, view.Heading);
        var (height, least) = Building is null || hero.IsInFight ? (Belt, Strip) : (0, Room);
        return view.WorldToScreen(edge with { Y = Foot + height }).Y > least * view.ScreenSize.Y;
    }
}
