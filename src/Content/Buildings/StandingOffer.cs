using Content.Places;
using Content.Theme;
using Game.Buildings;
using Game.Entities;
using Game.World;

namespace Content.Buildings;

/// <summary>A place that nobody builds: it is there whole once it opens, and something is on offer before it.</summary>
internal sealed class StandingOffer
{
    private const float Nearby = 6;

    private static readonly Vector3 Before = new(0, 0, -2.4f);

    /// <param name="id">Also its name in the saved game.</param>
    /// <param name="model">Hidden until the place opens.</param>
    /// <param name="name">Of its zone and its range, which one looks for.</param>
    /// <param name="sign">What happens in its zone.</param>
    /// <param name="board">Says what is on offer.</param>
    public StandingOffer(Assets assets, string id, SceneObject model, string name, Sign sign, Canvas board)
    {
        var look = new LevelView
        {
            Levels = [new LevelViewVo { HideGeometry = [model] }, new LevelViewVo { ShowGeometry = [model] }],
        };
        View = new BuildingView
        {
            BuildingData = assets.Get<BuildingData>($"Game/Buildings/{id}"),
            UpgradeData = assets.Find<UpgradeBuildingData>($"Game/Buildings/{id}{UpgradeBuildingData.NameEnd}"),
            LevelView = look,
            IsLocked = true,
            ActivateOnStart = true,
        };
        Zone = InFront(ZoneKinds.Of(sign, Tone.Reward, $"{name} zone"));
        Range = InFront(ZoneKinds.Range(Nearby, Nearby, $"{name} range"));
        _ = new SceneObject(id)
        {
            Components = { View, new MapGuid(id) },
            Children =
            {
                new SceneObject("Look") { Components = { look }, Children = { model } },
                board.Object, Zone.Object, Range.Object,
            },
        };
    }

    public BuildingView View { get; }

    /// <summary>Where the hero takes the offer.</summary>
    public TriggerZone Zone { get; }

    /// <summary>Where the offer notices the hero.</summary>
    public TriggerZone Range { get; }

    /// <summary>Nobody sees a zone before the game shows it.</summary>
    private static TriggerZone InFront(TriggerZone zone)
    {
        zone.Transform.LocalPosition = Before;
        zone.Object.Active = false;
        return zone;
    }
}
