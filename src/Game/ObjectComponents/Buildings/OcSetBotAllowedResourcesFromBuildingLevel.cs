/*
 * Adds no members to ObjectComponent: its presence on an object is all it tells.
 */
namespace Game.ObjectComponents.Buildings;

public class OcSetBotAllowedResourcesFromBuildingLevel : ObjectComponent;
