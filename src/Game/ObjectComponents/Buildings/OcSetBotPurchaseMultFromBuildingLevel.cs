/*
 * Adds no members to ObjectComponent, and holds no multiplier itself.
 */
namespace Game.ObjectComponents.Buildings;

public class OcSetBotPurchaseMultFromBuildingLevel : ObjectComponent;
