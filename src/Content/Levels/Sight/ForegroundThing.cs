using System.Numerics;
using Content.Models;
using Content.Places;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Game.Buildings;
using Game.World;

namespace Content.Levels;

/// <summary>
/// A house, a tree or a post that may stand between the camera and the hero. Some stay whatever they hide: he shows through
/// them. Of a house that makes way the floor stays, and of a tree the foot.
/// </summary>
internal sealed class ForegroundThing(SceneObject root, bool isWalkedOn)
{
    /// <summary>Seconds for which it has to hide nothing before it comes back.</summary>
    private const double Calm = 3;

    /// <summary>Share of the picture that a roof or a crown may take if one doesn't see on what it stands.</summary>
    private const float Most = 0.15f;

    /// <summary>Cubic units: nobody overlooks that something so large has gone.</summary>
    private const float Large = 20;

    /// <summary>Units: goods on a counter are higher, and whoever stands on something.</summary>
    private const float Belt = 1.1f;

    /// <summary>There is something to do with it. Of a house that is so at its floor as well.</summary>
    private readonly bool _isTool = root.GetInParents<BuildingView>() is null
        && (root.Parent ?? root).GetInChildren<TriggerZone>() is not null;

    private Bounds _room;
    private bool _isLandmark;
    private float _grown;
    private double _until;

    public ShownParts Look { get; } = new();

    public BuildingView? Building { get; } = root.GetInParents<BuildingView>();

    public SightReason Reason { get; private set; }

    /// <summary>The room that it takes: more than that of the yard round it, however wide.</summary>
    public float Size => _room.Size.X * _room.Size.Y * _room.Size.Z;

    public Vector3 Middle => _room.Center;

    /// <summary>Without it flags and lamps would hang in the air.</summary>
    public ForegroundThing? House { get; set; }

    /// <summary>What stays of it.</summary>
    public IReadOnlyList<Stub> Stubs { get; } = root.GetAllInChildren<Stub>();

    /// <summary>Whatever grows.</summary>
    public bool IsTree { get; } = root.GetInChildren<Stub>() is { IsTrunk: true } || root.Get<MeshRenderer>()?.Material.Sway > 0;

    /// <summary>Its height now, as a share of its own: a felled tree grows again from nothing.</summary>
    private float Grown => root.Transform.WorldMatrix.M22;

    public void Measure()
    {
        (_room, _grown) = (BoundsInView.Of(Look.Parts), Grown);
        _isLandmark = Building is not null ? Building.BuildingData.Id == BuildingData.CastleId
            : root.Get<MeshRenderer>()?.Mesh.Marks is [(Parts.Landmark, _), ..] || (Size > Large && Stubs.Count == 0);
    }

    /// <summary>Goods on shelves go with a house; those on its counters stay.</summary>
    public bool Holds(Vector3 good) => _room.IsOver(good) && Carries(good);

    /// <summary>Somebody is on it, and not beside it on the ground.</summary>
    public bool Carries(Vector3 feet) => feet.Y > _room.Min.Y + Belt;

    public bool Hides(SeenBody one) => one.MayBeBehind(_room) && one.IsBehind(Look.Parts, Look.IsShown ? one.MayBeHidden : 0);

    public void Update(Attention attention, double now)
    {
        if (IsTree && Grown != _grown)
            Measure();
        var reason = Judge(attention);
        var isShown = reason < SightReason.FillsPicture;
        if (!isShown)
            _until = now + Calm;
        else if (IsAwayFor(reason) && now < _until)
            return;
        Reason = reason;
        Look.Show(isShown);
        // Right before the camera nobody would know what a floor belongs to.
        foreach (var stub in Stubs)
        {
            if (stub.Exists())
                stub.Show(!isShown && reason != SightReason.FillsPicture);
        }
    }

    /// <summary>What the player looks for is there at once, and what hangs on a house comes back with it.</summary>
    private bool IsAwayFor(SightReason reason) => Reason == SightReason.FillsPicture
        || (Reason is SightReason.HidesHero or SightReason.HidesRival && reason == SightReason.Harmless);

    private SightReason Judge(Attention attention)
    {
        if (House is { Look.IsShown: false } house && house != this && !IsTree && house._room.IsOver(_room.Center))
            return SightReason.HangsOnNothing;
        if (isWalkedOn)
            return SightReason.CarriesPeople;
        if (!IsTree && _isLandmark)
            return SightReason.IsLandmark;
        if (_room.IsAround(attention.Hero.View.Position))
            return SightReason.FillsPicture;
        if (!IsTree && attention.IsStruck(Building))
            return SightReason.IsStruck;
        if (_isTool || attention.IsShown(root))
            return SightReason.IsWanted;
        if (IsCutOff(attention.Hero.View))
            return SightReason.FillsPicture;
        return Hides(attention.Hero) ? SightReason.HidesHero
            : attention.Rival is { } rival && Hides(rival) ? SightReason.HidesRival : SightReason.Harmless;
    }

    /// <summary>Its foot is below the picture, and the rest of it takes much of that.</summary>
    private bool IsCutOff(in CameraView view)
    {
        var foot = view.WorldToScreen(_room.Center with { Y = _room.Min.Y });
        return foot is { Z: > 0, X: > 0, Y: < 0 } && foot.X < view.ScreenSize.X && _room.SeenIn(view).OfPicture > Most;
    }
}
