/*
 * Adds no members to ObjectComponent, so only its type sets it apart.
 */
namespace Game.ObjectComponents.Buildings;

public class OcOverrideInteractiveObjects : ObjectComponent;
