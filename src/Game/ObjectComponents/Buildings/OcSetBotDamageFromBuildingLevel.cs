/*
 * Adds no members to ObjectComponent, and holds no damage value itself.
 */
namespace Game.ObjectComponents.Buildings;

public class OcSetBotDamageFromBuildingLevel : ObjectComponent;
