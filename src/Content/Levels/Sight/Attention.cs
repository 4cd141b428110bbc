using System.Numerics;
using Content.Places;
using Content.Units;
using Engine.Cameras;
using Engine.Loop;
using Engine.Scenes;
using Game.Buildings;
using Game.Guide;
using Game.Units;

namespace Content.Levels;

/// <summary>What the player looks at: the hero and whom he fights, or what a camera shows him; and what he looks for.</summary>
internal sealed class Attention
{
    /// <summary>Units from the hero, and from the middle of a mark or of what the camera shows.</summary>
    private const float Near = 8, Same = 1;

    /// <summary>Points of a body that may be hidden, and times its width that a house takes.</summary>
    private const int Much = 3, House = 4;

    private readonly SeenBody _rival = new() { MayBeHidden = Much };
    private readonly HashSet<SceneObject> _struck = [];
    private readonly HashSet<SceneObject> _sought = [];
    private Vector3? _shown;

    public SeenBody Hero { get; } = new();

    /// <summary>Whom he fights, or what he harvests.</summary>
    public SeenBody? Rival { get; private set; }

    /// <summary>Where that stands at which he works.</summary>
    public Vector3? Harvested { get; private set; }

    public bool IsStruck(SceneObject top) => _struck.Contains(top);

    public bool IsSought(SceneObject top) => _sought.Contains(top);

    /// <summary>The camera has come for it.</summary>
    public bool IsShown(SceneObject thing) => _shown is { } place
        && Vector3.Distance((thing.GetInParents<BuildingView>()?.Object ?? thing).Transform.Position, place) < Same;

    /// <summary>What they beat down. They don't change their minds in each frame.</summary>
    public void Choose(IEnumerable<SceneObject> people)
    {
        _struck.Clear();
        foreach (var person in people)
            Add(_struck, person.Get<CharacterView>()?.Stormed);
    }

    /// <param name="shown">Where a camera shows something else than the hero.</param>
    public void Update(GameLoop loop, SceneObject hero, Vector3? shown, ClickedWay? way)
    {
        var (view, unit) = (loop.Module<MainCamera>().View, hero.Get<CharacterView>());
        // What a camera has come for is to be seen with all that is round it.
        (_shown, Hero.MayBeHidden, Hero.Width) = (shown, shown is null ? Much : 0, shown is null ? 1 : House);
        Hero.Update(shown ?? hero.Transform.Position, view);
        Add(_struck, unit?.Stormed);
        Harvested = unit?.Rival is null ? unit?.Harvested?.Transform.Position : null;
        // Where one sees him, he may have stepped aside.
        var rival = unit?.Rival is { } foe ? Posture.PlaceOf(foe.Object) : Harvested;
        Rival = rival is { } place && Vector3.Distance(place, hero.Transform.Position) < Near ? _rival : null;
        Rival?.Update(rival!.Value, view);
        Seek(loop, way);
    }

    private void Seek(GameLoop loop, ClickedWay? way)
    {
        _sought.Clear();
        var arrow = loop.Module<ArrowTurns>().Seen;
        Add(_sought, way?.Chosen);
        Add(_sought, arrow);
        foreach (var sign in loop.Module<GroundSigns>().All)
        {
            if (sign is ShownWhole stone && (stone.IsInUse || IsAt(way?.Target) || IsAt(arrow?.Transform.Position)))
                Add(_sought, stone);

            bool IsAt(Vector3? place) => place is { } there && Vector3.Distance(there, stone.Transform.Position) < Same;
        }
    }

    private static void Add(HashSet<SceneObject> to, SceneComponent? part)
    {
        if (part.Exists())
            to.Add(ForegroundThing.TopOf(part.Object));
    }
}
