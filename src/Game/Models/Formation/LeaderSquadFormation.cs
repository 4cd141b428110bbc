namespace Game.Models.Formation;

/// <summary>Leads the soldiers of an island who belong to no other formation.</summary>
public class LeaderSquadFormation : SquadFormationBase;
