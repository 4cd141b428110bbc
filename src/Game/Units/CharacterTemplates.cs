/*
 * Indexes the character templates from the assets by unit id and, for heroes, also by template
 * name. The first lookup fills both dictionaries through Read, and Clear makes the next lookup
 * read them again.
 */
using Engine.Logging;
using Engine.Scenes;
using Engine.Storage;

namespace Game.Units;

/// <summary>The units as they are built, by the id of their definition; heroes, who share one, by their own names.</summary>
internal sealed class CharacterTemplates(Assets assets)
{
    private readonly Dictionary<string, Template<CharacterView>> _byId = [];
    private readonly Dictionary<string, Template<CharacterView>> _heroes = [];

    public Template<CharacterView>? GetById(string id)
    {
        if (_byId.Count == 0)
            Read();
        return _byId.GetValueOrDefault(id);
    }

    public Template<CharacterView>? GetHero(string name)
    {
        // Tests _byId, not _heroes, because Clear empties only _byId and would otherwise leave old
        // heroes in use.
        if (_byId.Count == 0)
            Read();
        return _heroes.GetValueOrDefault(name);
    }

    public void Read()
    {
        Clear();
        _heroes.Clear();
        foreach (var template in assets.GetAll<Template<CharacterView>>("Prefabs/Characters"))
        {
            if (template.Sample.CharacterData is not { } character)
                continue;
            var isHero = template.Sample.IsMainPlayer;
            // Add throws if two heroes have the same template name.
            if (isHero)
                _heroes.Add(template.Name, template);
            // The first template read keeps the id. Heroes may repeat it silently, since GetHero
            // still tells them apart.
            if (!_byId.TryAdd(character.Id, template) && !isHero)
                Log.Error($"[{nameof(CharacterTemplates)}] {template.Name} repeats the unit {character.Id}");
        }
    }

    public void Clear() => _byId.Clear();
}
