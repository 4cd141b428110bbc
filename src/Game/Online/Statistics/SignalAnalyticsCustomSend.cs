/*
 * Carries an event's name and values over the signal bus.
 */
namespace Game.Online;

public readonly record struct SignalAnalyticsCustomSend(string EventName, IReadOnlyDictionary<string, object> EventData);
