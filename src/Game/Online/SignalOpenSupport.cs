/*
 * Carries no data: FirebaseDataController answers it by sending a support copy.
 */
namespace Game.Online;

public readonly record struct SignalOpenSupport;
