using System.Numerics;
using Content.Units;
using Engine.Cameras;
using Engine.Loop;
using Engine.Scenes;
using Game.Buildings;
using Game.Units;

namespace Content.Levels;

/// <summary>What the player looks at: the hero and whom he fights, or what a camera shows him.</summary>
internal sealed class Attention
{
    /// <summary>Units from the hero, and from the middle of what the camera shows.</summary>
    private const float Near = 8, Same = 1;

    /// <summary>Points of a body that may be hidden, as far as its belt, and times its width that a house takes.</summary>
    private const int Much = 5, House = 4;

    private readonly SeenBody _rival = new() { MayBeHidden = Much };
    private readonly HashSet<BuildingView> _struck = [];
    private Vector3? _shown;

    public SeenBody Hero { get; } = new();

    /// <summary>Whom he fights, if that one is near.</summary>
    public SeenBody? Rival { get; private set; }

    /// <summary>Where that stands at which he works.</summary>
    public Vector3? Harvested { get; private set; }

    public bool IsStruck(BuildingView? building) => building is not null && _struck.Contains(building);

    /// <summary>The camera has come for it.</summary>
    public bool IsShown(SceneObject thing) => _shown is { } place
        && Vector3.Distance((thing.GetInParents<BuildingView>()?.Object ?? thing).Transform.Position, place) < Same;

    /// <summary>What they beat down. They don't change their minds in each frame.</summary>
    public void Choose(IEnumerable<SceneObject> people)
    {
        _struck.Clear();
        foreach (var person in people)
            Strike(person.Get<CharacterView>());
    }

    /// <param name="shown">Where a camera shows something else than the hero.</param>
    public void Update(GameLoop loop, SceneObject hero, Vector3? shown)
    {
        var (view, unit) = (loop.Module<MainCamera>().View, hero.Get<CharacterView>());
        // What a camera has come for is to be seen with all that is round it.
        (_shown, Hero.MayBeHidden, Hero.Width) = (shown, shown is null ? Much : 0, shown is null ? 1 : House);
        Hero.Update(shown ?? hero.Transform.Position, view);
        Strike(unit);
        Harvested = unit?.Harvested?.Transform.Position;
        Rival = unit?.Rival is { } foe && Vector3.Distance(foe.Transform.Position, hero.Transform.Position) < Near ? _rival : null;
        // Where one sees him, he may have stepped aside.
        Rival?.Update(Posture.PlaceOf(unit!.Rival!.Object), view);
    }

    private void Strike(CharacterView? unit)
    {
        if (unit?.Stormed is { } building)
            _struck.Add(building);
    }
}
