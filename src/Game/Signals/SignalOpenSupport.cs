/*
 * Carries no data, since firing it is the whole request.
 */
namespace Game.Signals;

public readonly record struct SignalOpenSupport;
