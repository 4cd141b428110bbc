using Game.Units;

namespace Game.Trade;

/// <summary>Somebody who lives in a building.</summary>
/// <param name="SpawnPoint">Where he comes out; without it at the building.</param>
public sealed record CharacterSpawnData(Template<CharacterView> Character, Transform? SpawnPoint = null);

/// <summary>Everybody who lives in a building of one level.</summary>
public sealed record CharacterSpawnLevelData(params IReadOnlyList<CharacterSpawnData> CharacterSpawnData);
