using Game.Units;

namespace Game.Trade;

/// <summary>A resident of a building.</summary>
/// <param name="SpawnPoint">Where the resident appears. If null, that is the building.</param>
public sealed record CharacterSpawnData(Template<CharacterView> Character, Transform? SpawnPoint = null);

/// <summary>All residents of a building at one level.</summary>
public sealed record CharacterSpawnLevelData(params IReadOnlyList<CharacterSpawnData> CharacterSpawnData);
