using Content.Units;

namespace Content.Levels;

/// <summary>Of whom the picture's lower edge would leave no more than a head, one sees nothing.</summary>
internal sealed class NoBareHeads : SceneComponent
{
    private readonly HashSet<MakesRoom> _gone = [];
    private readonly List<IFades> _parts = [];

    protected override void OnLateUpdate()
    {
        foreach (var person in Loop.Module<RoomForHero>().People)
        {
            if (person.Place is { IsEmpty: false, Min.Y: < 0 })
                _gone.Add(person);
            else if (_gone.Remove(person))
                Show(person, 1);
        }

        _gone.RemoveWhere(static person => !person.Exists());
        // What they carry may be new.
        foreach (var person in _gone)
            Show(person, 0);
    }

    private void Show(MakesRoom person, float presence)
    {
        _parts.Clear();
        person.Object.GetAllInChildren(_parts);
        foreach (var part in _parts)
            part.Presence = presence;
    }
}
