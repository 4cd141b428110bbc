using System.Numerics;
using Engine.Cameras;
using Engine.Loop;
using Engine.Scenes;
using Game.Buildings;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// What the player looks at: the hero, or what a camera shows him, the fight or the work round the hero, and the buildings
/// that he looks for.
/// </summary>
internal sealed class Attention
{
    private readonly Fray _fray = new();
    private readonly Sought _sought = new();

    public SeenBody Hero { get; } = new();

    /// <summary>Whom he fights and who fights beside him, or what he harvests.</summary>
    public IReadOnlyList<SeenBody> Company => _fray.Seen;

    /// <inheritdoc cref="Fray.Rival"/>
    public SeenBody? Rival => _fray.Rival;

    /// <inheritdoc cref="Fray.Harvested"/>
    public Vector3? Harvested => _fray.Harvested;

    /// <summary>They stay, unless they hide the hero. What he beats down does even then.</summary>
    public IReadOnlyList<BuildingView> Buildings { get; private set; } = [];

    /// <summary>It is beaten down, even if nobody defends it any more.</summary>
    public bool IsStormed(BuildingView? building) => building is not null && _fray.Stormed.Contains(building);

    /// <param name="people">Who may fight.</param>
    public void Choose(IEnumerable<SceneObject> people) => _fray.Choose(people);

    /// <param name="shown">Where a camera shows something else than the hero.</param>
    public void Update(GameLoop loop, SceneObject hero, Vector3? shown, ClickedWay? way)
    {
        var view = loop.Module<MainCamera>().View;
        Hero.Update(shown ?? hero.Transform.Position, view);
        _fray.Update(view, hero);
        (Hero.IsMark, Hero.IsInFight) = (shown is not null, _fray.IsFight);
        Buildings = _sought.Find(loop, way, _fray.Stormed);
    }
}
