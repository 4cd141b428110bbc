/*
 * Builds the post as one BuildingView out of a model, a sign board and three roles: unlocking by
 * level, carrying goods and hiring. Build searches the buildings it is given for orchards and
 * stalls by the roles on their objects, not by id, and hands the matches to the carrying role.
 * StandingOffer supplies the view and the two zones that the hiring role reacts to.
 */
using Content.Models;
using Content.Screens;
using Content.Theme;
using Content.Units;
using Game.Buildings;
using Game.Rewards;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.Workshops;

namespace Content.Buildings;

/// <summary>A post with a porter for hire. While he is hired, he carries fruit from the orchards to the stalls.</summary>
internal static class PorterPost
{
    public const string Id = "BuildingPorterPost";

    /// <summary>Player level at which it is unlocked. Earlier, there aren't enough stalls and orchards.</summary>
    private const int UnlockLevel = 5;

    /// <summary>
    /// The buildings must be complete when this is called: the piles and stalls are copied into
    /// lists here, so one added to the collection later gets no porter.
    /// </summary>
    public static BuildingView Build(Assets assets, IReadOnlyCollection<BuildingView> buildings)
    {
        var waitingPosition = new SceneObject("Waiting place")
        {
            Transform = { LocalPosition = new Vector3(1.3f, 0, -0.4f), LocalEulerAngles = new Vector3(0, 180, 0) },
        };
        var model = new SceneObject("Post")
        {
            Components =
            {
                new MeshRenderer(Props.PorterPost),
                new RwBotHiringLevelView { RootSpawnPoint = waitingPosition },
            },
        };
        // Takes the same mesh as the renderer above, so change both together or the obstacles no
        // longer fit the visible post.
        ModelObstacles.AddTo(model, Props.PorterPost);

        var hiringView = HiringSigns.Offer();
        var infoView = HiringSigns.Errand(assets.Get<Picture>(Icons.Folder + GameData.REGULAR_COINS));
        // The role OcRwBotHiring below needs these same two view instances, since they are the
        // ones on the board.
        var standingOffer = new StandingOffer(
            assets, Id, model, "Hiring", UiIcons.People, WorldSigns.Board(3).With(hiringView, infoView));
        standingOffer.View.Object.Add(waitingPosition);

        // Workshops have the same role, but also convert goods.
        var orchards = buildings.Where(static building => building.Object.Get<OcProductionCurrency>() is not null
            && building.Object.Get<OcResourceConverter>() is null);

        // A building without OcTradeTent yields null, which OfType drops. The orchards' piles have
        // no such filter, so whatever counts as an orchard must also have an OcCollectionZone.
        return standingOffer.View.And(
            new OcUnlockByCastleLevelUp { RequiredLevel = UnlockLevel },
            new OcProductionTransporterBot
            {
                Character = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "BotPorter"),
                CollectionZones = [.. orchards.Select(static orchard => orchard.Object.Get<OcCollectionZone>()!)],
                TradeTents = [.. buildings.Select(static building => building.Object.Get<OcTradeTent>())
                    .OfType<OcTradeTent>()],
            },
            new OcRwBotHiring
            {
                ActivateTriggerZone = standingOffer.Zone,
                ActivateUiTriggerZone = standingOffer.Range,
                UiBotHiringView = hiringView,
                UiRewardedCastlebotInfoView = infoView,
            });
    }
}
