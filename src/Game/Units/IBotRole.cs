namespace Game.Units;

/// <summary>A role of workers and customers, who take no part in battles.</summary>
public interface IBotRole;
