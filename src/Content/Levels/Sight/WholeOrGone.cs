using Content.Units;

namespace Content.Levels;

/// <summary>Of whom the picture's lower edge would cut off a foot, one sees nothing.</summary>
internal sealed class WholeOrGone : SceneComponent
{
    /// <summary>Units of ground before his feet with which he comes back: else he would blink.</summary>
    private const float Before = 0.2f;

    private readonly HashSet<MakesRoom> _gone = [];
    private readonly List<IFades> _parts = [];

    protected override void OnLateUpdate()
    {
        var view = Loop.Module<MainCamera>().View;
        foreach (var person in Loop.Module<RoomForHero>().People)
        {
            var feet = person.Transform.Position + person.Aside - new Vector3(0, _gone.Contains(person) ? Before : 0, 0);
            if (view.WorldToScreen(feet) is { Z: > 0, Y: < 0 })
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
