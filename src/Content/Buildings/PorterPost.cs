using System.Numerics;
using Content.Models;
using Content.Places;
using Content.Screens;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Storage;
using Engine.Ui;
using Game.Buildings;
using Game.Entities;
using Game.Rewards;
using Game.Trade;
using Game.Units;
using Game.Workshops;

namespace Content.Buildings;

/// <summary>Here a porter waits who brings fruit from the orchards to the stalls, as long as he is paid.</summary>
internal static class PorterPost
{
    public const string Id = "BuildingPorterPost";

    /// <summary>The player's level at which there are stalls and orchards enough to run between.</summary>
    private const int OpensAt = 5;

    public static BuildingView Build(Assets assets, IReadOnlyCollection<BuildingView> buildings)
    {
        var place = new SceneObject("Waiting place")
        {
            Transform = { LocalPosition = new Vector3(1.3f, 0, -0.4f), LocalEulerAngles = new Vector3(0, 180, 0) },
        };
        var model = new SceneObject("Post")
        {
            Components =
            {
                new MeshRenderer(Props.PorterPost), new RwBotHiringLevelView { RootSpawnPoint = place },
            },
        };
        Outline.AddTo(model, Props.PorterPost);
        var look = new LevelView
        {
            Levels = [new LevelViewVo { HideGeometry = [model] }, new LevelViewVo { ShowGeometry = [model] }],
        };
        var board = WorldSigns.Board(3);
        var (offer, errand) = (HiringSigns.Offer(), HiringSigns.Errand(assets.Get<Picture>(Icons.Folder + "RegularCoins")));
        board.With(offer, errand);
        var zone = ZoneKinds.Of(Signs.People, Tone.Reward, "Hiring zone");
        var near = ZoneKinds.Range(6, 6, "Hiring range");
        zone.Transform.LocalPosition = near.Transform.LocalPosition = new Vector3(0, 0, -2.4f);
        zone.Object.Active = near.Object.Active = false;
        return new SceneObject(Id)
        {
            Components =
            {
                new BuildingView
                {
                    BuildingData = assets.Get<BuildingData>($"Game/Buildings/{Id}"),
                    LevelView = look,
                    IsLocked = true,
                    ActivateOnStart = true,
                },
                new MapGuid(Id),
                new OcUnlockByCastleLevelUp { RequiredLevel = OpensAt },
                new OcProductionTransporterBot
                {
                    Character = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "BotPorter"),
                    CollectionZones =
                    [
                        .. from building in buildings
                           where building.Object.Get<OcProductionCurrency>() is not null
                               && building.Object.Get<OcResourceConverter>() is null
                           select building.Object.Get<OcCollectionZone>(),
                    ],
                    TradeTents = [.. buildings.Select(static building => building.Object.Get<OcTradeTent>())
                        .OfType<OcTradeTent>()],
                },
                new OcRwBotHiring
                {
                    ActivateTriggerZone = zone,
                    ActivateUiTriggerZone = near,
                    UiBotHiringView = offer,
                    UiRewardedCastlebotInfoView = errand,
                },
            },
            Children =
            {
                new SceneObject("Look") { Components = { look }, Children = { model } },
                place, board.Object, zone.Object, near.Object,
            },
        }.Get<BuildingView>()!;
    }
}
