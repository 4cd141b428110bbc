/*
 * Has no settings; it only fills the type parameter of DestroyWhenPlayerStayTimeComponent.
 */
namespace Game.Ecs.Game.Features.DestroyWhenPlayerStayTime;

public sealed class DestroyWhenPlayerStayTimeValues;
