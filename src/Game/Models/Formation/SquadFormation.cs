namespace Game.Models.Formation;

/// <summary>Where soldiers wait for the battle.</summary>
public class SquadFormation : SquadFormationBase;
