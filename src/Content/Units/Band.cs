using Game.Units;

namespace Content.Units;

/// <summary>Raiders who hold a place together: whoever strikes one of them has all of them against him.</summary>
internal static class Band
{
    /// <param name="name">Told to those who count beaten squads.</param>
    public static SceneObject Of(Assets assets, Landscape land, string name,
        IEnumerable<(string Unit, Vector2 Place)> units)
    {
        var men = units.Select(unit =>
        {
            var made = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + unit.Unit).Build();
            made.Transform.LocalPosition = land.OnGround(unit.Place);
            made.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
            return made.Object;
        });
        return new SceneObject(name) { Components = { new Squad() }, Children = { men } };
    }
}
