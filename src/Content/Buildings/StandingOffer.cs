using Content.Places;
using Content.Theme;
using Game.Buildings;
using Game.Entities;
using Game.Tables;
using Game.World;

namespace Content.Buildings;

/// <summary>
/// A structure that isn't built by the player. It appears complete when it is unlocked, with an offer in front of it.
/// </summary>
internal sealed class StandingOffer
{
    private const float RangeSize = 6;

    private static readonly Vector3 ZonePosition = new(0, 0, -2.4f);

    /// <param name="id">Also identifies it in the saved game.</param>
    /// <param name="model">Hidden until the structure is unlocked.</param>
    /// <param name="name">Prefix of the names of its zone and range.</param>
    /// <param name="icon">Icon of the zone.</param>
    /// <param name="board">Board that shows the offer.</param>
    public StandingOffer(Assets assets, string id, SceneObject model, string name, VectorIcon icon, Canvas board)
    {
        var levelView = new LevelView
        {
            Levels = [new LevelViewVo { HideGeometry = [model] }, new LevelViewVo { ShowGeometry = [model] }],
        };
        View = new BuildingView
        {
            BuildingData = assets.Get<BuildingData>($"Game/Buildings/{id}"),
            UpgradeData = assets.Find<UpgradeBuildingData>($"Game/Buildings/{id}{UpgradeBuildingData.NameEnd}"),
            LevelView = levelView,
            IsLocked = true,
            ActivateOnStart = true,
        };

        Zone = PutInFront(ZoneKinds.Of(icon, Tone.Reward, $"{name} zone"));
        Range = PutInFront(ZoneKinds.Range(RangeSize, RangeSize, $"{name} range"));

        _ = new SceneObject(id)
        {
            Components = { View, new MapGuid(id) },
            Children =
            {
                new SceneObject("Look") { Components = { levelView }, Children = { model } },
                board.Object, Zone.Object, Range.Object,
            },
        };
    }

    public BuildingView View { get; }

    /// <summary>Zone in which the hero accepts the offer.</summary>
    public TriggerZone Zone { get; }

    /// <summary>Area in which the offer detects the hero.</summary>
    public TriggerZone Range { get; }

    /// <summary>Moves a zone in front of the model. It is hidden until the game shows it.</summary>
    private static TriggerZone PutInFront(TriggerZone zone)
    {
        zone.Transform.LocalPosition = ZonePosition;
        zone.Object.Active = false;
        return zone;
    }
}
