using Game.Units;

namespace Content.Units;

/// <summary>A group of raiders. If one of them is attacked, all of them fight back.</summary>
internal static class RaiderBand
{
    /// <param name="name">Reported to the analytics when the group has been defeated.</param>
    public static SceneObject Create(Assets assets, Landscape land, string name,
        IEnumerable<(string Unit, Vector2 Position)> units)
    {
        var members = units.Select(unit =>
        {
            var member = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + unit.Unit).Build();
            member.Transform.LocalPosition = land.OnGround(unit.Position);
            member.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
            return member.Object;
        });
        return new SceneObject(name) { Components = { new Squad() }, Children = { members } };
    }
}
